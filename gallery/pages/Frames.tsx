import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCity } from '@/core/api/endpoints/pickLists';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { WHITE } from '@/core/util/colors';
import { LOADER_SIZE, WP4 } from '@/core/util/sizes';
import { _enhancedNavigation, Container, HeaderNormal, Loader, Text } from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { framedPage } from '../framedPage';
import type { KitPage } from '../kitPage';
import { Samples } from '../Samples';

interface State {
  isReady: boolean;
  rows: number;
}

const PAGE_SIZE = 20;
const LOADING_MS = 1500;

class FrameScreen extends Component<EnhancedScreenProps, State> {
  state: State = { isReady: true, rows: PAGE_SIZE };

  _refresh = async () => {
    if (isAccepted(await sendRequest(getCity, { limit: 1 }))) this.setState({ rows: PAGE_SIZE });
  };

  _loadMore = async () => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    this.setState(({ rows }) => ({ rows: rows + PAGE_SIZE }));
  };

  _cover = () => {
    this.props.setLoading(true);
    setTimeout(() => this.props.setLoading(false), LOADING_MS);
  };

  _replace = () => {
    this.setState({ isReady: false });
    setTimeout(() => this.setState({ isReady: true }), LOADING_MS);
  };

  render() {
    const { isReady, rows } = this.state;
    return (
      <Container
        scrollable
        borderedHeader
        isReady={isReady}
        isLoading={this.props.isLoading}
        scrollBackgroundColor={WHITE}
        scrollEventThrottle={16}
        onPullDownToRefresh={this._refresh}
        onPullUpToLoad={this._loadMore}
        renderHeader={() => <HeaderNormal centered text="Screen" iconLeftOnPress={this.props.navigateBack} />}
      >
        <View style={styles.buttons}>
          <ButtonV2 text="Sedang mengirim" onPress={this._cover} />
          <ButtonV2 text="Belum siap" onPress={this._replace} />
        </View>
        {Array.from({ length: rows }, (_row, index) => (
          <Text key={index} style={styles.row}>{`Baris ${index + 1}`}</Text>
        ))}
      </Container>
    );
  }
}

const Screen = _enhancedNavigation(FrameScreen);

export const framePages: readonly KitPage[] = [
  { title: 'Screen', bare: true, render: ({ navigation, route }) => <Screen navigation={navigation} route={route} /> },
  framedPage('Loaders', () => (
    <>
      {(['tiny', 'xmini', 'mini', 'slight', 'small', 'large'] as const).map((size) => (
        <Samples key={size} title={size}>
          <View style={{ height: LOADER_SIZE[size] }}>
            <Loader isLoading size={size} />
          </View>
        </Samples>
      ))}
    </>
  )),
];

const styles = StyleSheet.create({
  buttons: { padding: WP4, gap: WP4 },
  row: { padding: WP4 },
});
