import { Component } from 'react';
import { View } from 'react-native';

import { isWebUrl } from '@/core/util/isWebUrl';
import { readFields, readText } from '@/core/util/read';

import { localService } from './appConfig';
import type { WebViewProps } from './webViewProps';

export type { WebViewProps, WebViewState } from './webViewProps';

const POLL_INTERVAL_MS = 250;

/**
 * Returns the URL that the frame loads. Most web sites can't be shown in a frame, and browsers don't report this as an error.
 * So with the local service, the frame loads a simulated copy of the page. Rejects if the local service has no copy.
 */
async function framed(url: string): Promise<string> {
  if (!localService || new URL(url).origin === new URL(localService).origin) return url;
  const copy = `${localService}outside?url=${encodeURIComponent(url)}`;
  const { ok } = await fetch(copy);
  if (!ok) throw new Error('The page can only be opened outside the app');
  return copy;
}

interface State {
  /** The URL that the frame loads. Empty until `framed` has returned it, and if the page can't be shown in a frame. */
  source: string;
}

/**
 * Shows a web page in a frame inside a screen. Browsers don't let the app read the current URL of a page on another server.
 * So for such a page, `onNavigationStateChange` only reports the first URL.
 */
export class WebView extends Component<WebViewProps, State> {
  state: State = { source: '' };

  _frame: HTMLIFrameElement | null = null;
  _visited: string[] = [];
  _pollTimer: ReturnType<typeof setInterval> | undefined;

  componentDidMount() {
    if (!isWebUrl(this.props.url)) {
      this.props.onError?.();
      return;
    }
    this.props.onLoadStart?.();
    // Pass `_follow` to `setState`, because React skips this callback if the component has been unmounted. A direct call
    // would then start a timer that nothing stops.
    framed(this.props.url).then(
      (source) => this.setState({ source }, this._follow),
      () => this.setState({ source: '' }, this.props.onError),
    );
  }

  componentDidUpdate({ isHidden }: WebViewProps) {
    if (!this.props.isHidden || isHidden) return;
    this._window()
      ?.document.querySelectorAll<HTMLMediaElement>('audio, video')
      .forEach((media) => media.pause());
  }

  componentWillUnmount() {
    clearInterval(this._pollTimer);
    window.removeEventListener('message', this._onMessage);
  }

  _follow = () => {
    this._pollTimer = setInterval(this._pollUrl, POLL_INTERVAL_MS);
    window.addEventListener('message', this._onMessage);
  };

  /**
   * Receives the messages of the local service's pages. Each page reports its URL, because browsers don't let the app read this
   * URL if the app and the service run on different ports. Each page also reports when the member opens the next page.
   */
  _onMessage = ({ source, data }: MessageEvent<unknown>) => {
    const { velumoPage, isLeaving } = readFields(data);
    const url = readText(velumoPage);
    if (!localService || source !== this._frame?.contentWindow || !url.startsWith(localService)) return;
    if (isLeaving === true) this.props.onLoadStart?.();
    else if (!this._window()) this._report(url, '');
  };

  _report(url: string, title: string) {
    if (url === 'about:blank' || url === this._visited[this._visited.length - 1]) return;
    this._visited.push(url);
    this.props.onNavigationStateChange?.({ url, title, canGoBack: this._visited.length > 1 });
  }

  goBack(): void {
    if (this._visited.length < 2) return;
    // Remove the current and the previous page from the visited pages, because `_pollUrl` adds the previous page again.
    this._visited = this._visited.slice(0, -2);
    this._window()?.history.back();
  }

  _window(): Window | null {
    try {
      const frame = this._frame?.contentWindow ?? null;
      // If the page is on another server, reading its URL throws an error, and this method returns `null`.
      return frame?.location.href ? frame : null;
    } catch {
      return null;
    }
  }

  _pollUrl = () => {
    const page = this._window();
    if (!page && this._visited.length) return;
    const shown = page?.location.href ?? this.props.url;
    this._report(shown === this.state.source ? this.props.url : shown, page?.document.title ?? '');
  };

  _onLoad = () => {
    // With "allow-same-origin", the app can read the pages of its own server. So if such a page can't be read, it has failed
    // to load, and the frame shows the browser's error page.
    const isOwn =
      new URL(this.state.source).origin === window.location.origin && this._frame?.sandbox.contains('allow-same-origin');
    if (isOwn && !this._window()) this.props.onError?.();
    this._pollUrl();
    this.props.onLoadProgress?.();
    this.props.onLoadEnd?.();
  };

  render() {
    const { referrer, style } = this.props;
    const { source } = this.state;
    return (
      <View style={style}>
        {source !== '' && (
          <iframe
            ref={(frame) => {
              this._frame = frame;
            }}
            src={source}
            title="Halaman web"
            onLoad={this._onLoad}
            allow="autoplay; encrypted-media; fullscreen"
            referrerPolicy={referrer ? 'strict-origin-when-cross-origin' : 'no-referrer'}
            // "allow-top-navigation" is missing, because the page must not replace the app in the browser tab.
            sandbox="allow-downloads allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts"
            style={{ flex: 1, width: '100%', height: '100%', border: 'none' }}
          />
        )}
      </View>
    );
  }
}
