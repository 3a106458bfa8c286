import type { AlertButton } from './alert';
import { openDialog } from './dialog';

export type { AlertButton } from './alert';

/** Has no `onDismiss`, because browsers never close this dialog by themselves. */
export function alert(title: string, message?: string, buttons: readonly AlertButton[] = [{ text: 'OK' }]): void {
  openDialog({ title, message, buttons });
}
