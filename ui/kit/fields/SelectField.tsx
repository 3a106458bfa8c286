import { StyleSheet } from 'react-native';

import { GREY } from '@/core/util/colors';

import { Text } from '../texts/Text';

import { FieldFrame } from './FieldFrame';
import type { FieldFrameProps } from './FieldFrame';
import { PLACEHOLDER_COLOR } from './fieldStyle';

interface Props extends Pick<FieldFrameProps, 'label' | 'labelv2' | 'required'> {
  value: string;
  /** The default is a space character. It keeps an empty field as high as one line of text. */
  placeholder?: string;
}

/**
 * Looks like `InputTextLight`, but the member chooses the value in a picker. Long values are shown completely. Put this inside
 * the element that opens the picker.
 */
export const SelectField = ({ value, placeholder = ' ', ...label }: Props) => (
  <FieldFrame bordered {...label} textColor={GREY} textWeight={300}>
    <Text size="mini" color={value ? GREY : PLACEHOLDER_COLOR} style={styles.text}>
      {value || placeholder}
    </Text>
  </FieldFrame>
);

const styles = StyleSheet.create({ text: { flex: 1 } });
