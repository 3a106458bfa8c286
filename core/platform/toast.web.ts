import { GREY_DARKER, WHITE } from '@/core/util/colors';
import { isIos } from '@/core/util/system';

import { alert } from './alert';
import { element, openLayer } from './browserLayer';

const TOAST_DURATION_MS = 2500;

/**
 * Shows a short message that disappears by itself. iOS has no such messages. So if the browser build behaves like iOS, shows
 * a dialog instead.
 */
export function toast(text: string): void {
  if (isIos) {
    alert(text);
    return;
  }
  const layer = openLayer({
    blocking: false,
    style: { alignItems: 'flex-end', justifyContent: 'center', padding: '0 24px 96px' },
  });
  const note = element(
    'div',
    { padding: '10px 18px', borderRadius: '22px', background: GREY_DARKER, color: WHITE, fontSize: '14px', lineHeight: '1.4' },
    text,
  );
  note.setAttribute('role', 'status');
  layer.append(note);
  setTimeout(() => layer.remove(), TOAST_DURATION_MS);
}
