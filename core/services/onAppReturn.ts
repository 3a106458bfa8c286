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
  // iOS reports "inactive" each time the app changes between "active" and "background", and also while a system dialog covers
  // the app. So this state counts neither as a return nor as an absence.
  let leftAt = AppState.currentState === 'background' ? Date.now() : undefined;
  let wasAbsent = false;
  const notify = () => void (wasAbsent && listener());
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') leftAt ??= Date.now();
    if (state !== 'active' || leftAt === undefined) return;
    wasAbsent = Date.now() - leftAt >= minAbsenceMs;
    leftAt = undefined;
    notify();
  });
  const unsubscribeReconnect = onReconnect(notify);
  return () => {
    subscription.remove();
    unsubscribeReconnect();
  };
}
