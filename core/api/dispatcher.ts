// Screens send their requests with `sendRequest` and `sendForm`, which stand on this and always answer.

import { ErrorReporter } from '@/core/platform/errorReporter';
import { subscribe } from '@/core/util/subscribe';

import { HttpError } from './clientHttp';
import type { ApiResponse, Endpoint } from './endpoint';
import { isAccepted } from './envelope';
import type { ApiEnvelope } from './envelope';
import { endWaitOnRefusal } from './waitForRequests';

/** The calling screen's state: its loading flag is cleared here when a request fails. */
type SetScreenState = (change: { isLoading: false }) => void;

const listeners = new Set<() => void>();

/** Hears of every request without an answer that no screen speaks of. Gives the function that takes the listener away. */
export const onNoResponse = (listener: () => void): (() => void) => subscribe(listeners, listener);

/**
 * Sends one request. With `raw` it gives the whole answer, whatever the service said, and rejects when none came.
 *
 * Without `raw`, which no screen uses, it gives the `result` alone. When the service refused, the promise then stays
 * pending for good; when no answer came and there is no `setState`, every screen shows that the service is busy.
 */
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P | undefined,
  setState: SetScreenState | undefined,
  raw: true,
): Promise<ApiEnvelope<R>>;
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters?: P,
  setState?: SetScreenState,
  raw?: false,
): Promise<R>;
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters?: P,
  setState?: SetScreenState,
  raw?: boolean,
): Promise<R | ApiEnvelope<R>>;
export async function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters = {} as P,
  setState?: SetScreenState,
  raw = false,
): Promise<R | ApiEnvelope<R>> {
  let response: ApiResponse<R>;
  try {
    response = await endpoint(parameters);
  } catch (failure) {
    // The error itself names only path and status: the service's code and message go with its report as the last step.
    if (failure instanceof HttpError && failure.response) ErrorReporter.leaveBreadcrumb(failure.info);
    if (!(failure instanceof HttpError && failure.isCancelled)) ErrorReporter.notify(failure);
    if (setState) setState({ isLoading: false });
    else if (!raw) listeners.forEach((listener) => listener());
    throw failure;
  }
  const answer = response.data;
  if (raw) return answer;
  if (isAccepted(answer)) return answer.result;

  setState?.({ isLoading: false });
  endWaitOnRefusal();
  return new Promise(() => undefined);
}
