import { postExpoToken, postLogPushNotification } from '@/core/api/endpoints/notifications';
import { requestPushPermission, getPushPermission, getPushToken, onPushTapped } from '@/core/platform/push';
import type { PushPermission } from '@/core/platform/push';
import { isRepeatedTap } from '@/core/storage/localStorage';
import { viewerId } from '@/core/store/viewerId';
import type { Fields, Id } from '@/core/util/read';

import { notificationMapper } from './notificationMapper';
import { openTapped } from './tappedTarget';

const isAllowed = ({ granted, isProvisional }: PushPermission): boolean => granted || isProvisional;

const checkNotificationsAsync = async (): Promise<boolean> => isAllowed(await getPushPermission());

const requestNotificationPermissionsAsync = (): Promise<PushPermission> => requestPushPermission();

/** Sends the phone's push token to the service. If this fails, the next start of the app tries again. */
async function notificationExpoRegister(idUser: Id): Promise<void> {
  try {
    const token = await getPushToken();
    // An iPhone that is offline gets the token only when it is online again. Don't send the token if another member has
    // signed in by then.
    if (viewerId() === idUser) await postExpoToken({ id_user: idUser, token });
  } catch {
    // The member can use the app without notifications.
  }
}

/**
 * Asks the member to allow notifications if necessary, then sends the push token to the service. Waits for the member's
 * decision, but not for the push token. Resolves with 0 if notifications aren't allowed.
 */
export async function registerPushNotifications(idUser: Id): Promise<0 | undefined> {
  const allowed = (await checkNotificationsAsync()) || isAllowed(await requestNotificationPermissionsAsync());
  if (!allowed) return 0;
  void notificationExpoRegister(idUser);
  return undefined;
}

async function openPush(data: Fields, tap?: string): Promise<void> {
  if (tap && (await isRepeatedTap(tap))) return;
  const { action, id, id_user, url } = notificationMapper(data);
  if (await openTapped({ url_mobile: action, url: url || action }))
    postLogPushNotification({ id_user, id }).catch(() => undefined);
}

/**
 * Opens the screen or web page of each push notification that is tapped. Call this only once while the app is running. With
 * a second listener, each tap would be logged and opened twice.
 */
export function listenForTappedPushes(): void {
  onPushTapped((data, tap) => void openPush(data, tap));
}
