import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewState {
  url: string;
  title: string;
  canGoBack: boolean;
}

export interface WebViewProps {
  /** Only http and https URLs are loaded. For all others, `onError` is called immediately. */
  url: string;
  style?: StyleProp<ViewStyle>;
  /** True while another screen covers the page. The page then can't open other apps, and its audio and video are paused. */
  isHidden?: boolean;
  /** True for a payment page. Its web links may open the apps of wallets. */
  isPayment?: boolean;
  /** The URL that is sent as `Referer`. The players of video sites require one. */
  referrer?: string;
  /**
   * Called when a page has been requested, also after the member has followed a link. Not called for a link to another part of
   * the same page. May be called several times for the same page.
   */
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** Called when the first content of the page has arrived, and again for further content. */
  onLoadProgress?: () => void;
  onError?: () => void;
  /**
   * Called if the system has ended the process of the page, for example to free memory. The page is then blank, and nothing
   * else is reported about it. Never called in browsers.
   */
  onCrash?: () => void;
  /** Called if the page tries to open another app. Never called in browsers, because they open the other app themselves. */
  onOtherApp?: (url: string) => void;
  onNavigationStateChange?: (state: WebViewState) => void;
}
