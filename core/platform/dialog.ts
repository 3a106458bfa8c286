import { BLACK50, GREY, GREY_LABEL, NAVY_DARK, WHITE } from '@/core/util/colors';
import { windowWidth } from '@/core/util/window';

import type { AlertButton } from './alert';
import { onBackButton } from './backButton';
import { element, openLayer } from './browserLayer';

const BOLD = 'CircularBold, system-ui, sans-serif';

interface DialogOptions {
  title: string;
  message?: string;
  /** Shown between the message and the buttons. */
  content?: HTMLElement;
  buttons: readonly AlertButton[];
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** Shows a dialog in browsers, where React Native's `Alert` does nothing. Returns a function that closes the dialog. */
export function openDialog({ title, message, content, buttons, cancelable, onDismiss }: DialogOptions): () => void {
  const before = document.activeElement;
  const layer = openLayer({
    blocking: true,
    style: {
      alignItems: 'center',
      justifyContent: 'center',
      padding: '24px',
      // In a wide window, the app is a column in the middle. Darken only this column, but cover the whole window. If the
      // layer were narrower, a click beside the column would close a sheet that is open behind the dialog.
      maxWidth: 'none',
      background: `linear-gradient(${BLACK50} 0 0) center / ${windowWidth}px no-repeat`,
    },
  });
  const box = element('div', {
    width: '100%',
    maxWidth: '320px',
    maxHeight: '90%',
    overflowY: 'auto',
    padding: '22px 22px 10px',
    borderRadius: '12px',
    background: WHITE,
    color: GREY,
    boxShadow: '0 12px 32px rgba(0, 0, 0, .3)',
    outline: 'none',
  });
  box.tabIndex = -1;
  box.setAttribute('role', 'alertdialog');
  box.setAttribute('aria-modal', 'true');
  box.setAttribute('aria-label', title || message || 'Velumo');

  // Without this listener, a sheet behind the dialog would move the focus back to itself.
  const keepFocus = (event: FocusEvent) => event.stopPropagation();
  window.addEventListener('focus', keepFocus, { capture: true });

  const close = () => {
    if (!layer.isConnected) return;
    layer.remove();
    window.removeEventListener('focus', keepFocus, { capture: true });
    unsubscribeBack();
    if (before instanceof HTMLElement) before.focus();
  };
  const dismiss = () => {
    if (!cancelable) return;
    close();
    onDismiss?.();
  };
  const unsubscribeBack = onBackButton(() => {
    dismiss();
    return true;
  });

  if (title) box.append(element('div', { fontFamily: BOLD, fontSize: '18px', lineHeight: '1.35' }, title));
  if (message) {
    const style = {
      marginTop: title ? '10px' : '0',
      fontSize: '15px',
      lineHeight: '1.5',
      color: GREY_LABEL,
      whiteSpace: 'pre-line',
      overflowWrap: 'anywhere',
    };
    box.append(element('div', style, message));
  }
  if (content) box.append(content);

  const row = element('div', { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '4px', marginTop: '14px' });
  for (const button of buttons) {
    const node = element(
      'button',
      {
        minHeight: '44px',
        padding: '0 12px',
        border: 'none',
        borderRadius: '8px',
        background: 'transparent',
        color: NAVY_DARK,
        font: 'inherit',
        fontFamily: BOLD,
        fontSize: '15px',
        cursor: 'pointer',
      },
      button.text,
    );
    node.type = 'button';
    node.onclick = () => {
      close();
      button.onPress?.();
    };
    row.append(node);
  }
  box.append(row);
  layer.append(box);

  // Without this, a click beside the dialog would take the focus out of the dialog.
  layer.onmousedown = (event) => {
    if (event.target === layer) event.preventDefault();
  };
  // Ignore the second click of a double click, because it was meant for the button that opened the dialog.
  layer.addEventListener('click', (event) => event.detail > 1 && event.stopPropagation(), { capture: true });
  layer.onclick = ({ target }) => {
    if (target === layer) dismiss();
  };
  layer.onkeydown = (event) => {
    // Keys that are pressed in the dialog must not reach the fields behind it.
    event.stopPropagation();
    if (event.key === 'Escape') {
      // Also stop the event that is sent when the key is released. It would close a sheet behind the dialog.
      window.addEventListener('keyup', (up) => up.stopPropagation(), { capture: true, once: true });
      dismiss();
    }
    if (event.key !== 'Tab') return;
    const stops = Array.from(box.querySelectorAll<HTMLElement>('button, input, select'));
    const edge = event.shiftKey ? stops[0] : stops[stops.length - 1];
    if (document.activeElement !== edge && document.activeElement !== box) return;
    event.preventDefault();
    (event.shiftKey ? stops[stops.length - 1] : stops[0])?.focus();
  };
  (box.querySelector<HTMLElement>('input, select') ?? box).focus();
  return close;
}
