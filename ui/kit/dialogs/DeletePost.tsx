import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY80, GREY_CALM, TOMATO, WHITE } from '@/core/util/colors';
import { isBrowser } from '@/core/util/system';
import { windowHeight, windowWidth } from '@/core/util/window';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../texts/Text';

interface DeletePostProps {
  onConfirm?: () => void;
  onCancel?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const WIDTH = 280;
const HEIGHT = 160;

/** The small card that asks for confirmation before a post or a comment is deleted. */
export class DeletePost extends PureComponent<DeletePostProps> {
  readonly _opacity = new Animated.Value(0);

  componentDidMount(): void {
    Animated.timing(this._opacity, { toValue: 1, delay: 300, duration: 200, useNativeDriver: !isBrowser }).start();
  }

  componentWillUnmount(): void {
    this._opacity.stopAnimation();
  }

  render(): ReactNode {
    const { onConfirm, onCancel, containerStyle } = this.props;
    return (
      <Animated.View style={[styles.card, { opacity: this._opacity }, containerStyle]}>
        <View style={styles.question}>
          <Text centered role="heading" size="mini" weight={500} color={GREY80}>
            Are you sure to delete this?
          </Text>
        </View>
        <View style={styles.buttons}>
          <Touchable opacity={0.9} style={styles.button} onPress={onConfirm}>
            <Text size="mini" weight={500}>
              Yes
            </Text>
          </Touchable>
          <Touchable opacity={0.9} style={[styles.button, styles.cancel]} onPress={onCancel}>
            <Text size="mini" weight={500} color={WHITE}>
              Cancel
            </Text>
          </Touchable>
        </View>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: windowHeight / 2 - HEIGHT / 2,
    left: windowWidth / 2 - WIDTH / 2,
    width: WIDTH,
    height: HEIGHT,
    borderRadius: 15,
    backgroundColor: WHITE,
    overflow: 'hidden',
    elevation: 5,
  },
  question: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: 58, alignItems: 'center', justifyContent: 'center', backgroundColor: GREY_CALM },
  cancel: { backgroundColor: TOMATO },
});
