import type { View } from 'react-native';

const firstLine = (element: HTMLElement): string => element.innerText.trim().split('\n')[0] ?? '';

/**
 * Pass this as `ref` to a sheet's panel. In browsers, screen readers announce a dialog by its label. The label is the
 * sheet's heading or, without a heading, the text of the button that opened the sheet.
 */
export function labelDialog(panel: View | null): void {
  const sheet: unknown = panel;
  const dialog = sheet instanceof HTMLElement ? sheet.closest('[aria-modal]') : null;
  // If the dialog already has a label, keep it. React may call this function again after the focus has moved into the sheet,
  // and the focused element is then no longer the button that opened the sheet.
  if (!(sheet instanceof HTMLElement) || !dialog || dialog.ariaLabel) return;
  const heading = sheet.querySelector<HTMLElement>('h1, h2, h3, [role="heading"]');
  const focused = document.activeElement;
  const opener = focused instanceof HTMLElement && focused !== document.body ? focused : undefined;
  dialog.ariaLabel = (heading && firstLine(heading)) || opener?.ariaLabel || firstLine(opener ?? sheet);
}
