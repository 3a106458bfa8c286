import { postExpoToken, postLogPushNotification } from '@/core/api/endpoints/notifications';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { requestPushPermission, getPushPermission, getPushToken, onPushTapped } from '@/core/platform/push';
import type { PushPermission } from '@/core/platform/push';
import { isRepeatedTap } from '@/core/storage/localStorage';
import { viewerId } from '@/core/store/viewerId';
import type { Fields, Id } from '@/core/util/read';

import { openPageAfterStart, openAfterStart } from './coldStartNotification';
import { notificationMapper } from './notificationMapper';
import { getNotifMappingAction } from './routeMapping';

const isAllowed = ({ granted, isProvisional }: PushPermission): boolean => granted || isProvisional;

const checkNotificationsAsync = async (): Promise<boolean> => isAllowed(await getPushPermission());

const requestNotificationPermissionsAsync = (): Promise<PushPermission> => requestPushPermission();

/** Tells the service where this member's notifications go. The next start tries again when this one fails. */
async function notificationExpoRegister(idUser: Id): Promise<void> {
  try {
    const token = await getPushToken();
    // An iPhone may have had to wait for it until it came back online.
    if (viewerId() === idUser) await postExpoToken({ id_user: idUser, token });
  } catch {
    // Without a token or a connection the member still has the whole app.
  }
}

/** Waits for the member's decision only. Gives 0 when they don't allow notifications. */
export async function registerPushNotifications(idUser: Id): Promise<0 | undefined> {
  const allowed = (await checkNotificationsAsync()) || isAllowed(await requestNotificationPermissionsAsync());
  if (!allowed) return 0;
  void notificationExpoRegister(idUser);
  return undefined;
}

async function openTapped(data: Fields, tap?: string): Promise<void> {
  if (tap && (await isRepeatedTap(tap))) return;
  const { action, id, id_user, url } = notificationMapper(data);
  const pageUrl = url || action;
  const target = await getNotifMappingAction({ url_mobile: action, url: pageUrl });
  if (!target) return;
  postLogPushNotification({ id_user, id }).catch(() => undefined);
  if (target.direct) openPageAfterStart(pageUrl, target.direct);
  else openAfterStart(target);
}

/** One listener for the whole run, so that each tap is logged and opened once. */
export function listenForTappedPushes(): void {
  onPushTapped((data, tap) => {
    openTapped(data, tap).catch((error: unknown) => ErrorReporter.notify(error));
  });
}
