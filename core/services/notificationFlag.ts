import { setNotificationFlagCache } from '@/core/storage/localStorage';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';

/** Shows or removes the dot on the tab of the notifications. It stays the same after a restart of the app. */
export function setNotificationFlag(isShown: boolean): void {
  appStore.dispatch(notificationDispatcher.setNotificationFlag(isShown));
  setNotificationFlagCache(isShown).catch(() => undefined);
}
