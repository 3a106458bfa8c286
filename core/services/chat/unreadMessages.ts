import { KEY_UNREAD_MESSAGE_COUNT } from '@/core/storage/keys';
import { getChatRoomList, getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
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
 * Adds 1 to the number of unread messages. Does nothing if `isWanted` returns false, for example because another member has
 * signed in. Messages are counted one after the other. If two messages were counted at the same time, both would add 1 to the
 * same old number.
 */
export function countNewMessage(isWanted: () => boolean): Promise<void> {
  return enqueue(async () => {
    if (!isWanted()) return;
    const count = readNumber(await getLocalStorage(KEY_UNREAD_MESSAGE_COUNT)) + 1;
    if (!isWanted()) return;
    await setLocalStorage(KEY_UNREAD_MESSAGE_COUNT, String(count));
    appStore.dispatch(messageDispatcher.setUnreadMessage(count));
  });
}

/** `hasUnlistedMessages` only checks this number of rooms: those with the latest messages. */
const CHECKED_ROOMS = 10;

/** Resolves with true if the member has unread messages that the chat list hasn't shown yet. */
async function hasUnlistedMessages(): Promise<boolean> {
  const { initQiscus } = await import('./chat');
  const client = await initQiscus(appStore.getState().auth.user);
  const rooms = await client.loadRooms({ limit: CHECKED_ROOMS });
  // Read the stored rooms only now, because the member may have opened the chat list in the meantime.
  const shown = await getChatRoomList();
  return rooms.some(
    ({ id, count_notif, last_comment_id: latest }) =>
      count_notif > 0 && !shown.some((room) => room.id === id && room.last_comment_id >= latest),
  );
}

/**
 * Resolves with true if the member has unread messages that neither the chat icon nor the chat list has shown yet. Call this
 * when live events about new messages may have been lost. If the member hasn't opened the chat list since they signed in,
 * resolves with false, so that members who don't chat aren't signed in to the chat service.
 */
export async function hasMissedMessages(): Promise<boolean> {
  if (appStore.getState().message.newMessageCount || !(await getChatRoomList()).length) return false;
  return hasUnlistedMessages();
}

/**
 * Sets the number of unread messages to 0, even if some messages are still being counted. Call this when the member opens the
 * chat list.
 */
export function resetUnreadCount(): Promise<void> {
  const resetState = () => appStore.dispatch(messageDispatcher.setUnreadMessage(0));
  resetState();
  return enqueue(async () => {
    resetState();
    // Ignore an error, because it has only one effect: the badge on the chat icon appears again at the next start of the app.
    await setLocalStorage(KEY_UNREAD_MESSAGE_COUNT, '0').catch(() => undefined);
  });
}

/**
 * Sets the number of unread messages to 0 if the member has read all of them. Call this when the member leaves a conversation.
 *
 * The messages that have arrived in the open conversation were counted as unread. Only opening the chat list resets the number,
 * but the member may have opened the conversation from a profile.
 */
export async function resetUnreadCountIfRead(): Promise<void> {
  const count = () => appStore.getState().message.newMessageCount;
  const before = count();
  if (before && !(await hasUnlistedMessages()) && count() === before) await resetUnreadCount();
}
