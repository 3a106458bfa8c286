import { AppConfig, localService } from '@/core/platform/appConfig';

import { LoadingPage } from './LoadingPage';

/** The video site's own player, in a web view. It starts by itself. */
export const VideoSitePlayer = ({ youtubeId }: { youtubeId: string }) => (
  <LoadingPage
    url={`${localService ?? 'https://www.youtube.com/'}embed/${youtubeId}?autoplay=1&playsinline=1&rel=0`}
    // The site plays nothing for a page that doesn't say where it belongs.
    referrer={AppConfig.webUrl}
  />
);
