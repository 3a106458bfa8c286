import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';
import { NETWORK_ONLINE } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

const LONG_BACKGROUND_MS = 30 * 60_000;

/**
 * Calls the listener when the app returns to the foreground after more than half an hour. The app has missed live events in
 * that time, so its data is outdated. Returns a function that removes the listener.
 *
 * If the phone is still reconnecting at that moment, requests may fail. So the listener is called a second time when the
 * phone is online. While the app shows a connection problem, the listener isn't called, because all screens reload anyway
 * when the problem is over.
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
