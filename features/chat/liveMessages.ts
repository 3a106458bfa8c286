import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';
import { pusherClientForChannel } from '@/core/services/realtime';
import type { Id } from '@/core/util/read';

/** Live events are lost while the app isn't in front, and before the connection is there again. */
const EVENTS = ['new_message', 'pusher:subscription_succeeded'];

/** Calls back when a message for the member has come, or may have. Gives the function that ends it. */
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
