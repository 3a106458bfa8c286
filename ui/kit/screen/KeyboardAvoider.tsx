import { KeyboardAvoidingView } from 'react-native';
import type { KeyboardAvoidingViewProps } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { isBrowser, isIos } from '@/core/util/system';

/**
 * Prevents a gap between the content and the open keyboard. Screens and sheets end with an empty space for the system's
 * navigation bar. The keyboard covers this bar, so it can cover the empty space, too.
 */
const BEHIND_KEYBOARD = -(initialWindowMetrics?.insets.bottom ?? 0);

/**
 * Keeps its content above the keyboard. This component must reach the bottom of the window. Otherwise, the keyboard would
 * cover a part of the content. By default, it is only enabled on iOS, because on Android, `AppColumn` already does the same
 * for every screen and sheet.
 */
export const KeyboardAvoider = (props: KeyboardAvoidingViewProps) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={BEHIND_KEYBOARD} enabled={isIos && !isBrowser} {...props} />
);
