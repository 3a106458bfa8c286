import { readFields } from '@/core/util/read';

/** The body of every response of the web API. */
export interface ApiEnvelope<R = unknown> {
  code: number | string;
  message?: string;
  result: R;
  /** Some responses also report success or failure here, in addition to `code`. */
  status?: string;
  /** The member's recent searches. Only the endpoints in `pickLists.ts` return them. */
  recentlySearch?: unknown;
}

const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/**
 * Reads the body of a response. If the service refuses a request, `message` may be an object instead of a text. Such an
 * object is ignored, because screens show `message` to the member.
 */
export function readEnvelope(body: unknown): ApiEnvelope {
  const { code, message, status, result, recentlySearch } = readFields(body);
  return {
    code: typeof code === 'number' || typeof code === 'string' ? code : '',
    message: textOf(message),
    status: textOf(status),
    result,
    recentlySearch,
  };
}

/** The result of `sendRequest` if there was no response. */
interface NoResponse {
  readonly result: readonly never[];
  readonly code?: undefined;
  readonly message?: undefined;
  readonly status?: undefined;
}

export const NO_RESPONSE: NoResponse = { result: [] };

export type ApiResult<R = unknown> = ApiEnvelope<R> | NoResponse;
export type Outcome = 'accepted' | 'refused' | 'none';

export function isAccepted<R>(response: ApiResult<R>): response is ApiEnvelope<R> {
  const code = typeof response.code === 'string' && response.code.trim() === '' ? NaN : Number(response.code);
  return code >= 200 && code < 400;
}

/** Changes the `result` of an accepted response. Refusals and missing responses are returned unchanged. */
export const mapResult = <R, S>(response: ApiResult<R>, change: (result: R) => S): ApiResult<S> =>
  isAccepted(response) ? { ...response, result: change(response.result) } : response;

/**
 * Replaces a refusal with a successful response that contains `result`. Any other response is returned unchanged, also
 * `NO_RESPONSE`.
 */
export const replaceRefusal = <R>(response: ApiResult<R>, result: R): ApiResult<R> =>
  outcomeOf(response) === 'refused' ? { code: 200, result } : response;

/**
 * Returns how a request ended. Unless the outcome is "accepted", a screen must not close its form, show a success message
 * or open the next screen.
 */
export function outcomeOf(response: ApiResult): Outcome {
  if (response.code === undefined) return 'none';
  return isAccepted(response) ? 'accepted' : 'refused';
}
