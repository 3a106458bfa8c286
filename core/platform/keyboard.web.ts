import type { TextInputKeyPressEvent } from 'react-native';

import type { KeyboardListener } from './keyboard';

export type { KeyboardListener } from './keyboard';

const NO_KEYBOARD = ['button', 'checkbox', 'color', 'file', 'image', 'radio', 'range', 'reset', 'submit'];

const opensKeyboard = (target: EventTarget | null): boolean =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !NO_KEYBOARD.includes(target.type)) ||
  (target instanceof HTMLElement && target.isContentEditable);

/** What the on-screen keyboard takes from the page; 0 beside a real keyboard. */
const keyboardHeight = () => Math.max(0, window.innerHeight - (window.visualViewport?.height ?? window.innerHeight));

/** How long it takes to leave, in milliseconds. */
const LEAVING = 250;

/** Browsers don't report the keyboard: it is up while a text field has the focus. */
export function onKeyboard({ show, hide }: KeyboardListener): () => void {
  let isUp = false;
  const isLeft = () => isUp && !opensKeyboard(document.activeElement);
  // As on phones, told once it has gone: what is being pressed would move away under the finger.
  const check = () => {
    if (isLeft()) setTimeout(() => isLeft() && went(), LEAVING);
  };
  // Firefox and Safari don't tell when a field that has the focus is taken away.
  const removals = new MutationObserver(check);
  const came = () => {
    isUp = true;
    removals.observe(document.body, { childList: true, subtree: true });
  };
  const went = () => {
    isUp = false;
    removals.disconnect();
    hide?.();
  };
  if (opensKeyboard(document.activeElement)) came();
  const focused = (event: FocusEvent) => {
    if (!opensKeyboard(event.target) || isUp) return;
    came();
    show?.(keyboardHeight());
  };
  const resized = () => {
    if (isUp && keyboardHeight() > 0) show?.(keyboardHeight());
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

/** It stands beside a mouse. */
export const hasKeys = (): boolean => window.matchMedia('(pointer: fine)').matches;

/** While a word is being composed, and for the key that ends it, the code is another one. */
export const isSendKey = ({ nativeEvent: key }: TextInputKeyPressEvent): boolean =>
  key instanceof KeyboardEvent && key.keyCode === 13 && !key.shiftKey;
