import { useIsFocused } from '@react-navigation/native';
import { PureComponent } from 'react';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebView } from '@/core/platform/webView';
import type { WebViewProps, WebViewState } from '@/core/platform/webView';
import { WHITE, WHITE50 } from '@/core/util/colors';
import { isWebUrl } from '@/core/util/isWebUrl';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

interface Props extends Omit<WebViewProps, 'style' | 'isHidden' | 'onLoadProgress' | 'onCrash'> {
  innerRef?: Ref<WebView>;
  /** Called when the page fails to load. If this is set, no retry button is shown. */
  onError?: () => void;
}

interface State {
  isLoading: boolean;
  hasFailed: boolean;
  hasCrashed: boolean;
  /**
   * Set by a retry to the last URL that was open. Without this, a retry would load the first page again, which may have
   * created an order.
   */
  url?: string;
}

const LOADING: State = { isLoading: true, hasFailed: false, hasCrashed: false };

class Page extends PureComponent<Props & { isHidden: boolean }, State> {
  state: State = LOADING;
  _lastUrl = this.props.url;

  _onNavigationStateChange = (page: WebViewState) => {
    if (isWebUrl(page.url)) this._lastUrl = page.url;
    this.props.onNavigationStateChange?.(page);
  };

  _onLoadStart = () => {
    this.setState({ isLoading: true });
    this.props.onLoadStart?.();
  };

  _onLoadProgress = () => this.setState({ isLoading: false });

  _onLoadEnd = () => {
    this.setState({ isLoading: false });
    this.props.onLoadEnd?.();
  };

  _onError = () => {
    this.setState({ hasFailed: true });
    this.props.onError?.();
  };

  _onCrash = () => this.setState({ hasCrashed: true });

  _retry = () => this.setState({ ...LOADING, url: this._lastUrl });

  render() {
    const { innerRef, onError, ...page } = this.props;
    const { hasCrashed, hasFailed, isLoading } = this.state;
    // Don't render the web view after a failure, because phones would show their own error page in it.
    if (hasFailed && onError) return null;
    if (hasFailed || hasCrashed) return <LoadFailed backgroundColor={WHITE} onRetry={this._retry} />;
    return (
      <View style={styles.container}>
        <WebView
          {...page}
          url={this.state.url ?? page.url}
          ref={innerRef}
          style={styles.container}
          onLoadStart={this._onLoadStart}
          onLoadProgress={this._onLoadProgress}
          onLoadEnd={this._onLoadEnd}
          onError={this._onError}
          onCrash={this._onCrash}
          onNavigationStateChange={this._onNavigationStateChange}
        />
        {isLoading && (
          <View style={styles.layer}>
            <Loader isLoading />
          </View>
        )}
      </View>
    );
  }
}

/** A web page. It is covered by a spinner until its first content has arrived, and again when the member follows a link. */
export const WebPageView = (props: Props) => <Page {...props} isHidden={!useIsFocused()} />;

const styles = StyleSheet.create({
  container: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: WHITE50 },
});
