import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import { CLEAR_BLUE, PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  active: boolean;
  /** If undefined, the chip isn't a button. Leave it undefined if the chip is already inside a button. */
  onPress?: () => void;
  /** The icon after the text. By default, a chip with `onPress` has no icon, and a chip without `onPress` has a chevron. */
  icon?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export function FilterChip({ text, active, onPress, icon = onPress ? undefined : 'chevron-down', onLayout }: Props) {
  const color = active ? WHITE : SHIP_GREY;
  const style = [styles.chip, active && styles.active];
  const content = (
    <>
      <Text size="xmini" weight={400} color={color}>
        {text}
      </Text>
      {icon && <Icon centered type="Entypo" name={icon} size="mini" color={color} />}
    </>
  );
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable selected={active} onPress={onPress} onLayout={onLayout} style={style}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP1,
    height: 34,
    paddingHorizontal: WP3,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 17,
  },
  active: { borderColor: CLEAR_BLUE, backgroundColor: CLEAR_BLUE },
});
