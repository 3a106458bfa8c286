import { KEY_UNREAD_MESSAGE_COUNT } from '@/core/storage/keys';
import { getChatRoomList, setLocalStorage } from '@/core/storage/localStorage';
import { messageDispatcher } from '@/core/store/message';
import { appStore } from '@/core/store/store';

function setUnreadCount(count: number): void {
  appStore.dispatch(messageDispatcher.setUnreadMessage(count));
  setLocalStorage(KEY_UNREAD_MESSAGE_COUNT, String(count)).catch(() => undefined);
}

/** Call this when a live event reports a new message. */
export const countNewMessage = (): void => setUnreadCount(appStore.getState().message.newMessageCount + 1);

/** Call this when the member sees the chat list. */
export const resetUnreadCount = (): void => setUnreadCount(0);

/** Only this number of rooms is checked: those with the latest messages. */
const CHECKED_ROOMS = 10;

/**
 * Counts the chat rooms with unread messages that the chat list hasn't shown yet. Call this when live events may have been lost,
 * and when the member has read messages without opening the chat list.
 */
export async function checkUnreadMessages(): Promise<void> {
  const { auth, message } = appStore.getState();
  // Don't sign members in to the chat service if they never use the chat.
  if (!message.newMessageCount && !(await getChatRoomList()).length) return;
  try {
    const { initQiscus } = await import('./chat');
    const client = await initQiscus(auth.user);
    const rooms = await client.loadRooms({ limit: CHECKED_ROOMS });
    const shown = await getChatRoomList();
    const isNew = ({ id, last_comment_id }: (typeof rooms)[number]) =>
      !shown.some((room) => room.id === id && room.last_comment_id >= last_comment_id);
    setUnreadCount(rooms.filter((room) => room.count_notif > 0 && isNew(room)).length);
  } catch {
    // The count stays as it is until the next check.
  }
}
