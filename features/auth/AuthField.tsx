import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { TextInputProps } from 'react-native';

import { LIPSTICK_TWO, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP12 } from '@/core/util/sizes';
import { PLACEHOLDER_COLOR } from '@/ui/kit/fields/fieldStyle';
import { PasswordToggle } from '@/ui/kit/fields/PasswordToggle';
import { BORDER_COLOR_ACTIVE } from '@/ui/kit/layout/sharedStyles';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';

import { authStyles } from './authStyles';

export interface AuthFieldProps extends Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoFocus'
  | 'editable'
  | 'keyboardType'
  | 'onBlur'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'returnKeyType'
> {
  label: string;
  value: string;
  onChangeText?: (text: string) => void;
  /** Hides the typed text, for example a password. A button in the field makes it visible. */
  isSecret?: boolean;
  /** The error message below the field: a text, or an element that contains a link. */
  error?: ReactNode;
  /** Shown below the field if there is no error. */
  note?: ReactNode;
}

/** A text field with a label, for the sign-in and registration screens. */
export function AuthField({ label, isSecret = false, error, note, onBlur, ...field }: AuthFieldProps) {
  const [isShown, setShown] = useState(false);
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={authStyles.formGroup}>
      <Text size="xmini" weight={400} style={authStyles.label}>
        {label}
      </Text>
      <View>
        <TextInput
          autoCapitalize="none"
          {...field}
          aria-label={label}
          placeholderTextColor={PLACEHOLDER_COLOR}
          autoCorrect={false}
          secureTextEntry={isSecret && !isShown}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[authStyles.input, isSecret && styles.secret, isFocused && styles.focused, error ? authStyles.inputError : null]}
        />
        {isSecret ? (
          <View style={authStyles.passwordToggler2}>
            <PasswordToggle isHidden={!isShown} color={SHIP_GREY} onPress={() => setShown(!isShown)} />
          </View>
        ) : null}
      </View>
      {error || note ? (
        <LiveRegion style={styles.error}>
          {typeof error === 'string' && error ? (
            <Text size="tiny" color={LIPSTICK_TWO}>
              {error}
            </Text>
          ) : (
            error || note
          )}
        </LiveRegion>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  focused: { borderColor: BORDER_COLOR_ACTIVE },
  secret: { paddingRight: WP12 },
  error: { marginTop: WP1 },
});
