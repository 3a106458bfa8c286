import { AppState } from 'react-native';

import { NETWORK_ONLINE } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

const LONG = 30 * 60_000;

/**
 * Calls back when the app is in front again after more than half an hour, in which live events were lost. Without a
 * connection it doesn't: what is shown is loaded anyway once that is back. Gives the function that ends it.
 */
export function afterLongAbsence(listener: () => void): () => void {
  let leftAt = Infinity;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') {
      leftAt = Math.min(leftAt, Date.now());
      return;
    }
    const isLong = Date.now() - leftAt > LONG;
    leftAt = Infinity;
    if (isLong && appStore.getState().setting.network === NETWORK_ONLINE) listener();
  });
  return () => subscription.remove();
}
