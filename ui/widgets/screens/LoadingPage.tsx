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
  /** In place of offering another try. */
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
    // The phones' own page about it would stay.
    if (this.state.hasFailed) return onError ? null : <LoadFailed backgroundColor={WHITE} onRetry={this._retry} />;
    return (
      <View style={styles.room}>
        <WebView
          {...page}
          ref={innerRef}
          style={styles.room}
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
 * A web page that fills its room, under a loading layer until the first of it is there. Later pages need none: the one
 * before them stays, and a step inside a page would begin to load without ever ending.
 */
export const LoadingPage = (props: Props) => <Page {...props} isHidden={!useIsFocused()} />;

const styles = StyleSheet.create({
  room: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: WHITE50 },
});
