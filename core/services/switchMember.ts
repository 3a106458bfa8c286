import { chatKeys } from '@/core/api/chatKeys';
import type { UserRecord } from '@/core/api/records/userRecord';
import { attempt } from '@/core/platform/attempt';
import { clearWebCookies } from '@/core/platform/webCookies';
import { clearLocalStorage, removeChatRoomList, setUserId } from '@/core/storage/localStorage';
import { memberSwitched } from '@/core/store/memberSwitched';
import { appStore } from '@/core/store/store';
import { subscribe } from '@/core/util/subscribe';

type Listener = () => void | Promise<void>;

const listeners = new Set<Listener>();

/**
 * Calls the listener when the member signs out or another member signs in. Use it to clear the member's data from memory and
 * to close connections. Returns a function that removes the listener.
 */
export function onMemberSwitch(listener: Listener): () => void {
  return subscribe(listeners, listener);
}

/**
 * Removes all data of the previous member from the phone, the Redux store and the memory, and signs `next` in. Without
 * `next`, the app continues as a guest. Rejects if the stored data can't be deleted, because the next start of the app would
 * otherwise show it.
 */
export async function switchMember(next: UserRecord = {}): Promise<void> {
  // Call the listeners first, because they close the connections of the previous member. Otherwise, events for the previous
  // member could still arrive and be counted for the next one.
  await Promise.all([...listeners].map(attempt));
  chatKeys.deleteAllExcept(next.id_user);
  await attempt(removeChatRoomList);
  await attempt(clearWebCookies);
  await clearLocalStorage();
  if (next.id_user) await setUserId(next.id_user);
  appStore.dispatch(memberSwitched(next));
}
