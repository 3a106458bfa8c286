import { readLiveNotification } from '@/core/api/records/notificationEntry';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { clearNotifications } from '@/core/platform/push';
import { messageDispatcher } from '@/core/store/message';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

import { initializeAmplitudeClient } from './analytics';
import { onMemberSwitch } from './switchMember';
import { countNewMessage } from './chat/unreadMessages';
import { takeColdStartNotification } from './coldStartNotification';
import { listenForLinks } from './deepLinkService';
import { registerPushNotifications } from './push';
import { pusherClientForChannel, pusherNotificationListener, RealtimeClient } from './realtime';
import { refreshMember } from './refreshMember';

interface Registration {
  idUser: Id;
  unbind: (() => void)[];
}

/** What connects the member of this moment; a later sign-in or sign-out takes its place. */
let registration: Registration | null = null;

function disconnect(): void {
  registration?.unbind.forEach((unbind) => unbind());
  registration = null;
}

onMemberSwitch(() => {
  if (!registration) return;
  initializeAmplitudeClient();
  RealtimeClient.leave(registration.idUser);
  disconnect();
  // Tapped by the former member. What a guest has tapped waits for the sign-in.
  takeColdStartNotification();
});

function bindChannel(idUser: Id, isCurrent: () => boolean): (() => void)[] {
  return [
    pusherClientForChannel(idUser, 'new_message', () => {
      countNewMessage(isCurrent, (count) => appStore.dispatch(messageDispatcher.setUnreadMessage(count))).catch(
        (error: unknown) => ErrorReporter.notify(error),
      );
    }),
    pusherClientForChannel(idUser, 'refresh_profile', refreshMember),
    pusherNotificationListener(idUser, (data) => {
      appStore.dispatch(notificationDispatcher.setNewNotification(readLiveNotification(data)));
    }),
  ];
}

/** Connects the signed-in member to push, links and live events. Calling it again counts nothing twice. Never fails. */
export async function registerUser(idUser: Id): Promise<void> {
  disconnect();
  const own: Registration = { idUser, unbind: [] };
  registration = own;
  const isCurrent = () => registration === own;
  try {
    initializeAmplitudeClient(idUser);
    await clearNotifications();
    listenForLinks();
    await registerPushNotifications(idUser);
    // The question for the permission may have stayed open for longer than the member.
    if (isCurrent()) own.unbind = bindChannel(idUser, isCurrent);
  } catch (error) {
    ErrorReporter.notify(error);
  }
}
