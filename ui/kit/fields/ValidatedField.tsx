import type { KeyboardTypeOptions } from 'react-native';

import { isEmailValid, isValidPhoneNumber } from '@/core/util/validators';

import { InputTextLight } from './InputTextLight';
import type { InputTextLightProps } from './InputTextLight';

interface Check {
  isValid: (text: string) => boolean;
  error: string;
  keyboardType: KeyboardTypeOptions;
  autoComplete: InputTextLightProps['autoComplete'];
}

const CHECKS = {
  whatsapp: {
    isValid: isValidPhoneNumber,
    error: 'Enter valid whatsapp number',
    keyboardType: 'phone-pad',
    autoComplete: 'tel',
  },
  email: {
    isValid: isEmailValid,
    error: 'Enter valid email address',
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
  const { isValid, error, keyboardType, autoComplete } = CHECKS[check];
  const isWrong = Boolean(field.value) && !isValid(field.value ?? '');
  return (
    <InputTextLight
      keyboardType={keyboardType}
      autoComplete={autoComplete}
      {...field}
      // Remove characters that would make a value invalid: the space that keyboards add after an e-mail address, and the
      // invisible characters of a phone number that was copied from a contact.
      onChangeText={(text) => onChangeText(text.replace(check === 'email' ? /\s/g : /\p{Cf}/gu, ''))}
      isWrong={isWrong}
      error={isWrong && !hideError ? error : undefined}
    />
  );
}
