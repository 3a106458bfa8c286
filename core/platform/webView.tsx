import { Component } from 'react';
import { AppState, View } from 'react-native';
import type { WebView as Library } from 'react-native-webview';

import { isWebUrl } from '@/core/util/isWebUrl';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';
import { isAndroid } from '@/core/util/system';

import type { WebViewProps } from './webViewProps';

export type { WebViewProps, WebViewState } from './webViewProps';

/** Both systems report a tenth as soon as they have asked for a page, long before any of it is there. */
const REQUESTED_PROGRESS = 0.1;

const PAUSE_MEDIA_SCRIPT = "document.querySelectorAll('audio, video').forEach((media) => media.pause()); true;";
/** So often in a row may one address be asked for by https. A site that has none sends back to http each time. */
const MAX_HTTPS_TRIES = 5;
/** So soon a site sends back. What comes later is a new tap on the same link. */
const REDIRECT_WINDOW_MS = 3000;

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

  /** On Android a page sounds on while another app is in front. */
  _listen = () => {
    if (isAndroid) this._subscription = AppState.addEventListener('change', (state) => state === 'background' && this._pauseMedia());
  };

  _pauseMedia() {
    this._page?.injectJavaScript(PAUSE_MEDIA_SCRIPT);
  }

  goBack(): void {
    this._page?.goBack();
  }

  /** Whether the page may go there by itself. */
  _mayGoTo = (next: string, isWholePage: boolean): boolean => {
    if (!next.startsWith('about:') && !isWebUrl(next)) {
      this.props.onOtherApp?.(next);
      return false;
    }
    const url = toHttpsUrl(next);
    if (url === next || !isWholePage) return true;
    const isSentBack = this._refused.url === next && Date.now() - this._refused.at < REDIRECT_WINDOW_MS;
    const times = isSentBack ? this._refused.times + 1 : 1;
    this._refused = { url: next, times, at: Date.now() };
    if (times > MAX_HTTPS_TRIES) return true;
    // As a step of the page's own, from which one can go back.
    this._page?.injectJavaScript(`location.assign(${JSON.stringify(url)}); true`);
    return false;
  };

  render() {
    const { onError, onLoadEnd, onLoadProgress, onLoadStart, onNavigationStateChange, referrer, style, url } = this.props;
    const { Page } = this.state;
    if (!Page) return <View style={style} />;
    return (
      <Page
        ref={(page) => {
          this._page = page;
        }}
        source={{ uri: toHttpsUrl(url), ...(referrer && { headers: { Referer: referrer } }) }}
        style={style}
        // Without this the library hands every other scheme to the system, where it may open any app.
        originWhitelist={['*']}
        // Android asks about whole pages only, and doesn't say so.
        onShouldStartLoadWithRequest={({ url: next, isTopFrame = true }) => this._mayGoTo(next, isTopFrame)}
        // Links for a new window would leave both this page and the rule above.
        setSupportMultipleWindows={false}
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        onLoadStart={onLoadStart}
        onLoadEnd={onLoadEnd}
        onLoadProgress={({ nativeEvent }) => {
          if (nativeEvent.progress > REQUESTED_PROGRESS + 0.01) onLoadProgress?.();
        }}
        onError={onError}
        onNavigationStateChange={({ canGoBack, title, url: current }) =>
          onNavigationStateChange?.({ canGoBack, title, url: current })
        }
      />
    );
  }
}
