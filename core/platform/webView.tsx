import { Component } from 'react';
import { AppState, View } from 'react-native';
import type { WebView as Library } from 'react-native-webview';

import { isWebUrl, MAX_URL_LENGTH } from '@/core/util/isWebUrl';
import { isAndroid } from '@/core/util/system';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

import type { WebViewProps } from './webViewProps';

export type { WebViewProps, WebViewState } from './webViewProps';

/** Android and iOS report this progress as soon as they have requested a page, long before the first content arrives. */
const REQUESTED_PROGRESS = 0.1;

const PAUSE_MEDIA_SCRIPT = "document.querySelectorAll('audio, video').forEach((media) => media.pause()); true;";
/** Some sites redirect each https request back to http. After this many attempts with https, the page is loaded with http. */
const MAX_HTTPS_TRIES = 5;
/**
 * The app replaces http URLs with https. If the same http URL is requested again within this time, the site has redirected
 * the https request back to http. If it is requested later, the member has tapped the same link again.
 */
const REDIRECT_WINDOW_MS = 3000;

/** Links that open the apps of GoPay and ShopeePay. On Android, the web view would load them as pages. */
const WALLET_LINK =
  /^https:\/\/(gopay\.co\.id\/app|app\.gopay\.co\.id|gojek\.link|wsa\.wallet\.airpay\.co\.id|app\.shopeepay\.co\.id)\//i;

/**
 * On Android, some sites redirect to an "intent:" URL to open their own app, for example Google Forms and Google Maps. For
 * phones without this app, such a URL may also contain the URL of a web page. Returns the URL of this page. Returns
 * `undefined` if there is none, or if the scheme isn't http or https, for example for the app of a wallet.
 */
function webPageIn(url: string): string | undefined {
  const [, page] = /^intent:.*#Intent;(?=(?:.*;)?scheme=https?;)(?:.*;)?S\.browser_fallback_url=([^;]+)/i.exec(url) ?? [];
  try {
    return page && decodeURIComponent(page);
  } catch {
    return undefined;
  }
}

interface State {
  Page: typeof Library | null;
}

/** A web page inside a screen. */
export class WebView extends Component<WebViewProps, State> {
  state: State = { Page: null };

  _page: Library | null = null;
  _subscription?: { remove: () => void };
  _refused = { url: '', times: 0, at: 0 };

  async componentDidMount() {
    if (!isWebUrl(this.props.url)) {
      this.props.onError?.();
      return;
    }
    const { WebView: Page } = await import('react-native-webview');
    this.setState({ Page }, this._listen);
  }

  componentDidUpdate({ isHidden }: WebViewProps) {
    if (this.props.isHidden && !isHidden) this._pauseMedia();
  }

  componentWillUnmount() {
    this._subscription?.remove();
  }

  /** On Android, audio in a page continues while another app is in front. So pause it. */
  _listen = () => {
    if (isAndroid)
      this._subscription = AppState.addEventListener('change', (state) => state === 'background' && this._pauseMedia());
  };

  _pauseMedia() {
    this._page?.injectJavaScript(PAUSE_MEDIA_SCRIPT);
  }

  goBack(): void {
    this._page?.goBack();
  }

  /** Lets the page itself load the URL, so that the member can go back. */
  _loadInPage(url: string) {
    this._page?.injectJavaScript(`location.assign(${JSON.stringify(url)}); true`);
  }

  /**
   * Returns true if the page may load the URL. For most http URLs, returns false and loads the same page with https instead.
   */
  _shouldLoad = (next: string, isTopFrame: boolean): boolean => {
    const isTooLong = next.length > MAX_URL_LENGTH;
    const isWallet = this.props.isPayment && WALLET_LINK.test(next);
    if (isWallet || (!next.startsWith('about:') && !isWebUrl(next))) {
      if (isTooLong) return false;
      const page = webPageIn(next);
      if (isWebUrl(page)) this._loadInPage(page);
      else if (!this.props.isHidden) this.props.onOtherApp?.(next);
      return false;
    }
    const url = toHttpsUrl(next);
    if (url === next || !isTopFrame) return true;
    const isRedirectedBack = this._refused.url === next && Date.now() - this._refused.at < REDIRECT_WINDOW_MS;
    const times = isRedirectedBack ? this._refused.times + 1 : 1;
    this._refused = { url: next, times, at: Date.now() };
    if (times > MAX_HTTPS_TRIES) return true;
    this._loadInPage(url);
    return false;
  };

  render() {
    const { onCrash, onError, onLoadEnd, onLoadProgress, onLoadStart, onNavigationStateChange } = this.props;
    const { referrer, style, url } = this.props;
    const { Page } = this.state;
    if (!Page) return <View style={style} />;
    return (
      <Page
        ref={(page) => {
          this._page = page;
        }}
        source={{ uri: toHttpsUrl(url), ...(referrer && { headers: { Referer: referrer } }) }}
        style={style}
        // By default, the WebView library opens all URLs except http and https in other apps, without calling `_shouldLoad`.
        originWhitelist={['*']}
        // Android doesn't set `isTopFrame`. The default is true, because Android calls this for http and https URLs only if
        // they replace the whole page, and not if they load in a frame inside the page.
        onShouldStartLoadWithRequest={({ url: next, isTopFrame = true }) => this._shouldLoad(next, isTopFrame)}
        // Without this, a link that opens a new window would leave this page and bypass `_shouldLoad`.
        setSupportMultipleWindows={false}
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        onLoadEnd={onLoadEnd}
        // The library's own `onLoadStart` can't be used. It is also called for links to another part of the same page, and iOS
        // never calls `onLoadEnd` for these links. On Android, it is only called when the server has responded.
        onLoadProgress={({ nativeEvent }) => {
          if (nativeEvent.progress > REQUESTED_PROGRESS + 0.01) onLoadProgress?.();
          else onLoadStart?.();
        }}
        onContentProcessDidTerminate={onCrash}
        onRenderProcessGone={onCrash}
        onError={onError}
        onNavigationStateChange={({ canGoBack, title, url: current }) =>
          onNavigationStateChange?.({ canGoBack, title, url: current })
        }
      />
    );
  }
}
