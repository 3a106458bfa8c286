import type { RequestFacts } from '@/core/platform/errorReporter';
import { subscribe } from '@/core/util/subscribe';

type Listener = (refusal: RequestFacts) => void;

const listeners = new Set<Listener>();

/** Hears of each refusal that nobody had to expect, whoever sent the request. Gives the function that takes the listener away. */
export const onRefusal = (listener: Listener): (() => void) => subscribe(listeners, listener);

/** Told by the endpoints, which all answers pass. */
export function tellRefusal(refusal: RequestFacts): void {
  listeners.forEach((listener) => listener(refusal));
}
