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
  /** Shown after the icon. */
  text?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** A button with a small icon and a text, for example for likes or comments. */
export function CounterButton({ onPress, active = false, images = LIKE, text, accessibilityLabel, style }: Props) {
  return (
    <Touchable
      onPress={onPress}
      disabled={!onPress}
      selected={active || undefined}
      accessibilityLabel={accessibilityLabel}
      style={[styles.button, style]}
    >
      <Picture source={images[active ? 0 : 1]} style={styles.picture} />
      {text ? (
        <Text size="xmini" color={active ? CLEAR_BLUE : SHIP_GREY_CALM}>
          {text}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: WP4, height: WP4, marginRight: WP2 },
});
