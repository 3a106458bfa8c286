import { clientHttp, failureInfo } from './clientHttp';
import type { HttpResponse, RequestOptions } from './clientHttp';
import { isAccepted, outcomeOf, readEnvelope } from './envelope';
import type { ApiEnvelope } from './envelope';
import { emitRefusal } from './refusals';

/**
 * The response of an endpoint, with its body in `data`. The HTTP status isn't part of this type, because the promise rejects if
 * the response is an HTTP error.
 */
export interface ApiResponse<R> {
  readonly data: ApiEnvelope<R>;
}

/** Converts the `result` of an accepted response to the record type that the app uses. */
type Reader<R> = (result: unknown) => R;

export type CallOptions = Pick<RequestOptions, 'cancelToken' | 'onUploadProgress'>;

/** Sends a request to the web API. Rejects if there is no response, or if the response is an HTTP error. */
export type Endpoint<P, R> = (parameters: P, options?: CallOptions) => Promise<ApiResponse<R>>;

/**
 * Lets the compiler check an object that lists the fields sent to an endpoint. With `satisfies FieldsFor<typeof
 * postEditProfile>`, every field that the endpoint doesn't have is a compile error.
 */
export type FieldsFor<E extends Endpoint<never, unknown>> = { readonly [Name in keyof Parameters<E>[0]]?: unknown };

type Query = Readonly<Record<string, string | number | boolean>>;

/** The HTTP method and the path of an endpoint. Tests use them to check that the local service has a matching handler. */
interface EndpointRoute {
  readonly method: 'GET' | 'POST';
  /** Without "/" at the start and end. Example: "v1/users". */
  readonly path: string;
}

/** An endpoint of the web API itself, and not a function that wraps one. */
export interface RoutedEndpoint<P, R> extends Endpoint<P, R> {
  readonly route: EndpointRoute;
}

export interface EndpointOptions {
  /** Query parameters that are always sent. They override the caller's parameters. */
  query?: Query;
  /** Default query parameters. The caller's parameters override them. */
  defaults?: Query;
  /** Ignores all parameters that the caller passes. */
  withoutParameters?: boolean;
  /** Accepts a response that was only refused because the list is empty. See `LIST`. */
  acceptsEmptyList?: boolean;
  /** Allows more time for the response. See `LONG_TIMEOUT`. */
  hasLongTimeout?: boolean;
  /** Doesn't report refusals as errors. See `EXPECTS_REFUSAL`. */
  expectsRefusal?: boolean;
  /**
   * Returns true if the response proves that the service has accepted the request, for example because it contains a payment
   * page. The `code` of such a response is ignored, because it may be missing or wrong.
   */
  provesSuccess?: (envelope: ApiEnvelope) => boolean;
}

/**
 * For endpoints that return a list. If the list is empty, the service may refuse the request. With this option, the response is
 * then accepted, and its result is an empty list.
 */
export const LIST: EndpointOptions = { acceptsEmptyList: true };

/**
 * A longer timeout, for endpoints that create, buy or book something. If the app stopped waiting after the usual timeout,
 * the service would often still complete the request. A retry would then create or buy the same thing twice.
 */
export const LONG_TIMEOUT: EndpointOptions = { hasLongTimeout: true };

/**
 * For endpoints that refuse some requests in normal use, for example because a password is wrong or a seat is already taken.
 * These refusals aren't reported as errors.
 */
export const EXPECTS_REFUSAL: EndpointOptions = { expectsRefusal: true };

/** The service refuses a request with this `message` if there are no listings, or if the requested one no longer exists. */
export const NO_LISTING = 'Ads is empty';
/**
 * Matches the message of a refusal because of an empty list. Only `NO_LISTING` is known, so this also matches likely texts, for
 * example "Data not found". It must not match "User not found", which means that the member was deleted, and errors such as
 * "id_user must not be empty".
 */
const EMPTY_LIST = /^(?!.*(?:\buser not|\bid_\w+|key|token|\bbe)\b).*\b(?:empty|no data|not found)\b/i;

/** Changes the `code` to 200 if a request was only refused because a list is empty, or if `provesSuccess` returns true. */
function correctCode(envelope: ApiEnvelope, { acceptsEmptyList, provesSuccess }: EndpointOptions): ApiEnvelope {
  const isRefused = outcomeOf(envelope) === 'refused';
  if (acceptsEmptyList && isRefused && EMPTY_LIST.test(envelope.message ?? '')) return { ...envelope, code: 200, result: [] };
  return provesSuccess?.(envelope) ? { ...envelope, code: 200 } : envelope;
}

/**
 * Converts the `result` of an accepted response with `read`. A refusal contains no record, so its `result` isn't converted.
 */
function parseResponse<R>(
  path: string,
  response: HttpResponse,
  read: Reader<R> | undefined,
  options: EndpointOptions,
): ApiResponse<R> {
  const envelope = correctCode(readEnvelope(response.data), options);
  // Don't report an error if there are no listings, or if the requested listing no longer exists.
  if (outcomeOf(envelope) === 'refused' && envelope.message !== NO_LISTING) {
    emitRefusal(failureInfo(path, response), options.expectsRefusal);
  }
  const result = read && isAccepted(envelope) ? read(envelope.result) : envelope.result;
  // Without `read`, `R` is `unknown`. And the `result` of a refusal is never used. So this type assertion is safe.
  return { ...response, data: { ...envelope, result } } as ApiResponse<R>;
}

const createRoute = (method: EndpointRoute['method'], path: string): EndpointRoute => ({
  method,
  path: path.replace(/^\/+|\/+$/g, ''),
});

/**
 * Creates an endpoint for GET requests. `read` converts the `result` of the response. Without `read`, the result is
 * `unknown`.
 */
export function get<P extends object = Record<string, never>, R = unknown>(
  path: string,
  read?: Reader<R>,
  options: EndpointOptions = {},
): RoutedEndpoint<P, R> {
  const { query, defaults, withoutParameters } = options;
  const route = createRoute('GET', path);
  const call: Endpoint<P, R> = async (parameters, callOptions) => {
    const params = { ...defaults, ...(withoutParameters ? {} : parameters), ...query };
    return parseResponse(route.path, await clientHttp.get(path, { ...callOptions, params }), read, options);
  };
  return Object.assign(call, { route });
}

/** Creates an endpoint for POST requests. The parameters are sent as the JSON body. */
export function post<P extends object = Record<string, never>, R = unknown>(
  path: string,
  read?: Reader<R>,
  options: Pick<EndpointOptions, 'query' | 'hasLongTimeout' | 'expectsRefusal' | 'provesSuccess'> = {},
): RoutedEndpoint<P, R> {
  const { query, hasLongTimeout } = options;
  const route = createRoute('POST', path);
  const call: Endpoint<P, R> = async (parameters, callOptions) => {
    const response = await clientHttp.post(path, parameters, { ...callOptions, params: query, hasLongTimeout });
    return parseResponse(route.path, response, read, options);
  };
  return Object.assign(call, { route });
}
