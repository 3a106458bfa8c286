import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { TextInputProps } from 'react-native';

import { GREY_DISABLE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP12 } from '@/core/util/sizes';
import { SecureToggle } from '@/ui/kit/SecureToggle';
import { BORDER_COLOR_ACTIVE } from '@/ui/kit/sharedStyles';
import { Text } from '@/ui/kit/Text';
import { authStyles } from '@/ui/widgets/authStyles';

interface AuthFieldProps
  extends Pick<TextInputProps, 'autoComplete' | 'keyboardType' | 'placeholder' | 'onSubmitEditing' | 'returnKeyType'> {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  /** Hides the text; an eye after it shows it. */
  isSecret?: boolean;
  /** What is wrong with the text, under the field. */
  error?: ReactNode;
}

/** A labelled field of the sign-in screens. */
export function AuthField({ label, isSecret = false, error, ...field }: AuthFieldProps) {
  const [isShown, setShown] = useState(!isSecret);
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={authStyles.formGroup}>
      <Text size="xmini" weight={400} style={authStyles.label}>
        {label}
      </Text>
      <View>
        <TextInput
          {...field}
          aria-label={label}
          placeholderTextColor={GREY_DISABLE}
          autoCapitalize="none"
          autoCorrect={false}
          secureTextEntry={!isShown}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[
            authStyles.input,
            isSecret && styles.secret,
            isFocused && styles.focused,
            error ? authStyles.inputError : null,
          ]}
        />
        {isSecret ? (
          <View style={authStyles.passwordToggler2}>
            <SecureToggle isHidden={!isShown} color={SHIP_GREY} onPress={() => setShown(!isShown)} />
          </View>
        ) : null}
      </View>
      {error ? (
        <View aria-live="polite" style={styles.error}>
          {error}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  focused: { borderColor: BORDER_COLOR_ACTIVE },
  secret: { paddingRight: WP12 },
  error: { marginTop: WP1 },
});
