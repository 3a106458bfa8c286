import { clientHttp, failureInfo } from './clientHttp';
import type { CancelToken, HttpResponse, UploadProgress } from './clientHttp';
import { isAccepted, readEnvelope } from './envelope';
import type { ApiEnvelope } from './envelope';
import { emitRefusal } from './refusals';

export type ApiResponse<R> = HttpResponse<ApiEnvelope<R>>;

/** Settles an accepted answer's `result` into the record that the app uses. */
type Reader<R> = (result: unknown) => R;

export interface CallOptions {
  cancelToken?: CancelToken;
  onUploadProgress?: UploadProgress;
}

/** A function that sends one request. It rejects when no answer came. */
export interface Endpoint<P, R> {
  (parameters: P, options?: CallOptions): Promise<ApiResponse<R>>;
  readonly route?: EndpointRoute;
}

/** For a table of what an endpoint is sent: the compiler then names a field that it doesn't declare. */
export type FieldsFor<E extends Endpoint<never, unknown>> = { readonly [Name in keyof Parameters<E>[0]]?: unknown };

type Query = Readonly<Record<string, string | number | boolean>>;

/** What an endpoint asks for; the local service finds its handlers by it. */
interface EndpointRoute {
  readonly method: 'GET' | 'POST';
  /** Without query, leading and final "/". */
  readonly path: string;
  /** The values that the endpoint sends in the query whatever the caller passes. */
  readonly query: Readonly<Record<string, string>>;
}

/** One function of the catalogue: it says what it asks for. */
export interface CatalogueEndpoint<P, R> extends Endpoint<P, R> {
  readonly route: EndpointRoute;
}

interface EndpointOptions {
  /** Sent in the query whatever the caller passes. */
  query?: Query;
  /** The same, but a caller's value of that name wins. */
  defaults?: Query;
  /** Sends nothing of what the caller passes. */
  withoutParameters?: boolean;
  /** Lists listings. Where there are none the service refuses, which can count as an accepted empty list. */
  list?: 'empty' | 'refused';
  /** Makes, buys or books something. */
  hasLongTimeout?: boolean;
  /** Checks what a member has typed, or gives what others may have taken. */
  expectsRefusal?: boolean;
}

/** For an endpoint that lists listings. */
export const LIST: EndpointOptions = { list: 'empty' };

/** For an endpoint that makes, buys or books something: what is given up early is often done all the same, and the next try then does it twice. */
export const LONG_TIMEOUT: EndpointOptions = { hasLongTimeout: true };

/** For an endpoint that checks what a member has typed, or gives what others may have taken: its refusals are no faults, and no report. */
export const EXPECTS_REFUSAL: EndpointOptions = { expectsRefusal: true };

/** How the service refuses to list nothing. */
const EMPTY_LIST = 'Ads is empty';

/** Only what was accepted is read: a refusal carries no record. */
function parseResponse<R>(
  path: string,
  response: HttpResponse,
  read: Reader<R> | undefined,
  { list, expectsRefusal }: EndpointOptions,
): ApiResponse<R> {
  const answer = readEnvelope(response.data);
  const isEmpty = answer.message === EMPTY_LIST;
  const data = isEmpty && list === 'empty' ? { ...answer, code: 200, result: [] } : answer;
  if (isAccepted(data) && read) return { ...response, data: { ...data, result: read(data.result) } };
  // Nothing went wrong where there is nothing to list, or no longer the listing itself.
  if (!isAccepted(data) && !isEmpty) emitRefusal(failureInfo(path, response), expectsRefusal);
  // Without a reader `R` is `unknown`, and nobody reads a refusal's result.
  return { ...response, data } as ApiResponse<R>;
}

function createEndpointRoute(method: EndpointRoute['method'], pathWithQuery: string, fixed: Query = {}): EndpointRoute {
  const [path = '', own = ''] = pathWithQuery.split('?');
  const query: Record<string, string> = {};
  for (const [name, value] of Object.entries(fixed)) query[name] = String(value);
  for (const pair of own ? own.split('&') : []) {
    const [name = '', value = ''] = pair.split('=');
    query[name] = value;
  }
  return { method, path: path.replace(/^\/+|\/+$/g, ''), query };
}

/** `get<Parameters, Record>(path, reader)`; without a reader the result is `unknown`. */
export function get<P extends object = Record<string, never>, R = unknown>(
  path: string,
  read?: Reader<R>,
  { query, defaults, withoutParameters, list, expectsRefusal }: EndpointOptions = {},
): CatalogueEndpoint<P, R> {
  const route = createEndpointRoute('GET', path, query);
  const call: Endpoint<P, R> = async (parameters, options) => {
    const params = { ...defaults, ...(withoutParameters ? {} : parameters), ...query };
    return parseResponse(route.path, await clientHttp.get(path, { ...options, params }), read, { list, expectsRefusal });
  };
  return Object.assign(call, { route });
}

/** `post<Parameters, Record>(path, reader)`; the parameters are the JSON body. What posts may share is changed by a `mutation`. */
export function post<P extends object = Record<string, never>, R = unknown>(
  path: string,
  read?: Reader<R>,
  { query, hasLongTimeout, expectsRefusal }: Pick<EndpointOptions, 'query' | 'hasLongTimeout' | 'expectsRefusal'> = {},
): CatalogueEndpoint<P, R> {
  const route = createEndpointRoute('POST', path, query);
  const call: Endpoint<P, R> = async (parameters, options) =>
    parseResponse(route.path, await clientHttp.post(path, parameters, { ...options, params: query, hasLongTimeout }), read, {
      expectsRefusal,
    });
  return Object.assign(call, { route });
}
