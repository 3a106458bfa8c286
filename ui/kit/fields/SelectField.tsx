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
  /** The default is a space character. It keeps an empty field as high as one line of text. */
  placeholder?: string;
  /** Uses the style of `InputTextLight`. By default, the field has the style of the registration fields. */
  isLight?: boolean;
  /** Uses the older style of the label. Only has an effect if `isLight` is also true. */
  isLegacy?: boolean;
  /** Only has an effect if `isLegacy` is also true. */
  required?: boolean;
}

/**
 * Looks like a text field, but the member chooses the value in a picker. Long values are shown completely. Put this inside
 * the element that opens the picker.
 */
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
