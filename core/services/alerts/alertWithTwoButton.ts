import { alert } from '@/core/platform/alert';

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

/**
 * Says that something couldn't be sent, and offers a retry. Resolves with true if the member wants to try again, and with
 * false if they cancel or if another dialog has replaced this one.
 */
export const confirmRetry = (title: string, text?: string): Promise<boolean> =>
  new Promise((resolve) =>
    alertWithTwoButton(
      title,
      text,
      { text: 'Batalkan', action: () => resolve(false) },
      { text: 'Coba lagi', action: () => resolve(true) },
      () => resolve(false),
    ),
  );

/** The Indonesian words in the dialog of `confirmDuplicate`. `done` means "sent" or "ordered". `verb` means "send" or "order". */
const KINDS = {
  post: { done: 'terkirim', verb: 'Kirim' },
  order: { done: 'dipesan', verb: 'Pesan' },
};
export type DuplicateKind = keyof typeof KINDS;

/** The maximum number of characters. A longer name is cut off. */
const MAX_NAME_LENGTH = 60;

/**
 * Asks the member whether to send a request that may create a duplicate. Called if the response to an earlier request was
 * lost, but the service may have created the record. Resolves with true if the member wants to send the request, and with
 * false if not. Resolves with `undefined` if another dialog has replaced this one.
 *
 * `existingName` is the name of the record that the earlier request has probably created. It is `undefined` if the app can't
 * check whether there is such a record.
 *
 * `isAnother` is true if the member is sending something new, not repeating the earlier request. The dialog then asks "Send
 * the new one, too?". If the dialog asked "Send again?", members might answer no and lose the new content.
 */
export const confirmDuplicate = (
  existingName: string | undefined,
  isAnother: boolean,
  kind: DuplicateKind,
): Promise<boolean | undefined> =>
  new Promise((resolve) => {
    const characters = [...(existingName ?? '').replace(/\s+/g, ' ').trim()];
    const name =
      characters.length > MAX_NAME_LENGTH ? `${characters.slice(0, MAX_NAME_LENGTH).join('').trimEnd()}…` : characters.join('');
    const { done, verb } = KINDS[kind];
    const state =
      existingName === undefined
        ? `Belum pasti yang tadi sudah ${done} atau belum`
        : `${name ? `“${name}”` : 'Yang tadi'} sepertinya sudah ${done}`;
    alertWithTwoButton(
      `Sudah ${done}?`,
      `${state}. ${verb} ${isAnother ? 'yang baru juga' : 'lagi'}?`,
      { text: 'Tidak usah', action: () => resolve(false) },
      { text: isAnother ? verb : `${verb} lagi`, action: () => resolve(true) },
      () => resolve(undefined),
    );
  });
