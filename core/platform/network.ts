import { addEventListener } from '@react-native-community/netinfo';
import { AppState } from 'react-native';

import { subscribe } from '@/core/util/subscribe';

/** So long a phone that has woken up may call itself offline, though it isn't. */
const WAKE_UP_GRACE_MS = 5000;

const returns = new Set<() => void>();

/** Calls back when a phone that has just woken up finds its connection, of whose loss nobody was told. */
export const onReconnect = (listener: () => void): (() => void) => subscribe(returns, listener);

/** Tells at once, and at every change, whether the device is connected, for as long as the app runs. */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  let isLost = false;
  let awakeSince = 0;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const emitLoss = () => {
    clearTimeout(waiting);
    waiting = undefined;
    const rest = awakeSince + WAKE_UP_GRACE_MS - Date.now();
    if (!isLost || rest === Infinity) return;
    if (rest > 0) waiting = setTimeout(emitLoss, rest);
    else listener(false);
  };
  addEventListener(({ isConnected }) => {
    // The first report comes before the device has looked, and says neither yes nor no.
    if (isConnected === null) return;
    isLost = !isConnected;
    const isUntold = waiting !== undefined;
    emitLoss();
    if (isLost) return;
    if (isUntold) returns.forEach((notify) => notify());
    listener(true);
  });
  AppState.addEventListener('change', (state) => {
    awakeSince = state === 'active' ? Date.now() : Infinity;
    emitLoss();
  });
}
