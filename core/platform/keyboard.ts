import { Keyboard } from 'react-native';
import type { TextInputKeyPressEvent } from 'react-native';

import { isIos } from '@/core/util/system';

export interface KeyboardListener {
  /** Called with the height of the keyboard. */
  show: (height: number) => void;
  hide?: () => void;
}

/**
 * Calls `show` and `hide` when the on-screen keyboard opens and closes. Returns a function that removes the listener.
 *
 * On iOS, they are called before the keyboard moves, because `KeyboardAvoidingView` also changes the layout at this time.
 * Android only reports a keyboard that has already opened or closed.
 */
export function onKeyboard({ show, hide }: KeyboardListener): () => void {
  const subscriptions = [
    Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', (event) => show(event.endCoordinates.height)),
    Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => hide?.()),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

export const dismissKeyboard = (): void => Keyboard.dismiss();

/**
 * Always returns false on phones. The function for browsers in `keyboard.web.ts` returns true if there is a physical
 * keyboard. The Enter key then sends a message.
 */
export const hasPhysicalKeyboard = (): boolean => false;

/**
 * Always returns false on phones, because Enter starts a new line there. The function for browsers in `keyboard.web.ts`
 * returns true for the Enter key without Shift.
 */
export const isSendKey = (_event: TextInputKeyPressEvent): boolean => false;
