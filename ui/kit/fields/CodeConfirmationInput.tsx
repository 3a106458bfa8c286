import { useRef, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { GREY, PALE_BLUE_TWO } from '@/core/util/colors';
import { FONT_SIZE, WP1, WP2 } from '@/core/util/sizes';

import { BORDER_COLOR_ACTIVE, INVISIBLE_BUT_TOUCHABLE } from '../layout/sharedStyles';
import { Text } from '../texts/Text';

interface CodeConfirmationInputProps {
  codeLength?: number;
  keyboardType?: 'numeric' | 'number-pad';
  /** Width and height of each box. By default, the boxes share the width of the row. */
  size?: number;
  inputPosition?: 'left' | 'center' | 'right';
  /** "border-b" draws a line under each box, "border-box" a frame around each box. */
  className?: 'border-b' | 'border-box';
  codeInputStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  autoFocus?: boolean;
  /** The entered digits. If `value` is set, the parent controls them and can, for example, clear them. */
  value?: string;
  onCodeChange?: (code: string) => void;
  /** Called when the member has entered all digits of the code. */
  onFulfill?: (code: string) => void;
  innerRef?: Ref<TextInput>;
}

const digitsOf = (text: string): string => text.replace(/\D/g, '');

/**
 * Returns the digits in a typed or pasted text, for example "123456" for "Kode: 123 456". If there are more than `length`
 * digits, returns the first number that has exactly `length` digits, or `undefined` if there is no such number.
 */
function findCode(text: string, length: number): string | undefined {
  const digits = digitsOf(text);
  return digits.length <= length
    ? digits
    : text
        .split(/[^\d\s-]+/)
        .map(digitsOf)
        .find((part) => part.length === length);
}

const POSITIONS = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

/**
 * A row of boxes for the digits of a code. One invisible text field covers all boxes. So pasting, deleting and codes from
 * text messages work as in any text field.
 */
export function CodeConfirmationInput({
  codeLength = 6,
  keyboardType = 'numeric',
  size,
  inputPosition = 'left',
  className = 'border-box',
  codeInputStyle,
  style,
  autoFocus,
  value,
  onCodeChange,
  onFulfill,
  innerRef,
}: CodeConfirmationInputProps) {
  const [typed, setTyped] = useState('');
  const [isFocused, setFocused] = useState(false);
  const previousCode = useRef('');
  const code = value ?? typed;

  const _change = (text: string) => {
    const next = findCode(text, codeLength);
    if (next === undefined) return;
    setTyped(next);
    onCodeChange?.(next);
    if (next.length === codeLength && next !== previousCode.current) onFulfill?.(next);
    previousCode.current = next;
  };

  return (
    <View style={[styles.row, { justifyContent: POSITIONS[inputPosition] }, style]}>
      {Array.from({ length: codeLength }, (_empty, index) => (
        <View
          key={index}
          aria-hidden
          style={[
            styles.box,
            size ? { width: size, height: size } : styles.shared,
            className === 'border-b' ? styles.line : styles.frame,
            isFocused && index === Math.min(code.length, codeLength - 1) ? styles.next : null,
          ]}
        >
          <Text centered size="large" color={GREY} style={codeInputStyle}>
            {code[index] ?? ' '}
          </Text>
        </View>
      ))}
      <TextInput
        ref={innerRef}
        value={code}
        onChangeText={_change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType={keyboardType}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        autoFocus={autoFocus}
        // While the caret is hidden, Android doesn't offer to paste a code into the empty field.
        caretHidden={code !== ''}
        aria-label={`Kode ${codeLength} angka`}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 44 },
  box: { alignItems: 'center', justifyContent: 'center', marginHorizontal: WP1, borderColor: PALE_BLUE_TWO },
  shared: { flex: 1, paddingVertical: WP2 },
  line: { borderBottomWidth: 2 },
  frame: { borderWidth: 1, borderRadius: 6 },
  next: { borderColor: BORDER_COLOR_ACTIVE },
  field: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    opacity: INVISIBLE_BUT_TOUCHABLE,
    // With a smaller font, browsers on iOS zoom in when the field is focused.
    fontSize: Math.max(16, FONT_SIZE.large),
  },
});
