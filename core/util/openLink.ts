import { NavigationService } from '@/core/services/navigationService';

import { getYoutubeId } from './getYoutubeId';
import { NavigateToInternalBrowser } from './NavigateToInternalBrowser';

/** Opens a link of a member's text above the screen in front: videos in the player, other pages in the browser. */
export function openLink(url: string): void {
  const youtubeId = getYoutubeId(url);
  if (youtubeId) NavigationService.push('YoutubePreviewScreen', { youtubeId });
  else NavigateToInternalBrowser({ url });
}
