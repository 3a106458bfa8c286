import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { DatePicker } from '@/core/platform/datePicker';
import type { DatePickerProps } from '@/core/platform/datePicker';
import { GREY_LABEL } from '@/core/util/colors';
import { formatDate, parseDate } from '@/core/util/dateText';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../texts/Text';

import { FieldFrame } from './FieldFrame';
import { propsDefault } from './InputTextLight';
import type { InputTextLightProps } from './InputTextLight';

interface InputDateProps extends InputTextLightProps {
  /** Format of `value`, `minimumDate` and `maximumDate`. */
  dateFormat?: string;
  mode?: DatePickerProps['mode'];
  /**
   * The date that is selected when the picker opens. By default, this is `value`. Only needed if `value` can have another
   * format than `dateFormat`, for example because an old record contains no day.
   */
  startDate?: Date;
  minimumDate?: string | null;
  maximumDate?: string | null;
}

/** A form field that opens the phone's date picker instead of the keyboard. */
export function InputDate(props: InputDateProps) {
  const {
    value,
    onChangeText,
    dateFormat = 'DD MMMM YYYY',
    mode,
    startDate,
    minimumDate,
    maximumDate,
    placeholder,
    editable = true,
    placeholderTextColor = propsDefault.placeholderTextColor,
    size = propsDefault.size,
    type = propsDefault.type,
    weight = propsDefault.weight,
    color,
    valueColor = propsDefault.valueColor,
    disabled = false,
    label,
    labelv2,
  } = props;
  const [isPicking, setPicking] = useState(false);
  const textColor = color ?? (disabled ? GREY_LABEL : valueColor);
  const textWeight = value ? weight : 200;

  const _confirm = (date: Date) => {
    setPicking(false);
    onChangeText(formatDate(date, dateFormat));
  };

  return (
    <FieldFrame {...props} labelSize="mini" error={null} textColor={textColor} textWeight={textWeight} isFocused={isPicking}>
      <Touchable
        opacity={1}
        disabled={!editable}
        accessibilityLabel={[label || labelv2 || placeholder, value].filter(Boolean).join(', ')}
        style={styles.text}
        onPress={() => setPicking(true)}
      >
        <Text numberOfLines={1} size={size} type={type} weight={textWeight} color={value ? textColor : placeholderTextColor}>
          {value || placeholder || '\u00a0'}
        </Text>
      </Touchable>
      <DatePicker
        isVisible={isPicking}
        mode={mode}
        value={startDate ?? parseDate(value, dateFormat) ?? new Date()}
        minimumDate={parseDate(minimumDate, dateFormat)}
        maximumDate={parseDate(maximumDate, dateFormat)}
        onConfirm={_confirm}
        onCancel={() => setPicking(false)}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
});
