import { PureComponent } from 'react';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebView } from '@/core/platform/webView';
import type { WebViewProps } from '@/core/platform/webView';
import { WHITE50 } from '@/core/util/colors';
import { Loader } from '@/ui/kit/states/Loader';

interface Props extends Omit<WebViewProps, 'style' | 'onLoadProgress'> {
  innerRef?: Ref<WebView>;
}

/**
 * A web page that fills its room, under a loading layer until the first of it is there. Later pages need none: the one
 * before them stays, and a step inside a page would begin to load without ever ending.
 */
export class LoadingPage extends PureComponent<Props, { isLoading: boolean }> {
  state = { isLoading: true };

  _onLoadProgress = () => this.setState({ isLoading: false });

  _onLoadEnd = () => {
    this.setState({ isLoading: false });
    this.props.onLoadEnd?.();
  };

  render() {
    const { innerRef, ...page } = this.props;
    return (
      <View style={styles.room}>
        <WebView {...page} ref={innerRef} style={styles.room} onLoadProgress={this._onLoadProgress} onLoadEnd={this._onLoadEnd} />
        {this.state.isLoading && (
          <View style={styles.layer}>
            <Loader isLoading />
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: WHITE50 },
});
