import type { View } from 'react-native';

const firstLine = (element: HTMLElement): string => element.innerText.trim().split('\n')[0] ?? '';

/**
 * The panel's ref. A browser's screen reader says the name of a dialog when it opens: its heading, or that of the button
 * which has opened it.
 */
export function labelDialog(panel: View | null): void {
  const sheet: unknown = panel;
  const dialog = sheet instanceof HTMLElement ? sheet.closest('[aria-modal]') : null;
  // The ref may be given again, once the focus is in here.
  if (!(sheet instanceof HTMLElement) || !dialog || dialog.ariaLabel) return;
  const heading = sheet.querySelector<HTMLElement>('h1, h2, h3, [role="heading"]');
  const focused = document.activeElement;
  const opener = focused instanceof HTMLElement && focused !== document.body ? focused : undefined;
  dialog.ariaLabel = (heading && firstLine(heading)) || opener?.ariaLabel || firstLine(opener ?? sheet);
}
