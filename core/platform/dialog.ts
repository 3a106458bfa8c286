import { BLACK50, GREY, GREY_LABEL, LIPSTICK, NAVY_DARK, WHITE } from '@/core/util/colors';
import { STEADY } from '@/core/util/TapArea';
import { windowWidth } from '@/core/util/window';

import { onBackButton } from './backButton';
import { element, openLayer } from './browserLayer';

/** Longer than two quick taps lie apart, in milliseconds. */
const TWO_TAPS = 500;

const BOLD = 'CircularBold, system-ui, sans-serif';

interface DialogButton {
  text: string;
  onPress?: () => void;
  destructive?: boolean;
}

interface DialogOptions {
  title: string;
  message?: string;
  /** Drawn between the message and the buttons. */
  content?: HTMLElement;
  buttons: readonly DialogButton[];
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** The browser's stand-in for the dialogs that a phone draws itself. */
export function openDialog({ title, message, content, buttons, cancelable, onDismiss }: DialogOptions): () => void {
  const before = document.activeElement;
  const layer = openLayer({
    blocking: true,
    style: {
      alignItems: 'center',
      justifyContent: 'center',
      padding: '24px',
      // Only the column gets dark, but a click beside it would close a sheet beneath.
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

  // A sheet beneath would take the focus back.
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
    const style = { marginTop: title ? '10px' : '0', fontSize: '15px', lineHeight: '1.5', color: GREY_LABEL, whiteSpace: 'pre-line', overflowWrap: 'anywhere' };
    box.append(element('div', style, message));
  }
  if (content) box.append(content);

  const row = element('div', { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '4px', marginTop: '14px' });
  for (const button of buttons) {
    const made = element(
      'button',
      {
        minHeight: '44px',
        padding: '0 12px',
        border: 'none',
        borderRadius: '8px',
        background: 'transparent',
        color: button.destructive ? LIPSTICK : NAVY_DARK,
        font: 'inherit',
        fontFamily: BOLD,
        fontSize: '15px',
        cursor: 'pointer',
      },
      button.text,
    );
    made.type = 'button';
    made.onclick = () => {
      close();
      button.onPress?.();
    };
    row.append(made);
  }
  box.append(row);
  layer.append(box);

  const openedAt = Date.now();
  let start = { x: 0, y: 0 };
  layer.onmousedown = (event) => {
    start = { x: event.x, y: event.y };
    // The focus stays in the box.
    if (event.target === layer) event.preventDefault();
  };
  // The second of two quick clicks was meant for what opened this.
  layer.addEventListener('click', (event) => event.detail > 1 && event.stopPropagation(), { capture: true });
  layer.onclick = ({ target, x, y }) => {
    // Not every browser counts taps. A drag that marks something in the box may end here, too.
    if (target === layer && Date.now() - openedAt > TWO_TAPS && Math.hypot(x - start.x, y - start.y) < STEADY) dismiss();
  };
  layer.onkeydown = (event) => {
    // Keys typed in a dialog are no business of the fields beneath it.
    event.stopPropagation();
    if (event.key === 'Escape') {
      // A sheet beneath would close when the key comes up.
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
