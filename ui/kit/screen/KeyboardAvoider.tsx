import { KeyboardAvoidingView } from 'react-native';
import type { KeyboardAvoidingViewProps } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { isBrowser, isIos } from '@/core/util/system';

/**
 * Screens and sheets keep space free for the system's navigation bar. The open keyboard covers that bar. Without this
 * offset, the space would then be a gap above the keyboard.
 */
const BEHIND_KEYBOARD = -(initialWindowMetrics?.insets.bottom ?? 0);

/**
 * Keeps its content above the keyboard. This component must reach the bottom of the window. By default, it is only enabled on
 * iOS, because on Android, `AppColumn` already does the same for every screen and sheet.
 */
export const KeyboardAvoider = (props: KeyboardAvoidingViewProps) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={BEHIND_KEYBOARD} enabled={isIos && !isBrowser} {...props} />
);
