import type { ApiEnvelope } from './envelope';
import { isAccepted } from './envelope';
import { clientHttp } from './clientHttp';
import type { CancelToken, UploadProgress } from './clientHttp';

export interface ApiResponse<R> {
  status: number;
  data: ApiEnvelope<R>;
}

/** Settles an accepted answer's `result` into the record that the app uses. */
export type Reader<R> = (result: unknown) => R;

export interface CallOptions {
  cancelToken?: CancelToken;
  onUploadProgress?: UploadProgress;
}

/** One function of the catalogue. It rejects when no answer came. */
export type Endpoint<P, R> = (parameters: P, options?: CallOptions) => Promise<ApiResponse<R>>;

type Query = Readonly<Record<string, string | number | boolean>>;

interface Fixed {
  /** Sent in the query whatever the caller passes. */
  query?: Query;
  /** The same, but a caller's value of that name wins. */
  defaults?: Query;
}

function settle<R>(response: ApiResponse<unknown>, read: Reader<R> | undefined): ApiResponse<R> {
  const { data } = response;
  // A refusal carries no record; only what was accepted is read.
  if (!read || !data || !isAccepted(data)) return response as ApiResponse<R>;
  return { ...response, data: { ...data, result: read(data.result) } };
}

/** `get<Parameters, Record>(path, reader)`; without a reader the result is `unknown`. */
export function get<P extends object = Record<string, never>, R = unknown>(
  path: string,
  read?: Reader<R>,
  { query, defaults }: Fixed = {},
): Endpoint<P, R> {
  return async (parameters, options) =>
    settle(await clientHttp.get(path, { ...options, params: { ...defaults, ...parameters, ...query } }), read);
}

/** `post<Parameters, Record>(path, reader)`; the parameters are the JSON body. */
export function post<P extends object = Record<string, never>, R = unknown>(
  path: string,
  read?: Reader<R>,
  { query, defaults }: Fixed = {},
): Endpoint<P, R> {
  return async (parameters, options) =>
    settle(await clientHttp.post(path, parameters, { ...options, params: { ...defaults, ...query } }), read);
}
