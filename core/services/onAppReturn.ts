import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';

/**
 * After this time in the background, feeds are outdated. After a shorter time, they don't change, because the member may want to
 * continue reading.
 */
export const FEED_LIFETIME_MS = 30 * 60_000;

/**
 * Calls the listener when the app returns after at least `minAbsenceMs` in the background, because it may have missed changes. If
 * the phone has to reconnect first, calls the listener again after that. Returns a function that removes the listener.
 */
export function onAppReturn(listener: () => unknown, minAbsenceMs = 0): () => void {
  let leftAt = AppState.currentState === 'background' ? Date.now() : undefined;
  /** True if the last absence was long enough. */
  let wasAbsent = minAbsenceMs === 0;
  const notify = () => void (wasAbsent && listener());
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') leftAt ??= Date.now();
    if (state !== 'active') return;
    // iOS also reports "active" after a system dialog has covered the app. This isn't a return, and its absence lasts 0 ms.
    const isReturn = leftAt !== undefined;
    wasAbsent = Date.now() - (leftAt ?? Date.now()) >= minAbsenceMs;
    leftAt = undefined;
    if (isReturn) notify();
  });
  const unsubscribeReconnect = onReconnect(notify);
  return () => {
    subscription.remove();
    unsubscribeReconnect();
  };
}
