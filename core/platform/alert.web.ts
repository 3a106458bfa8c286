import type { AlertButton, AlertOptions } from './alert';
import { openDialog } from './dialog';

export type { AlertButton, AlertOptions } from './alert';

export function alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void {
  openDialog({
    ...options,
    title,
    message,
    buttons: (buttons?.length ? buttons : [{ text: 'OK' }]).map((button: AlertButton) => ({
      text: button.text,
      onPress: button.onPress,
      isDestructive: button.style === 'destructive',
    })),
  });
}
