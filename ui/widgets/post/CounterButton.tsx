import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { Picture } from '@/core/platform/picture';
import type { PictureSource } from '@/core/platform/picture';
import { CLEAR_BLUE, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

const LIKE: readonly [PictureSource, PictureSource] = [
  require('@/assets/icons/icLikeActive.png'),
  require('@/assets/icons/icLikeInactive.png'),
];

interface Props {
  onPress?: () => void;
  active?: boolean;
  /** The icons for the active and the inactive state, in this order. */
  images?: readonly [PictureSource, PictureSource];
  withImages?: boolean;
  /** Shown after the icon. */
  iconComponent?: ReactNode;
  counter?: string;
  value?: string;
  disable?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** A button with a small icon and a number, for example for likes or comments. */
export function CounterButton({
  onPress,
  active = false,
  images = LIKE,
  withImages = true,
  iconComponent,
  counter,
  value,
  disable = false,
  accessibilityLabel,
  style,
}: Props) {
  const color = active ? CLEAR_BLUE : SHIP_GREY_CALM;
  return (
    <Touchable
      onPress={onPress}
      disabled={disable || !onPress}
      selected={active || undefined}
      accessibilityLabel={accessibilityLabel}
      style={[styles.button, style]}
    >
      {withImages && <Picture source={images[active ? 0 : 1]} style={styles.picture} />}
      {iconComponent}
      {counter ? (
        <Text size="xmini" color={color}>
          {counter}
        </Text>
      ) : null}
      {value ? (
        <Text size="xmini" color={color}>
          {value}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: WP4, height: WP4, marginRight: WP2 },
});
