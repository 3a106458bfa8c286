import { StyleSheet } from 'react-native';

import { PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP105, WP2, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string;
  isRemovable?: boolean;
  /** The background colour. If it is set, the text is white. If it is undefined, the chip has only an outline. */
  color?: string;
  onPress: () => void;
}

/** A chip that selects a suggested value, or that removes a selected value. */
export const PickerChip = ({ title, isRemovable = false, color, onPress }: Props) => (
  <Touchable
    gap={WP2}
    accessibilityLabel={isRemovable ? `Hapus ${title}` : title}
    style={[styles.chip, color !== undefined && { borderColor: color, backgroundColor: color }]}
    onPress={onPress}
  >
    <Text size="xmini" color={color ? WHITE : SHIP_GREY} style={styles.title}>
      {title}
    </Text>
    {isRemovable ? <Icon centered name="close" size="xmini" color={color ? WHITE : SHIP_GREY} style={styles.icon} /> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginRight: WP2,
    marginBottom: WP2,
    paddingVertical: WP105,
    paddingHorizontal: WP3,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 6,
    backgroundColor: WHITE,
  },
  title: { flexShrink: 1 },
  icon: { marginLeft: WP2 },
});
