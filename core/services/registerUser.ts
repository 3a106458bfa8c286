import { readLiveNotification } from '@/core/api/records/notificationEntry';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { clearNotifications, onPushReceived, stopPushes } from '@/core/platform/push';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { initializeAmplitudeClient } from './analytics';
import { checkUnreadMessages, countNewMessage } from './chat/unreadMessages';
import { listenForLinks } from './linking/deepLinkService';
import { registerPushNotifications } from './linking/push';
import { forgetWaitingTarget } from './linking/tappedTarget';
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
  // Discard a notification or link that the previous member tapped and that hasn't been opened yet. Without this, it would
  // open for the next member. What a guest tapped is kept until the sign-in, because this line isn't reached for guests.
  forgetWaitingTarget();
});

function bindChannel(idUser: Id): (() => void)[] {
  let wasConnected = false;
  return [
    pusherClientForChannel(idUser, 'new_message', countNewMessage),
    pusherClientForChannel(idUser, 'refresh_profile', refreshMember),
    // This event is lost while the app is in the background, for example while the member pays in the app of their bank.
    onAppReturn(refreshMember),
    // It may take ten seconds until the app is connected again. Events are also lost during this time.
    pusherClientForChannel(idUser, 'pusher:subscription_succeeded', () => {
      if (wasConnected) refreshMember();
      wasConnected = true;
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
 * Connects the signed-in member to push notifications, links and live events. Calling it again replaces the old connections.
 * It never rejects.
 */
export async function registerUser(idUser: Id): Promise<void> {
  disconnect();
  const own: MemberConnections = { idUser, unbind: [] };
  connections = own;
  try {
    initializeAmplitudeClient(idUser);
    await clearNotifications();
    listenForLinks();
    await registerPushNotifications(idUser);
    // Only subscribe to live events if the member is still signed in. They may have signed out while the permission dialog
    // was open.
    if (connections === own) own.unbind = bindChannel(idUser);
  } catch (error) {
    ErrorReporter.notify(error);
  }
}
