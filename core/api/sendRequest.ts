import { ErrorReporter } from '@/core/platform/errorReporter';

import { HttpError } from './clientHttp';
import type { CallOptions, Endpoint } from './endpoint';
import { NO_RESPONSE, replaceRefusal } from './envelope';
import type { ApiResult } from './envelope';

/**
 * Sends a request. To send a form, use `sendForm`. The promise never rejects, so check the result with `outcomeOf`. The request
 * doesn't change the screen's `isLoading`, and it continues if the screen is closed. To be able to cancel the request, pass a
 * `cancelToken`.
 */
export async function sendRequest<P, R>(endpoint: Endpoint<P, R>, parameters: P, options?: CallOptions): Promise<ApiResult<R>> {
  try {
    const { data } = await endpoint(parameters, options);
    return data;
  } catch (failure) {
    // Add the service's `code` and `message` to the error report as a breadcrumb, because the error itself contains only the
    // path and the HTTP status in its message.
    if (failure instanceof HttpError && failure.response) ErrorReporter.leaveBreadcrumb(failure.info);
    if (!(failure instanceof HttpError && failure.isCancelled)) ErrorReporter.notify(failure);
    return NO_RESPONSE;
  }
}

/**
 * Like `sendRequest`, but for searches. If the service finds nothing, it may refuse the request. So this function converts a
 * refusal to an accepted response whose `result` is `undefined`.
 */
export async function sendSearch<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P,
  options?: CallOptions,
): Promise<ApiResult<R | undefined>> {
  return replaceRefusal<R | undefined>(await sendRequest(endpoint, parameters, options), undefined);
}
