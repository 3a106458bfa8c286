import { useEffect } from 'react';

import { subscribe } from './subscribe';

const listeners = new Set<() => void>();

/**
 * Calls the listener when a failed load should be tried again, because the phone is online again or the member has pulled
 * to refresh. Returns a function that removes the listener.
 */
export const onRetrySignal = (listener: () => void): (() => void) => subscribe(listeners, listener);

export const sendRetrySignal = (): void => [...listeners].forEach((listener) => listener());

/**
 * Calls `onRetry` when a failed load should be tried again. Render this component only after a load has failed, so that
 * successful loads need no listener.
 */
export function RetryListener({ onRetry }: { onRetry: () => void }) {
  useEffect(() => onRetrySignal(onRetry), [onRetry]);
  return null;
}
