import { AppConfig, localService } from '@/core/platform/appConfig';

import { WebPageView } from './WebPageView';

/** YouTube's own player, in a web view. The video starts automatically. */
export const VideoSitePlayer = ({ youtubeId }: { youtubeId: string }) => (
  <WebPageView
    url={`${localService ?? 'https://www.youtube.com/'}embed/${youtubeId}?autoplay=1&playsinline=1&rel=0`}
    // YouTube doesn't play videos without a referrer.
    referrer={AppConfig.webUrl}
  />
);
