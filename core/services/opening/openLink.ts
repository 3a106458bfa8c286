import { getUserIdFromLink } from '@/core/util/getUserIdFromLink';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import type { Id } from '@/core/util/read';

import { NavigationService } from '../navigationService';
import { NavigateToInternalBrowser } from './internalBrowser';

/**
 * Opens a link of a text above the screen in front: a member, written as "user/12", videos in the player, other pages in
 * the browser. The screen of a listing or an article gives its `navigateTo`, by which members open there; a video in its
 * text is a page like others.
 */
export function openLink(url: string, navigateTo?: (screen: 'ProfileScreen', parameters: { idUser: Id }) => void): void {
  if (/^\/?user\//.test(url)) {
    const idUser = getUserIdFromLink(url);
    if (!/^\d+$/.test(idUser)) return;
    if (navigateTo) navigateTo('ProfileScreen', { idUser });
    else NavigationService.push('ProfileScreenNoTab', { idUser });
    return;
  }
  const youtubeId = !navigateTo && getYoutubeId(url);
  if (youtubeId) NavigationService.push('YoutubePreviewScreen', { youtubeId });
  else NavigateToInternalBrowser({ url });
}
