import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE_TWO, PALE_LIGHT_BLUE_TWO, REDDISH, WHITE } from '@/core/util/colors';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  value?: number;
  onChange?: (value: number) => void;
  /** How much one press adds or subtracts. */
  multipleValue?: number;
  /** The lowest value. 0 means no limit. */
  minValue?: number;
  /** The highest value. 0 means no limit. */
  maxValue?: number;
  disabled?: boolean;
}

/** Lets the member change a number in steps. This is a controlled component: it always shows `value`. */
export function NumberStepper({ value = 0, onChange, multipleValue = 5, minValue = 0, maxValue = 0, disabled = false }: Props) {
  const button = (symbol: string, name: string, next: number) => {
    const isOff = disabled || (minValue > 0 && next < minValue) || (maxValue > 0 && next > maxValue);
    return (
      <Touchable isRepeatable disabled={isOff} accessibilityLabel={name} onPress={() => onChange?.(next)} style={styles.button}>
        <Text centered size="large" weight={500} color={isOff ? PALE_LIGHT_BLUE_TWO : REDDISH}>
          {symbol}
        </Text>
      </Touchable>
    );
  };
  return (
    <View style={styles.row}>
      {button('-', 'Kurangi', value - multipleValue)}
      <Text centered weight={500} color={GUN_METAL} style={styles.value}>
        {value}
      </Text>
      {button('+', 'Tambah', value + multipleValue)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 6,
    backgroundColor: WHITE,
  },
  button: { width: 46, height: 46, justifyContent: 'center' },
  value: { minWidth: 46 },
});
