import { useIsFocused } from '@react-navigation/native';
import { PureComponent } from 'react';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebView } from '@/core/platform/webView';
import type { WebViewProps } from '@/core/platform/webView';
import { WHITE, WHITE50 } from '@/core/util/colors';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

interface Props extends Omit<WebViewProps, 'style' | 'isHidden' | 'onLoadProgress'> {
  innerRef?: Ref<WebView>;
  /** Called when the page fails to load. If this is set, no retry button is shown. */
  onError?: () => void;
}

class Page extends PureComponent<Props & { isHidden: boolean }, { isLoading: boolean; hasFailed: boolean }> {
  state = { isLoading: true, hasFailed: false };

  _onLoadProgress = () => this.setState({ isLoading: false });

  _onLoadEnd = () => {
    this.setState({ isLoading: false });
    this.props.onLoadEnd?.();
  };

  _onError = () => {
    this.setState({ hasFailed: true });
    this.props.onError?.();
  };

  _retry = () => this.setState({ isLoading: true, hasFailed: false });

  render() {
    const { innerRef, onError, ...page } = this.props;
    // Don't render the web view after a failure, because phones would show their own error page in it.
    if (this.state.hasFailed) return onError ? null : <LoadFailed backgroundColor={WHITE} onRetry={this._retry} />;
    return (
      <View style={styles.container}>
        <WebView
          {...page}
          ref={innerRef}
          style={styles.container}
          onLoadProgress={this._onLoadProgress}
          onLoadEnd={this._onLoadEnd}
          onError={this._onError}
        />
        {this.state.isLoading && (
          <View style={styles.layer}>
            <Loader isLoading />
          </View>
        )}
      </View>
    );
  }
}

/**
 * A web page that is covered by a spinner until its first content has loaded. When the member follows a link, no spinner is
 * shown: the previous page stays visible until the next one has loaded. If the link leads to another part of the same page,
 * the end of loading is never reported, so a spinner would never disappear.
 */
export const WebPageView = (props: Props) => <Page {...props} isHidden={!useIsFocused()} />;

const styles = StyleSheet.create({
  container: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: WHITE50 },
});
