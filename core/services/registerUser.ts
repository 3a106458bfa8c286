import { readLiveNotification } from '@/core/api/records/notificationEntry';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { clearNotifications, onPushReceived, stopPushes } from '@/core/platform/push';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { initializeAmplitudeClient } from './analytics';
import { countNewMessage, hasMissedMessages, resetUnreadCountIfRead } from './chat/unreadMessages';
import { registerPushNotifications } from './linking/push';
import { onAppReturn } from './onAppReturn';
import { pusherClientForChannel, pusherNotificationListener, RealtimeClient } from './realtime';
import { refreshMember } from './refreshMember';
import { onMemberSwitch } from './switchMember';

interface MemberConnections {
  idUser: Id;
  unbind: (() => void)[];
}

/** The signed-in member, and the functions that remove this member's listeners for live events. `null` for guests. */
let connections: MemberConnections | null = null;

function disconnect(): void {
  connections?.unbind.forEach((unbind) => unbind());
  connections = null;
}

onMemberSwitch(() => {
  // Without this, the phone would still show the previous member's notifications, for example texts of chat messages.
  if (viewerId()) stopPushes();
  if (!connections) return;
  initializeAmplitudeClient();
  RealtimeClient.leave(connections.idUser);
  disconnect();
});

function bindChannel(idUser: Id, isCurrent: () => boolean): (() => void)[] {
  let wasConnected = false;
  const countMessage = () => {
    countNewMessage(isCurrent).catch(ErrorReporter.notify);
  };
  const countMissedMessage = () => {
    // Ignore an error, because the app checks for missed messages again when it has reconnected.
    hasMissedMessages().then(
      (hasMissed) => hasMissed && countMessage(),
      () => undefined,
    );
  };
  return [
    pusherClientForChannel(idUser, 'new_message', countMessage),
    pusherClientForChannel(idUser, 'refresh_profile', refreshMember),
    // This event is lost while the app is in the background, for example while the member pays in the app of their bank.
    onAppReturn(refreshMember),
    onAppReturn(countMissedMessage),
    // It may take ten seconds until the app is connected again. Events are also lost during this time.
    pusherClientForChannel(idUser, 'pusher:subscription_succeeded', () => {
      if (wasConnected) refreshMember();
      else resetUnreadCountIfRead().catch(() => undefined);
      wasConnected = true;
      countMissedMessage();
    }),
    // In a group, the live event reaches only one of the other members. The others get a push notification.
    onPushReceived(countMissedMessage),
    pusherNotificationListener(idUser, (data) => {
      appStore.dispatch(notificationDispatcher.setNewNotification(readLiveNotification(data)));
    }),
  ];
}

/**
 * Connects the signed-in member to push notifications and live events. Calling it again replaces the old connections.
 * It never rejects.
 */
export async function registerUser(idUser: Id): Promise<void> {
  disconnect();
  const own: MemberConnections = { idUser, unbind: [] };
  connections = own;
  const isCurrent = () => connections === own;
  try {
    initializeAmplitudeClient(idUser);
    await clearNotifications();
    await registerPushNotifications(idUser);
    // Only subscribe to live events if the member is still signed in. They may have signed out while the permission dialog
    // was open.
    if (isCurrent()) own.unbind = bindChannel(idUser, isCurrent);
  } catch (error) {
    ErrorReporter.notify(error);
  }
}
