import { Keyboard } from 'react-native';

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
