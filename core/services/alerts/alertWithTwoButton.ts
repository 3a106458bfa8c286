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

/** In signs. */
const LONGEST_NAME = 60;

/**
 * After a lost answer something was found that looks like what was sent. True when the member wants to send all the same,
 * and nothing when another dialog has taken this one's place. What is sent by now may be `isAnother`: whoever takes the
 * question for one about what was found would lose it.
 */
export const askWhetherToSend = (found: string, isAnother: boolean): Promise<boolean | undefined> =>
  new Promise((resolve) => {
    const signs = [...found.replace(/\s+/g, ' ').trim()];
    const name = signs.length > LONGEST_NAME ? `${signs.slice(0, LONGEST_NAME).join('').trimEnd()}…` : signs.join('');
    alertWithTwoButton(
      'Sudah sampai?',
      `${name ? `“${name}”` : 'Kirimanmu tadi'} sepertinya sudah sampai. Masih mau kirim yang ${isAnother ? 'baru' : 'ini'}?`,
      { text: 'Tidak', action: () => resolve(false) },
      { text: 'Kirim', action: () => resolve(true) },
      () => resolve(undefined),
    );
  });
