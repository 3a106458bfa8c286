import { readFields } from '@/core/util/read';

/** The body of every answer of the web API. */
export interface ApiEnvelope<R = unknown> {
  code: number | string;
  message?: string;
  result: R;
  /** Some answers say how it went here, beside `code`. */
  status?: string;
  /** Pick lists have the member's last searches beside the result. */
  recentlySearch?: unknown;
}

const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** Screens show `message`, so it is a text or missing; some refusals bring a record of their fields there. */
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

/** What a screen gets in place of an answer when none came. */
export interface NoResponse {
  readonly result: readonly never[];
  readonly code?: undefined;
  /** For the member, where there is more to say than that. */
  readonly message?: string;
  readonly status?: undefined;
}

export const NO_RESPONSE: NoResponse = { result: [] };

/** No answer, with words of its own for the member. */
export class NoResponseError extends Error {}

export type ApiResult<R = unknown> = ApiEnvelope<R> | NoResponse;
export type Outcome = 'accepted' | 'refused' | 'none';

export function isAccepted<R>(response: ApiResult<R>): response is ApiEnvelope<R> {
  const code = typeof response.code === 'string' && response.code.trim() === '' ? NaN : Number(response.code);
  return code >= 200 && code < 400;
}

/** Whether the service accepted; nothing when no answer came. */
export const wasAccepted = (response: ApiResult): boolean | undefined =>
  outcomeOf(response) === 'none' ? undefined : isAccepted(response);

/** The answer with another result, where there is one: a refusal stays as it is. */
export const mapResult = <R, S>(response: ApiResult<R>, change: (result: R) => S): ApiResult<S> =>
  isAccepted(response) ? { ...response, result: change(response.result) } : response;

/** How a request ended. Only "accepted" may close a form, show a success text or move on. */
export function outcomeOf(response: ApiResult): Outcome {
  if (response.code === undefined) return 'none';
  return isAccepted(response) ? 'accepted' : 'refused';
}
