import { readLiveNotification } from '@/core/api/records/notificationEntry';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { clearNotifications, onPushReceived, stopPushes } from '@/core/platform/push';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { initializeAmplitudeClient } from './analytics';
import { checkUnreadMessages, countNewMessage } from './chat/unreadMessages';
import { registerPushNotifications } from './linking/push';
import { onAppReturn } from './onAppReturn';
import { pusherClientForChannel, pusherNotificationListener, RealtimeClient } from './realtime';
import { refreshMember } from './refreshMember';
import { onMemberSwitch } from './switchMember';

/** The functions that remove the signed-in member's listeners for live events. */
let listeners: (() => void)[] = [];

const disconnect = () => listeners.splice(0).forEach((remove) => remove());

onMemberSwitch(() => {
  const previousId = viewerId();
  if (!previousId) return;
  // Without this, the phone would still show the previous member's notifications, for example texts of chat messages.
  stopPushes();
  initializeAmplitudeClient();
  disconnect();
  RealtimeClient.leave(previousId);
});

function bindChannel(idUser: Id): (() => void)[] {
  let hasConnected = false;
  return [
    pusherClientForChannel(idUser, 'new_message', countNewMessage),
    pusherClientForChannel(idUser, 'refresh_profile', refreshMember),
    // Both events are lost while there is no connection, for example while the member pays in the app of their bank. After the
    // return, it may take ten seconds until the app is connected again, and the payment may arrive during this time.
    onAppReturn(refreshMember),
    pusherClientForChannel(idUser, 'pusher:subscription_succeeded', () => {
      if (hasConnected) refreshMember();
      hasConnected = true;
      void checkUnreadMessages();
    }),
    // In a group, the live event reaches only one of the other members. The others get a push notification.
    onPushReceived(() => void checkUnreadMessages()),
    pusherNotificationListener(idUser, (data) => {
      appStore.dispatch(notificationDispatcher.setNewNotification(readLiveNotification(data)));
    }),
  ];
}

/**
 * Connects the signed-in member to push notifications and live events. Calling it again replaces the old listeners. It never
 * rejects.
 */
export async function registerUser(idUser: Id): Promise<void> {
  try {
    initializeAmplitudeClient(idUser);
    await clearNotifications();
    await registerPushNotifications(idUser);
    // The member may have signed out while the permission dialog was open.
    if (viewerId() !== idUser) return;
    disconnect();
    listeners = bindChannel(idUser);
  } catch (error) {
    ErrorReporter.notify(error);
  }
}
