import { chatKeys } from '@/core/api/chatKeys';
import type { UserRecord } from '@/core/api/records/userRecord';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { KEY_USER_ID, KEY_USER_LAST_SKIPPED_STEP } from '@/core/storage/keys';
import { clearLocalStorage, removeChatRoomList, removeLocalStorage, setUserId } from '@/core/storage/localStorage';
import { memberSwitched } from '@/core/store/memberSwitched';
import { appStore } from '@/core/store/store';
import { subscribe } from '@/core/util/subscribe';

type Listener = () => void | Promise<void>;

const listeners = new Set<Listener>();
let lastChange: Promise<void> = Promise.resolve();

/**
 * For modules that hold something of the member in memory or keep a connection open for them: the listener lets go of
 * it. Gives the function that takes the listener away.
 */
export function onMemberSwitch(listener: Listener): () => void {
  return subscribe(listeners, listener);
}

/** One part that can't be cleared must not keep the others, or the next member, waiting. */
async function attempt(task: Listener): Promise<void> {
  try {
    await task();
  } catch (error) {
    ErrorReporter.notify(error);
  }
}

async function performSwitch(next: UserRecord): Promise<void> {
  // First the connections: an event that arrives in between would count for the next member.
  await Promise.all([...listeners].map(attempt));
  chatKeys.keepOnly(next.id_user);
  await attempt(removeChatRoomList);
  await attempt(clearLocalStorage);
  // This one must succeed: with the former id still there, the next start would sign the former member in again.
  if (next.id_user) await setUserId(next.id_user);
  else await removeLocalStorage([KEY_USER_ID, KEY_USER_LAST_SKIPPED_STEP]);
  appStore.dispatch(memberSwitched(next));
}

/**
 * Lets everything of the former member go, on the device, in the store and in memory, and signs `next` in. Without
 * `next` a guest uses the app from now on.
 */
export function switchMember(next: UserRecord = {}): Promise<void> {
  const current = lastChange.then(() => performSwitch(next));
  lastChange = current.catch(() => undefined);
  return current;
}
