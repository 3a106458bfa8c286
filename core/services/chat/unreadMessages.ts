import { KEY_UNREAD_MESSAGE_COUNT } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { readNumber } from '@/core/util/read';

let counting: Promise<void> = Promise.resolve();

/**
 * Raises the stored count by one and tells the new one. Each message waits for the one before, so that several at once
 * don't all read the same count. `isWanted` is asked again at its turn: the member may have changed meanwhile.
 */
export function countNewMessage(isWanted: () => boolean, onCount: (count: number) => void): Promise<void> {
  const own = counting.then(async () => {
    if (!isWanted()) return;
    const count = readNumber(await getLocalStorage(KEY_UNREAD_MESSAGE_COUNT)) + 1;
    if (!isWanted()) return;
    await setLocalStorage(KEY_UNREAD_MESSAGE_COUNT, String(count));
    onCount(count);
  });
  counting = own.catch(() => undefined);
  return own;
}
