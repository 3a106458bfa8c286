import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewState {
  url: string;
  title: string;
  canGoBack: boolean;
}

export interface WebViewProps {
  /** Only http and https are loaded; anything else is an error at once. */
  url: string;
  style?: StyleProp<ViewStyle>;
  /** Another screen lies over the page: what sounds in it pauses. */
  isHidden?: boolean;
  /** The page that the request says it comes from: players of video sites ask for one. */
  referrer?: string;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** The first of it has come, or more. */
  onLoadProgress?: () => void;
  onError?: () => void;
  /** The page wants to go on in another app. Browsers see to that by themselves. */
  onOtherApp?: (url: string) => void;
  onNavigationStateChange?: (state: WebViewState) => void;
}
