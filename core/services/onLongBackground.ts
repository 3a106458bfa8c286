import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';
import { NETWORK_ONLINE } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

const LONG_BACKGROUND_MS = 30 * 60_000;

/**
 * Calls back when the app is in front again after more than half an hour, in which live events were lost, and once more if
 * the phone finds its connection only then. While screens know that there is none it doesn't: what is shown is loaded anyway
 * once that is back. Gives the function that ends it.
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
