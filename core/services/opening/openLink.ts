import { getUserIdFromLink } from '@/core/util/getUserIdFromLink';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import type { Id } from '@/core/util/read';

import { NavigationService } from '../navigationService';
import type { PushOptions } from '../navigationService';

import { NavigateToInternalBrowser } from './internalBrowser';

interface Options extends PushOptions {
  /**
   * Only the screens of listings and articles pass this function. It then opens the profiles, and YouTube links open the
   * browser instead of the video player.
   */
  navigateTo?: (screen: 'ProfileScreen', parameters: { idUser: Id }) => void;
}

/**
 * Opens a link on top of the current screen. "user/12" opens a member's profile, a YouTube link opens the video player, and
 * any other link opens the browser. The video player is always logged for analytics, the browser only with `isLogged`.
 */
export function openLink(url: string, { navigateTo, isLogged }: Options = {}): void {
  if (/^\/?user\//.test(url)) {
    const idUser = getUserIdFromLink(url);
    if (!/^\d+$/.test(idUser)) return;
    if (navigateTo) navigateTo('ProfileScreen', { idUser });
    else NavigationService.push('ProfileScreenNoTab', { idUser });
    return;
  }
  const youtubeId = !navigateTo && getYoutubeId(url);
  if (youtubeId) NavigationService.push('YoutubePreviewScreen', { youtubeId }, { isLogged: true });
  else NavigateToInternalBrowser({ url }, { isLogged });
}
