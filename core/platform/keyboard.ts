import { Keyboard } from 'react-native';
import type { TextInputKeyPressEvent } from 'react-native';

export interface KeyboardListener {
  /** Gets the keyboard's height. */
  show?: (height: number) => void;
  hide?: () => void;
}

export function onKeyboard({ show, hide }: KeyboardListener): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', (event) => show?.(event.endCoordinates.height)),
    Keyboard.addListener('keyboardDidHide', () => hide?.()),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

export const dismissKeyboard = (): void => Keyboard.dismiss();

/** Whether a real keyboard is at hand, whose return key sends a message. */
export const hasKeys = (): boolean => false;

/** That key; with "Shift" it begins a new line. */
export const isSendKey = (_event: TextInputKeyPressEvent): boolean => false;
