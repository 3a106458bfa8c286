import { AppConfig, localService } from '@/core/platform/appConfig';
import { WebView } from '@/core/platform/webView';
import type { WebViewProps } from '@/core/platform/webView';

interface Props extends Pick<WebViewProps, 'style'> {
  youtubeId: string;
}

/** The video site's own player, in a web view. It starts by itself. */
export const VideoSitePlayer = ({ youtubeId, style }: Props) => (
  <WebView
    url={`${localService ?? 'https://www.youtube.com/'}embed/${youtubeId}?autoplay=1&playsinline=1&rel=0`}
    // The site plays nothing for a page that doesn't say where it belongs.
    referrer={AppConfig.webUrl}
    style={style}
  />
);
