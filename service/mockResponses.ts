import { readFields, readNumber, readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { cleanPath } from './http/request';

/** A response that a test has defined for a request. If it has only a delay, the real response is sent after that delay. */
export interface MockResponse {
  body?: unknown;
  refuse?: { code: unknown; message: unknown };
  status?: number;
  drop?: boolean;
  delayMs: number;
}

interface MockEntry extends MockResponse {
  path: string;
  method?: string;
  query: Fields;
  /** The number of requests that still get this response. Infinity if there is no limit. */
  remaining: number;
}

interface RequestInfo {
  method: string;
  path: string;
  query: Fields;
}

const asText = (value: unknown): string =>
  Array.isArray(value) ? value.map(String).join(',') : typeof value === 'object' ? JSON.stringify(value) : String(value);

const isSamePath = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

/** The responses that tests have defined, the newest first. */
export class MockResponses {
  _entries: MockEntry[] = [];

  add(form: Fields): void {
    const times = readNumber(form.times, 1);
    const refuse = readFields(form.refuse);
    this._entries.unshift({
      path: cleanPath(readText(form.path).split('?')[0] ?? ''),
      method: readText(form.method).toUpperCase() || undefined,
      query: readFields(form.query),
      remaining: times === 0 ? Infinity : times,
      delayMs: readNumber(form.delayMs),
      ...('body' in form && { body: form.body }),
      ...('refuse' in form && { refuse: { code: refuse.code ?? 500, message: refuse.message ?? '' } }),
      ...('status' in form && { status: readNumber(form.status, 500) }),
      ...(form.drop === true && { drop: true }),
    });
  }

  take({ method, path, query }: RequestInfo): MockResponse | undefined {
    const entry = this._entries.find(
      (one) =>
        isSamePath(one.path, path) &&
        (!one.method || one.method === method) &&
        Object.entries(one.query).every(([name, value]) => name in query && asText(query[name]) === asText(value)),
    );
    if (!entry) return undefined;
    entry.remaining -= 1;
    if (entry.remaining <= 0) this._entries = this._entries.filter((one) => one !== entry);
    return entry;
  }

  clear(): void {
    this._entries = [];
  }
}
