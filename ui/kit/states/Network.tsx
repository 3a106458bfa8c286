import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { connect } from 'react-redux';

import { dismissKeyboard } from '@/core/platform/keyboard';
import type { RootState } from '@/core/store/rootReducer';
import { NETWORK_ONLINE } from '@/core/store/setting';
import { WHITE } from '@/core/util/colors';
import { HP1, HP2, HP30, WP10 } from '@/core/util/sizes';

import { UNFOCUSABLE } from '../layout/sharedStyles';
import { Image } from '../pictures/Image';
import { LiveRegion } from '../texts/LiveRegion';
import { Text } from '../texts/Text';

interface NetworkProps {
  onBackOnline?: () => void;
  /** If true (the default), the component fills its parent. If false, it is only as high as its content. */
  full?: boolean;
  backgroundColor?: string;
  imageHeight?: number;
  aspectRatio?: number;
  style?: StyleProp<ViewStyle>;
  actions?: ReactNode;
  children?: ReactNode;
}

interface StoreProps {
  isOnline: boolean;
}

/**
 * Covers its children with a message while the phone is offline. The children stay mounted, so that the member's input isn't
 * lost.
 */
class NetworkView extends Component<NetworkProps & StoreProps> {
  componentDidUpdate({ isOnline: wasOnline }: StoreProps) {
    const { isOnline, onBackOnline } = this.props;
    if (wasOnline && !isOnline) dismissKeyboard();
    if (!wasOnline && isOnline) onBackOnline?.();
  }

  _renderNotice() {
    const {
      full = true,
      backgroundColor = WHITE,
      imageHeight = HP30,
      aspectRatio = 1.0057142857142858,
      style,
      actions,
    } = this.props;
    return (
      <LiveRegion style={[styles.notice, { backgroundColor }, full ? StyleSheet.absoluteFill : styles.low, style]}>
        <Image
          source={require('@/assets/images/illNotConnected.png')}
          size={imageHeight * aspectRatio}
          aspectRatio={aspectRatio}
          style={styles.picture}
        />
        <Text size="large" weight={500} centered>
          You seem to be offline
        </Text>
        <Text centered>Slow or no internet connection. Please check your connection and try again.</Text>
        {actions}
      </LiveRegion>
    );
  }

  render() {
    const { isOnline, full = true, children } = this.props;
    return (
      <>
        <View
          style={full ? (isOnline ? styles.full : styles.covered) : !isOnline && styles.away}
          aria-hidden={!isOnline}
          importantForAccessibility={isOnline ? 'auto' : 'no-hide-descendants'}
        >
          {children}
        </View>
        {!isOnline && this._renderNotice()}
      </>
    );
  }
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  covered: { flex: 1, ...UNFOCUSABLE },
  away: { display: 'none' },
  notice: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: WP10 },
  low: { paddingVertical: HP2 },
  picture: { marginVertical: HP1 },
});

export const Network = connect((state: RootState): StoreProps => ({ isOnline: state.setting.network === NETWORK_ONLINE }))(
  NetworkView,
);
