import { addEventListener } from '@react-native-community/netinfo';
import { AppState } from 'react-native';

import { subscribe } from '@/core/util/subscribe';

/** During this time after a phone wakes up, it may wrongly report that it's offline. */
const WAKE_UP_GRACE_MS = 5000;

const reconnectListeners = new Set<() => void>();

/**
 * Calls the listener when the phone is online again after a lost connection that `onNetwork` didn't report. `onNetwork`
 * ignores short losses just after the phone has woken up. Returns a function that removes the listener.
 */
export const onReconnect = (listener: () => void): (() => void) => subscribe(reconnectListeners, listener);

/** Reports whether the device is connected, at the start and after each change. The listener can't be removed. */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  let isOffline = false;
  /** The time at which the app became active. `Infinity` in the background, so that no lost connection is reported there. */
  let awakeSince = 0;
  let lossTimer: ReturnType<typeof setTimeout> | undefined;
  const emitLoss = () => {
    clearTimeout(lossTimer);
    lossTimer = undefined;
    const rest = awakeSince + WAKE_UP_GRACE_MS - Date.now();
    if (!isOffline || rest === Infinity) return;
    if (rest > 0) lossTimer = setTimeout(emitLoss, rest);
    else listener(false);
  };
  addEventListener(({ isConnected }) => {
    // `isConnected` is null in the first event, which is sent before the device has checked its connection.
    if (isConnected === null) return;
    isOffline = !isConnected;
    const isLossPending = lossTimer !== undefined;
    emitLoss();
    if (isOffline) return;
    if (isLossPending) reconnectListeners.forEach((notify) => notify());
    listener(true);
  });
  AppState.addEventListener('change', (state) => {
    awakeSince = state === 'active' ? Date.now() : Infinity;
    emitLoss();
  });
}
