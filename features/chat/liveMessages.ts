import { onPushReceived } from '@/core/platform/push';
import { onAppReturn } from '@/core/services/onAppReturn';
import { pusherClientForChannel } from '@/core/services/realtime';
import type { Id } from '@/core/util/read';

/**
 * The events after which the app checks for new messages. `new_message` events are lost while the app is in the background or
 * offline. So the app also checks each time it has connected to the member's channel.
 */
const EVENTS = ['new_message', 'pusher:subscription_succeeded'];

/**
 * Calls the handler when the member has received a message or may have missed one. Returns a function that removes the
 * listeners.
 */
export function onNewMessages(idUser: Id, handler: () => unknown): () => void {
  const subscriptions = [
    ...EVENTS.map((event) => pusherClientForChannel(idUser, event, () => void handler())),
    onAppReturn(handler),
    // In a group, the live event reaches only one of the other members. The others get a push notification.
    onPushReceived(() => void handler()),
  ];
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}
