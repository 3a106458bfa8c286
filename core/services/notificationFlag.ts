import { getNotificationFlagCache, setNotificationFlagCache } from '@/core/storage/localStorage';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';

const show = (isShown: boolean) => appStore.dispatch(notificationDispatcher.setNotificationFlag(isShown));

/** Shows or removes the dot on the tab of the notifications. It stays the same after a restart of the app. */
export function setNotificationFlag(isShown: boolean): void {
  show(isShown);
  setNotificationFlagCache(isShown).catch(() => undefined);
}

/** Shows the dot if it was shown when the app was last used. */
export async function restoreNotificationFlag(): Promise<void> {
  show(Boolean(await getNotificationFlagCache().catch(() => null)));
}
