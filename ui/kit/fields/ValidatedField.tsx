import type { KeyboardTypeOptions } from 'react-native';

import { isEmailValid, isValidPhoneNumber } from '@/core/util/validators';

import { InputTextLight } from './InputTextLight';
import type { InputTextLightProps } from './InputTextLight';

interface Check {
  isValid: (text: string) => boolean;
  error: string;
  /** Removes or replaces characters that would make the value invalid. */
  clean: (text: string) => string;
  keyboardType: KeyboardTypeOptions;
  autoComplete: InputTextLightProps['autoComplete'];
}

const CHECKS = {
  whatsapp: {
    isValid: isValidPhoneNumber,
    error: 'Enter valid whatsapp number',
    // Numbers that were copied from a contact may contain invisible characters and non-breaking hyphens.
    clean: (text) => text.replace(/\p{Cf}/gu, '').replace(/\p{Pd}/gu, '-'),
    keyboardType: 'phone-pad',
    autoComplete: 'tel',
  },
  email: {
    isValid: isEmailValid,
    error: 'Enter valid email address',
    // Keyboards add a space after a suggested address.
    clean: (text) => text.replace(/\s/g, ''),
    keyboardType: 'email-address',
    autoComplete: 'email',
  },
} satisfies Record<string, Check>;

interface Props extends Omit<InputTextLightProps, 'error' | 'isWrong'> {
  check: keyof typeof CHECKS;
  /** Marks an invalid value only with the red border, without an error message. */
  hideError?: boolean;
}

/**
 * A field for a WhatsApp number or an e-mail address, which is validated while the member types. An empty field counts as
 * valid.
 *
 * `onChangeText` gets a phone number with the spaces that the member has typed, because they count towards its minimum
 * length. A form that needs the number without spaces must remove them when it sends the number.
 */
export function ValidatedField({ check, hideError = false, onChangeText, ...field }: Props) {
  const { isValid, error, clean, keyboardType, autoComplete } = CHECKS[check];
  const isWrong = Boolean(field.value) && !isValid(field.value ?? '');
  return (
    <InputTextLight
      keyboardType={keyboardType}
      autoComplete={autoComplete}
      {...field}
      onChangeText={(text) => onChangeText(clean(text))}
      isWrong={isWrong}
      error={isWrong && !hideError ? error : undefined}
    />
  );
}
