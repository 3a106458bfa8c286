import { AppState } from 'react-native';

import { pusherClientForChannel } from '@/core/services/realtime';
import type { Id } from '@/core/util/read';

/**
 * Calls back when a message for the member has come, or may have: the live events of the time that the app wasn't in
 * front are lost. Gives the function that ends it.
 */
export function onNewMessages(idUser: Id, handler: () => unknown): () => void {
  const unbind = pusherClientForChannel(idUser, 'new_message', () => void handler());
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') void handler();
  });
  return () => {
    unbind();
    subscription.remove();
  };
}
