import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import { CLEAR_BLUE, PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP3 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

interface Props {
  text: string;
  active: boolean;
  /** Without it, the chip opens a picker that stands round it. */
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export function FilterChip({ text, active, onPress, onLayout }: Props) {
  const color = active ? WHITE : SHIP_GREY;
  const look = [styles.chip, active && styles.active];
  const label = (
    <Text size="xmini" weight={400} color={color}>
      {text}
    </Text>
  );
  if (onPress) {
    return (
      <Touchable selected={active} onPress={onPress} onLayout={onLayout} style={look}>
        {label}
      </Touchable>
    );
  }
  return (
    <View style={look}>
      {label}
      <Icon centered type="Entypo" name="chevron-down" size="mini" color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row', alignItems: 'center', gap: WP1, height: 34, paddingHorizontal: WP3,
    borderWidth: 1, borderColor: PALE_BLUE_TWO, borderRadius: 17,
  },
  active: { borderColor: CLEAR_BLUE, backgroundColor: CLEAR_BLUE },
});
