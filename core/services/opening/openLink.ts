import { getYoutubeId } from '@/core/util/getYoutubeId';

import { NavigationService } from '../navigationService';
import { NavigateToInternalBrowser } from './internalBrowser';

/** Opens a link of a member's text above the screen in front: videos in the player, other pages in the browser. */
export function openLink(url: string): void {
  const youtubeId = getYoutubeId(url);
  if (youtubeId) NavigationService.push('YoutubePreviewScreen', { youtubeId });
  else NavigateToInternalBrowser({ url });
}
