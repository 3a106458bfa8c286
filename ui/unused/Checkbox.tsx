import { StyleSheet } from 'react-native';

import { GREY_CALM_SEMI, GREY_WARM, ORANGE } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The box is checked only if this is the string "1". */
  checked?: unknown;
  onPress?: (checked: '0' | '1') => void;
  text?: string;
  disabled?: boolean;
}

export function Checkbox({ checked, onPress, text, disabled = false }: Props) {
  const isChecked = checked === '1';
  return (
    <Touchable
      role="checkbox"
      checked={isChecked}
      disabled={disabled}
      opacity={1}
      onPress={() => onPress?.(isChecked ? '0' : '1')}
      style={styles.row}
    >
      <Icon
        type="FontAwesome"
        size="large"
        name={isChecked ? 'check-square' : 'square-o'}
        color={isChecked ? ORANGE : GREY_CALM_SEMI}
      />
      {text ? (
        <Text centered size="xtiny" color={GREY_WARM} style={styles.label}>
          {text}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  label: { marginLeft: WP2 },
});
