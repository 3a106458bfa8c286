// Screens don't call `dispatcher` directly. They use `sendRequest` and `sendForm`, which are built on it and never reject.

import { ErrorReporter } from '@/core/platform/errorReporter';
import { subscribe } from '@/core/util/subscribe';

import { HttpError } from './clientHttp';
import type { ApiResponse, Endpoint } from './endpoint';
import { isAccepted } from './envelope';
import type { ApiEnvelope } from './envelope';
import { endWaitOnRefusal } from './waitForRequests';

/**
 * `setState` of the calling screen. The dispatcher uses it to set `isLoading` to false when a request is refused or gets no
 * response.
 */
type SetScreenState = (change: { isLoading: false }) => void;

const listeners = new Set<() => void>();

/**
 * Calls the listener when a request gets no response, but only if the request was sent without `raw` and without `setState`.
 * The app's listener then shows an error message on all screens. Returns a function that removes the listener.
 */
export const onNoResponse = (listener: () => void): (() => void) => subscribe(listeners, listener);

/**
 * Sends one request. With `raw`, resolves with the whole response, even if the service has refused the request. Rejects if
 * there is no response.
 *
 * The app always uses `raw`. Without `raw`, the promise resolves with only the `result`, and never settles if the service
 * refuses the request. If there is no response, the promise rejects, and all screens show an error message. To prevent this
 * message, pass `setState`.
 */
export function dispatcher<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P | undefined,
  setState: SetScreenState | undefined,
  raw: true,
): Promise<ApiEnvelope<R>>;
export function dispatcher<P, R>(endpoint: Endpoint<P, R>, parameters?: P, setState?: SetScreenState, raw?: false): Promise<R>;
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
    // Add the service's `code` and `message` to the error report as a breadcrumb, because the error itself contains only the
    // path and the HTTP status in its message.
    if (failure instanceof HttpError && failure.response) ErrorReporter.leaveBreadcrumb(failure.info);
    if (!(failure instanceof HttpError && failure.isCancelled)) ErrorReporter.notify(failure);
    if (setState) setState({ isLoading: false });
    else if (!raw) listeners.forEach((listener) => listener());
    throw failure;
  }
  const envelope = response.data;
  if (raw) return envelope;
  if (isAccepted(envelope)) return envelope.result;

  setState?.({ isLoading: false });
  endWaitOnRefusal();
  return new Promise(() => undefined);
}
