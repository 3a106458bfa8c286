import { dispatcher } from './dispatcher';
import type { CallOptions, Endpoint } from './endpoint';
import { NO_RESPONSE, NoResponseError } from './envelope';
import type { ApiResult } from './envelope';

/**
 * How screens send a request; for what a form holds there is `sendForm`. It goes on when the screen is left, and shows no
 * loading. It never rejects: ask `outcomeOf` how it went. With a `cancelToken` it can be taken back.
 */
export const sendRequest = <P, R>(endpoint: Endpoint<P, R>, parameters: P, options?: CallOptions): Promise<ApiResult<R>> =>
  dispatcher((sent: P) => endpoint(sent, options), parameters, undefined, true).catch((failure: unknown) =>
    failure instanceof NoResponseError ? { ...NO_RESPONSE, message: failure.message } : NO_RESPONSE,
  );
