import type { RequestFailure } from '@/core/platform/errorReporter';
import { subscribe } from '@/core/util/subscribe';

/** `isExpected` where the service has to refuse now and then. */
type Listener = (refusal: RequestFailure, isExpected: boolean) => void;

const listeners = new Set<Listener>();

/** Hears of every request that the service refuses, whoever sent it. Gives the function that takes the listener away. */
export const onRefusal = (listener: Listener): (() => void) => subscribe(listeners, listener);

/** Told by the endpoints, which all answers pass. */
export function emitRefusal(refusal: RequestFailure, isExpected = false): void {
  listeners.forEach((listener) => listener(refusal, isExpected));
}
