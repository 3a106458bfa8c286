import { readId, readNumber, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import type { SentFile, ServiceRequest } from './http/request';
import type { State } from './state';

/** A request to the web API. `parameters` contains the values of the query and of the body. */
export class ApiRequest {
  readonly parameters: Fields;
  readonly query: Fields;
  readonly files: Record<string, SentFile>;

  constructor({ query, body, files }: Pick<ServiceRequest, 'query' | 'body' | 'files'>) {
    this.query = query;
    this.files = files;
    this.parameters = { ...query, ...body };
  }

  has(name: string): boolean {
    const value = this.parameters[name];
    return value !== undefined && value !== null;
  }

  text(name: string): string {
    return readText(this.parameters[name]).trim();
  }

  id(name: string): Id {
    return readId(this.parameters[name]);
  }

  number(name: string, fallback = 0): number {
    return readNumber(this.parameters[name], fallback);
  }

  /** Returns a parameter as a list. The app may have sent it as a list, as a single value, or as text with commas. */
  list(name: string): string[] {
    const value = this.parameters[name] ?? this.parameters[`${name}[]`];
    const items = Array.isArray(value) ? value : readText(value).split(',');
    return items.map((item) => readText(item).trim()).filter(Boolean);
  }

  /** Returns the requested page of a list. `start` is the number of items that the app already has. */
  page<T>(items: readonly T[]): T[] {
    const start = this.number('start', this.number('offset'));
    return items.slice(start, start + this.number('limit', 100));
  }
}

/** Returned by handlers that define the whole response body, instead of only its `result`. */
export class FullResponse {
  constructor(readonly body: Fields) {}
}

/**
 * Thrown by a handler that refuses a request. The API always sends such a refusal with HTTP status 200 and `code` 500, so
 * only `message` contains the reason.
 */
export class ApiError extends Error {
  constructor(
    message: string,
    /** Fields of the response body that replace the default values, for example `{ result: null }`. */
    readonly more: Fields = {},
  ) {
    super(message);
  }
}

export const success = (result: unknown, more: Fields = {}): FullResponse =>
  new FullResponse({ code: 200, status: 'success', message: 'Success', result, ...more });

export type Handler = (request: ApiRequest, state: State) => unknown;

/** The keys consist of the method, a space and the path: `GET v1/timeline`. */
export type Handlers = Readonly<Record<string, Handler>>;
