import { KeyboardAvoidingView } from 'react-native';
import type { KeyboardAvoidingViewProps } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { isBrowser, isIos } from '@/core/util/system';

/** What screens and sheets keep free at their lower edge would be a gap above the keyboard, which covers the system's bar. */
const BEHIND_KEYBOARD = -(initialWindowMetrics?.insets.bottom ?? 0);

/**
 * Keeps what it holds above the keyboard. It has to reach down to the window's lower edge. On Android the app's column does
 * so for every screen and sheet: a second one inside it would make the same room again.
 */
export const KeyboardAvoider = (props: KeyboardAvoidingViewProps) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={BEHIND_KEYBOARD} enabled={isIos && !isBrowser} {...props} />
);
