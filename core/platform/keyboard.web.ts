import type { TextInputKeyPressEvent } from 'react-native';

import type { KeyboardListener } from './keyboard';

export type { KeyboardListener } from './keyboard';

const NO_KEYBOARD = ['button', 'checkbox', 'color', 'file', 'image', 'radio', 'range', 'reset', 'submit'];

const opensKeyboard = (target: EventTarget | null): boolean =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !NO_KEYBOARD.includes(target.type)) ||
  (target instanceof HTMLElement && target.isContentEditable);

/** Returns the height that the on-screen keyboard covers, or 0 with a physical keyboard. */
const keyboardHeight = () => Math.max(0, window.innerHeight - (window.visualViewport?.height ?? window.innerHeight));

const KEYBOARD_CLOSE_MS = 250;

/**
 * Calls `show` and `hide` when the on-screen keyboard opens and closes. Browsers don't report this, so the keyboard counts
 * as open while a text field has the focus. Returns a function that removes the listener.
 */
export function onKeyboard({ show, hide }: KeyboardListener): () => void {
  let isUp = false;
  const isClosing = () => isUp && !opensKeyboard(document.activeElement);
  // As on phones, call `hide` only after the keyboard has closed. `hide` may change the layout. If it were called while a
  // button is being pressed, the button would move away from the finger.
  const check = () => {
    if (isClosing()) setTimeout(() => isClosing() && markClosed(), KEYBOARD_CLOSE_MS);
  };
  // Firefox and Safari send no event when a focused field is removed. So also check the focus after each change of the page.
  const removals = new MutationObserver(check);
  const markOpen = () => {
    isUp = true;
    removals.observe(document.body, { childList: true, subtree: true });
  };
  const markClosed = () => {
    isUp = false;
    removals.disconnect();
    hide?.();
  };
  if (opensKeyboard(document.activeElement)) markOpen();
  const focused = (event: FocusEvent) => {
    if (!opensKeyboard(event.target) || isUp) return;
    markOpen();
    show(keyboardHeight());
  };
  const resized = () => {
    if (isUp && keyboardHeight() > 0) show(keyboardHeight());
  };
  document.addEventListener('focusin', focused);
  document.addEventListener('focusout', check);
  window.visualViewport?.addEventListener('resize', resized);
  return () => {
    isUp = false;
    removals.disconnect();
    document.removeEventListener('focusin', focused);
    document.removeEventListener('focusout', check);
    window.visualViewport?.removeEventListener('resize', resized);
  };
}

export function dismissKeyboard(): void {
  const focused = document.activeElement;
  if (opensKeyboard(focused) && focused instanceof HTMLElement) focused.blur();
}

/** Returns true if the device has a mouse or touchpad, because it then usually has a physical keyboard, too. */
export const hasPhysicalKeyboard = (): boolean => window.matchMedia('(pointer: fine)').matches;

/**
 * Returns true for the Enter key without Shift. While a word is being composed, as in Japanese, Enter only completes the
 * word and has another key code.
 */
export const isSendKey = ({ nativeEvent: key }: TextInputKeyPressEvent): boolean =>
  key instanceof KeyboardEvent && key.keyCode === 13 && !key.shiftKey;
