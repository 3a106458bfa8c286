import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { setClearBlueMessage } from '@/core/store/messagebar';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { CLEAR_BLUE, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP3, WP4 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { Icon } from '../pictures/Icon';
import { LiveRegion } from '../texts/LiveRegion';
import { Text } from '../texts/Text';

export { setClearBlueMessage };
export const emptyClearBlueMessage = () => setClearBlueMessage(null);

interface StoreProps {
  message: string | null;
  empty: () => void;
}

const MESSAGE_DURATION_MS = 6000;

/** The bar that confirms a successful action, at the top of the screen that the member returns to. */
class Bar extends Component<StoreProps> {
  _timer: ReturnType<typeof setTimeout> | undefined;

  componentDidMount(): void {
    this._restartTimer();
  }

  componentDidUpdate({ message }: StoreProps): void {
    if (message !== this.props.message) this._restartTimer();
  }

  /**
   * Restarts the timer that removes the message, so that each new message is shown for the full time. The timer continues
   * after the screen is closed. Without this, the message would appear again on the next screen with a message bar.
   */
  _restartTimer(): void {
    const { message, empty } = this.props;
    clearTimeout(this._timer);
    if (!message) return;
    this._timer = setTimeout(() => {
      if (appStore.getState().messagebar.messageClearBlue === message) empty();
    }, MESSAGE_DURATION_MS);
  }

  render(): ReactNode {
    const { message, empty } = this.props;
    if (!message) return <View />;
    return (
      <Touchable opacity={0.8} style={styles.bar} onPress={empty}>
        <LiveRegion role="status" style={styles.text}>
          <Text size="slight" color={WHITE}>
            {message}
          </Text>
        </LiveRegion>
        <Icon centered type="MaterialCommunityIcons" name="check-circle" size="huge" color={WHITE} />
      </Touchable>
    );
  }
}

export const MessageBar = connect(({ messagebar }: RootState) => ({ message: messagebar.messageClearBlue }), {
  empty: emptyClearBlueMessage,
})(Bar);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    width: WP100,
    zIndex: 999,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: WP4,
    paddingVertical: WP3,
    backgroundColor: CLEAR_BLUE,
  },
  text: { flex: 1, marginRight: WP2 },
});
