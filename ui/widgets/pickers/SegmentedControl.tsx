import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { PALE_BLUE, PALE_BLUE_TWO, REDDISH, REDDISH_LIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

const PREMIUM: PictureSource = require('@/assets/icons/badgePremium.png');

export interface SegmentOption {
  key: string;
  text: string;
  isPremium?: boolean;
}

interface Props {
  options: readonly SegmentOption[];
  selectedKey: string;
  onPress?: (key: string) => void;
  /** If true, the options are as high as a text field. */
  isTall?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Options next to each other, of which one is selected. */
export const SegmentedControl = ({ options, selectedKey, onPress, isTall = false, style }: Props) => (
  <View role="radiogroup" style={[styles.row, style]}>
    {options.map(({ key, text, isPremium }, index) => {
      const isSelected = key === selectedKey;
      return (
        <Touchable
          key={key}
          opacity={0.8}
          role="radio"
          checked={isSelected}
          style={[
            styles.option,
            isTall && styles.tall,
            index === 0 ? styles.first : styles.joined,
            index === options.length - 1 && styles.last,
            isSelected && styles.selected,
          ]}
          onPress={() => onPress?.(key)}
        >
          <Text centered size={isTall ? 'mini' : 'xmini'} weight={400} color={isSelected ? REDDISH : SHIP_GREY}>
            {text}
          </Text>
          {isPremium && <Image source={PREMIUM} size={WP4} accessibilityLabel="Premium" />}
        </Touchable>
      );
    })}
  </View>
);

const RADIUS = 6;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: WP1,
    paddingVertical: WP2,
    borderWidth: 1,
    borderColor: PALE_BLUE,
  },
  tall: { minHeight: 44, paddingVertical: 0, borderColor: PALE_BLUE_TWO, backgroundColor: WHITE },
  first: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  // The borders of neighbouring options overlap. `selected` is on top, so that its whole border is visible.
  joined: { marginLeft: -1 },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  selected: { zIndex: 1, borderColor: REDDISH, backgroundColor: REDDISH_LIGHT },
});
