import { alert } from '@/core/platform/alert';

import { STANDARD_ALERT } from './standardAlert';

interface Answer {
  text?: string;
  action?: () => void;
}

function alertWithTwoButton(title?: string | null, text?: string | null, left?: Answer, right?: Answer, onDismiss?: () => void): void {
  alert(
    title || 'Ooopsss server busy',
    text || STANDARD_ALERT.text,
    [
      { text: left?.text || 'Cancel', onPress: left?.action },
      { text: right?.text || 'OK', onPress: right?.action },
    ],
    { cancelable: false, onDismiss },
  );
}

export const alertDelete = (onDelete: () => void): void =>
  alertWithTwoButton('Delete', 'Are you sure to delete this content?', undefined, { text: 'Delete', action: onDelete });

export const alertBackUnsaved = (onDiscard: () => void): void =>
  alertWithTwoButton(
    'Unsaved changes',
    'Do you want to discard your change before navigating away?',
    undefined,
    { text: 'Discard', action: onDiscard },
  );

/** What a member makes: what it is called, what has happened to it, and what another try does. */
const KINDS = {
  post: { noun: '', done: 'terkirim', again: 'Kirim' },
  order: { noun: '', done: 'dipesan', again: 'Pesan' },
  group: { noun: 'Group ', done: 'dibuat', again: 'Buat' },
};
export type Kind = keyof typeof KINDS;

/** In signs. */
const MAX_NAME_LENGTH = 60;

/**
 * After a lost answer something was found that looks like what was sent. True when the member wants to send all the same,
 * and nothing when another dialog has taken this one's place. What is sent by now may be `isAnother`: whoever takes the
 * question for one about what was found would lose it.
 */
export const confirmDuplicate = (found: string, isAnother: boolean, kind: Kind): Promise<boolean | undefined> =>
  new Promise((resolve) => {
    const signs = [...found.replace(/\s+/g, ' ').trim()];
    const name = signs.length > MAX_NAME_LENGTH ? `${signs.slice(0, MAX_NAME_LENGTH).join('').trimEnd()}…` : signs.join('');
    const { noun, done, again } = KINDS[kind];
    alertWithTwoButton(
      `Sudah ${done}?`,
      `${name ? `${noun}“${name}”` : 'Yang tadi'} sepertinya sudah ${done}. ${again} ${isAnother ? 'yang baru juga' : 'lagi'}?`,
      { text: 'Tidak usah', action: () => resolve(false) },
      { text: isAnother ? again : `${again} lagi`, action: () => resolve(true) },
      () => resolve(undefined),
    );
  });
