import { useEffect } from 'react';

import { subscribe } from './subscribe';

type Listener = (wasPulled: boolean) => void;

const waiting = new Set<Listener>();

/**
 * For what couldn't be loaded: hears when another try may help, because the service is within reach again or the member has
 * pulled down. Gives the function that takes the listener away.
 */
export const onRetrySignal = (listener: Listener): (() => void) => subscribe(waiting, listener);

export const sendRetrySignal = (wasPulled: boolean): void => [...waiting].forEach((listener) => listener(wasPulled));

/** Stands where something couldn't be loaded. Only there: what is fine costs nothing. */
export function RetryListener({ onRetry }: { onRetry: Listener }) {
  useEffect(() => onRetrySignal(onRetry), [onRetry]);
  return null;
}
