import { useEffect } from 'react';

import { subscribe } from './subscribe';

/**
 * `wasPulled` is the reason for the retry. It is true if the member has pulled to refresh, and false if the phone is
 * online again.
 */
type Listener = (wasPulled: boolean) => void;

const listeners = new Set<Listener>();

/**
 * Calls the listener when a failed load should be tried again, because the phone is online again or the member has pulled
 * to refresh. Returns a function that removes the listener.
 */
export const onRetrySignal = (listener: Listener): (() => void) => subscribe(listeners, listener);

export const sendRetrySignal = (wasPulled: boolean): void => [...listeners].forEach((listener) => listener(wasPulled));

/**
 * Calls `onRetry` when a failed load should be tried again. Render this component only after a load has failed, so that
 * successful loads need no listener.
 */
export function RetryListener({ onRetry }: { onRetry: Listener }) {
  useEffect(() => onRetrySignal(onRetry), [onRetry]);
  return null;
}
