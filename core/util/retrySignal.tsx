import { useEffect } from 'react';

import { subscribe } from './subscribe';

type Listener = (wasPulled: boolean) => void;

const waiting = new Set<Listener>();

/**
 * Calls the listener when it's worth trying a failed load again, because the service can be reached again or the member has
 * pulled to refresh. Returns a function that removes the listener.
 */
export const onRetrySignal = (listener: Listener): (() => void) => subscribe(waiting, listener);

export const sendRetrySignal = (wasPulled: boolean): void => [...waiting].forEach((listener) => listener(wasPulled));

/**
 * Calls `onRetry` when it's worth trying a failed load again. Render it only after a load has failed, so that successful
 * loads need no listener.
 */
export function RetryListener({ onRetry }: { onRetry: Listener }) {
  useEffect(() => onRetrySignal(onRetry), [onRetry]);
  return null;
}
