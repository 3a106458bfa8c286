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
  /** Only the border tells that something is wrong. */
  hideError?: boolean;
}

/**
 * A WhatsApp number or an e-mail address, checked while it is typed; an empty field is never wrong. It gives a number as it
 * was typed, blanks included, because they count for the check: forms that send it without take them out then.
 */
export function ValidatedField({ check, hideError = false, onChangeText, ...field }: Props) {
  const { isValid, error, keyboardType, autoComplete } = CHECKS[check];
  const isWrong = Boolean(field.value) && !isValid(field.value ?? '');
  return (
    <InputTextLight
      keyboardType={keyboardType}
      autoComplete={autoComplete}
      {...field}
      // Keyboards put a blank after an address that they complete.
      onChangeText={(text) => onChangeText(check === 'email' ? text.replace(/\s/g, '') : text)}
      isWrong={isWrong}
      error={isWrong && !hideError ? error : undefined}
    />
  );
}
