import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';
import { NETWORK_ONLINE } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

const LONG_BACKGROUND_MS = 30 * 60_000;

/**
 * Calls the listener when the app returns to the foreground after more than half an hour, because the app has missed live
 * events. If the phone has no connection at that moment, the listener is called again when the connection is back. If the
 * app already shows that the phone is offline, the listener isn't called, because all screens then reload anyway when the
 * connection is back. Returns a function that removes the listener.
 */
export function onLongBackground(listener: () => void): () => void {
  let leftAt = Infinity;
  let wasLong = false;
  const check = () => {
    if (wasLong && appStore.getState().setting.network === NETWORK_ONLINE) listener();
  };
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') {
      leftAt = Math.min(leftAt, Date.now());
      return;
    }
    wasLong = Date.now() - leftAt > LONG_BACKGROUND_MS;
    leftAt = Infinity;
    check();
  });
  const unsubscribeReconnect = onReconnect(check);
  return () => {
    subscription.remove();
    unsubscribeReconnect();
  };
}
