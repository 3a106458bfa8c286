import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';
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
  const unbind = EVENTS.map((event) => pusherClientForChannel(idUser, event, () => void handler()));
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') void handler();
  });
  const unsubscribeReconnect = onReconnect(() => void handler());
  return () => {
    unbind.forEach((unsubscribe) => unsubscribe());
    subscription.remove();
    unsubscribeReconnect();
  };
}
