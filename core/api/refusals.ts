import type { RequestFailure } from '@/core/platform/errorReporter';
import { subscribe } from '@/core/util/subscribe';

/** `isExpected` is true for endpoints with `EXPECTS_REFUSAL`. */
type Listener = (refusal: RequestFailure, isExpected: boolean) => void;

const listeners = new Set<Listener>();

/**
 * Calls the listener for each request that the service refuses, unless the reason is that there are no listings. Returns a
 * function that removes the listener.
 */
export const onRefusal = (listener: Listener): (() => void) => subscribe(listeners, listener);

/** Passes a refused request to the listeners of `onRefusal`. */
export function emitRefusal(refusal: RequestFailure, isExpected = false): void {
  listeners.forEach((listener) => listener(refusal, isExpected));
}
