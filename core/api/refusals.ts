import type { RequestFailure } from '@/core/platform/errorReporter';
import { subscribe } from '@/core/util/subscribe';

/** `isExpected` is true if the endpoint also refuses requests in normal use, for example because of a wrong password. */
type Listener = (refusal: RequestFailure, isExpected: boolean) => void;

const listeners = new Set<Listener>();

/**
 * Calls the listener each time the service refuses a request. The only exception: the service also refuses a request if a
 * list is empty or a listing was deleted, but the listener isn't called then. Returns a function that removes the listener.
 */
export const onRefusal = (listener: Listener): (() => void) => subscribe(listeners, listener);

/** Passes a refused request to the listeners of `onRefusal`. */
export function emitRefusal(refusal: RequestFailure, isExpected = false): void {
  listeners.forEach((listener) => listener(refusal, isExpected));
}
