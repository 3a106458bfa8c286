import { readId, readNumber, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import type { SentFile, ServiceRequest } from './http/request';
import type { State } from './state';

/** A request of the web API with its parameters, whether they came in the query or in the body. */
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

  /** A list, also when it came as one value or as text with commas. */
  list(name: string): string[] {
    const value = this.parameters[name] ?? this.parameters[`${name}[]`];
    const items = Array.isArray(value) ? value : readText(value).split(',');
    return items.map((item) => readText(item).trim()).filter(Boolean);
  }

  /** The asked page of a list: `start` records are already shown. */
  page<T>(items: readonly T[]): T[] {
    const start = this.number('start', this.number('offset'));
    return items.slice(start, start + this.number('limit', 100));
  }
}

/** An answer that carries more than a `result`. */
export class FullResponse {
  constructor(readonly body: Fields) {}
}

/** Thrown by a handler that refuses, for whatever reason. The API sends it with HTTP status 200 and `code` 500; only `message` tells why. */
export class ApiError extends Error {
  constructor(
    message: string,
    readonly more: Fields = {},
  ) {
    super(message);
  }
}

export const success = (result: unknown, more: Fields = {}): FullResponse =>
  new FullResponse({ code: 200, status: 'success', message: 'Success', result, ...more });

export type Handler = (request: ApiRequest, state: State) => unknown;

/** Keys are a method, a space and the path: `GET v1/timeline`. */
export type Handlers = Readonly<Record<string, Handler>>;
