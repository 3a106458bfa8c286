import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { PALE_BLUE_TWO, REDDISH, REDDISH_LIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

import type { Option } from './createSessionConstants';

interface Props {
  options?: readonly Option[];
  value?: string;
  onChange?: (value: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A few answers side by side, of which one is chosen. */
export const SegmentedOptions = ({ options = [], value: chosen = '', onChange, style }: Props) => (
  <View role="radiogroup" style={[styles.row, style]}>
    {options.map(({ value, label }, index) => {
      const isChosen = value === chosen;
      return (
        <Touchable
          key={value}
          role="radio"
          checked={isChosen}
          onPress={() => onChange?.(value)}
          style={[
            styles.option,
            index === 0 && styles.first,
            index === options.length - 1 && styles.last,
            isChosen && styles.chosen,
          ]}
        >
          <Text centered size="mini" weight={400} color={isChosen ? REDDISH : SHIP_GREY}>
            {label}
          </Text>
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
    minHeight: 44,
    // Neighbours share one line.
    marginLeft: -1,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    backgroundColor: WHITE,
  },
  first: { marginLeft: 0, borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  chosen: { zIndex: 1, borderColor: REDDISH, backgroundColor: REDDISH_LIGHT },
});
