import { KEY_UNREAD_MESSAGE_COUNT } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { messageDispatcher } from '@/core/store/message';
import { appStore } from '@/core/store/store';
import { readNumber } from '@/core/util/read';

let counting: Promise<void> = Promise.resolve();

function enqueue(task: () => Promise<void>): Promise<void> {
  const own = counting.then(task);
  counting = own.catch(() => undefined);
  return own;
}

/**
 * Raises the stored count by one and tells the new one. Each message waits for the one before, so that several at once
 * don't all read the same count. `isWanted` is asked again at its turn: the member may have changed meanwhile.
 */
export function countNewMessage(isWanted: () => boolean, onCount: (count: number) => void): Promise<void> {
  return enqueue(async () => {
    if (!isWanted()) return;
    const count = readNumber(await getLocalStorage(KEY_UNREAD_MESSAGE_COUNT)) + 1;
    if (!isWanted()) return;
    await setLocalStorage(KEY_UNREAD_MESSAGE_COUNT, String(count));
    onCount(count);
  });
}

/** The member has seen the chat list. Messages that are still being counted came before. */
export function resetUnreadCount(): Promise<void> {
  const forget = () => appStore.dispatch(messageDispatcher.setUnreadMessage(0));
  forget();
  return enqueue(async () => {
    forget();
    // The mark on the chat icon comes back with the next start at worst.
    await setLocalStorage(KEY_UNREAD_MESSAGE_COUNT, '0').catch(() => undefined);
  });
}
