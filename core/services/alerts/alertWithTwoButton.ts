import { alert } from '@/core/platform/alert';
import { truncate } from '@/core/util/truncate';

import { STANDARD_ALERT } from './standardAlert';

interface AlertAction {
  text?: string;
  action?: () => void;
}

function alertWithTwoButton(
  title?: string | null,
  text?: string | null,
  left?: AlertAction,
  right?: AlertAction,
  onDismiss?: () => void,
): void {
  alert(
    title || 'Ooopsss server busy',
    text || STANDARD_ALERT.text,
    [
      { text: left?.text || 'Cancel', onPress: left?.action },
      { text: right?.text || 'OK', onPress: right?.action },
    ],
    onDismiss,
  );
}

export const alertDelete = (onDelete: () => void): void =>
  alertWithTwoButton('Delete', 'Are you sure to delete this content?', undefined, { text: 'Delete', action: onDelete });

export const alertBackUnsaved = (onDiscard: () => void): void =>
  alertWithTwoButton('Unsaved changes', 'Do you want to discard your change before navigating away?', undefined, {
    text: 'Discard',
    action: onDiscard,
  });

const confirm = (title: string, text: string | undefined, no: string, yes: string): Promise<boolean> =>
  new Promise((resolve) =>
    alertWithTwoButton(
      title,
      text,
      { text: no, action: () => resolve(false) },
      { text: yes, action: () => resolve(true) },
      // Called if another dialog has replaced this one.
      () => resolve(false),
    ),
  );

/** Says that something couldn't be sent, and resolves with true if the member wants to try again. */
export const confirmRetry = (title: string, text?: string): Promise<boolean> => confirm(title, text, 'Batalkan', 'Coba lagi');

/** Says that something with this name seems to exist already, and resolves with true if the member wants to send it again. */
export const confirmDuplicate = (name: string): Promise<boolean> =>
  confirm('Sudah terkirim?', `“${truncate(name, 60)}” sepertinya sudah terkirim. Kirim lagi?`, 'Tidak usah', 'Kirim lagi');
