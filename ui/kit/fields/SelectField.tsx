import { StyleSheet, View } from 'react-native';

import { GREY, SHIP_GREY } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';

import { Text } from '../texts/Text';
import { authStyles } from './authStyles';
import { FieldFrame } from './FieldFrame';
import { PLACEHOLDER_COLOR } from './fieldStyle';

interface Props {
  label: string;
  value: string;
  /** Without one a blank keeps the height of a line. */
  placeholder?: string;
  /** Stands among the fields of a form, `InputTextLight`, and not among those of the registration. */
  isLight?: boolean;
  /** In the look of the older fields among them. */
  isLegacy?: boolean;
  required?: boolean;
}

/** Looks like a field, but its value is picked elsewhere; long ones show whole. It stands in what opens the picker. */
export function SelectField({ label, value, placeholder = ' ', isLight, isLegacy, required }: Props) {
  if (isLight) {
    return (
      <FieldFrame bordered {...(isLegacy ? { label, required } : { labelv2: label })} textColor={GREY} textWeight={300}>
        <Text size="mini" color={value ? GREY : PLACEHOLDER_COLOR} style={styles.text}>
          {value || placeholder}
        </Text>
      </FieldFrame>
    );
  }
  return (
    <View style={authStyles.formGroup}>
      <Text size="xmini" weight={400} style={authStyles.label}>
        {label}
      </Text>
      <View style={[authStyles.input, styles.box]}>
        <Text size="mini" color={value ? SHIP_GREY : PLACEHOLDER_COLOR}>
          {value || placeholder}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 'auto', minHeight: authStyles.input.height, justifyContent: 'center', paddingVertical: WP2 },
  text: { flex: 1 },
});
