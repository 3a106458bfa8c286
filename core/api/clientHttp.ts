import { readFields, readText } from '@/core/util/read';

import { addressOf } from './address';
import { readConfig } from './readConfig';

export type UploadProgress = (sent: number, total: number) => void;

/** What an `AbortController` is: its `abort()` cancels the request. */
export interface CancelToken {
  readonly signal: AbortSignal;
}

export interface RequestOptions {
  params?: object;
  cancelToken?: CancelToken;
  onUploadProgress?: UploadProgress;
}

export interface HttpResponse<T = unknown> {
  status: number;
  data: T;
}

/** What reports may know of a failed request: nothing that was posted, no headers, no record. */
export interface RequestFacts {
  path: string;
  status?: number;
  code?: string;
  message?: string;
}

export function factsOf(path: string, { status, data }: Partial<HttpResponse>): RequestFacts {
  const { code, message } = readFields(data);
  return { path, status, code: readText(code), message: readText(message) };
}

/** No answer, or one with an HTTP status outside 2xx: that one comes along under `response`. */
export class HttpError extends Error {
  readonly facts: RequestFacts;
  readonly response?: HttpResponse;
  readonly isCancelled: boolean;

  constructor(path: string, what: string, details: { response?: HttpResponse; isCancelled?: boolean } = {}) {
    super(`${path}: ${what}`);
    this.name = 'HttpError';
    this.facts = details.response ? factsOf(path, details.response) : { path, message: what };
    this.response = details.response;
    this.isCancelled = details.isCancelled ?? false;
  }
}

const TIMEOUT = 15_000;

export function defaultHeaders(): Record<string, string> {
  const { apiAuth, apiKey } = readConfig().AppConfig;
  return {
    ...(apiAuth ? { Authorization: apiAuth } : {}),
    ...(apiKey ? { 'X-API-KEY': apiKey } : {}),
  };
}

function parseBody(text: string): unknown {
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return undefined;
  }
}

// XMLHttpRequest rather than fetch: it alone tells how far an upload has come, on phones and in browsers.
function send(method: 'GET' | 'POST', path: string, body: unknown, options: RequestOptions): Promise<HttpResponse> {
  const { params = {}, cancelToken, onUploadProgress } = options;
  return new Promise((resolve, reject) => {
    const cancelled = () => new HttpError(path, 'cancelled', { isCancelled: true });
    if (cancelToken?.signal.aborted) {
      reject(cancelled());
      return;
    }

    const request = new XMLHttpRequest();
    const cancel = () => {
      reject(cancelled());
      request.abort();
    };
    request.open(method, addressOf(readConfig().AppConfig.apiUrl, path, params));
    request.timeout = TIMEOUT;
    for (const [name, value] of Object.entries(defaultHeaders())) request.setRequestHeader(name, value);
    request.setRequestHeader('Accept', 'application/json');

    request.onload = () => {
      const data = parseBody(request.responseText);
      const response = { status: request.status, data };
      if (request.status < 200 || request.status > 299) {
        reject(new HttpError(path, `HTTP status ${request.status}`, { response }));
      } else if (data === undefined || data === null) {
        // A hotspot's sign-in page, for example: somebody answered, but not the service.
        reject(new HttpError(path, "the answer isn't JSON"));
      } else {
        resolve(response);
      }
    };
    request.onerror = () => reject(new HttpError(path, 'no connection'));
    request.ontimeout = () => reject(new HttpError(path, `no answer within ${TIMEOUT / 1000} s`));
    request.onloadend = () => cancelToken?.signal.removeEventListener('abort', cancel);
    cancelToken?.signal.addEventListener('abort', cancel);
    if (onUploadProgress) {
      request.upload.onprogress = ({ loaded, total }) => onUploadProgress(loaded, total);
    }

    if (body instanceof FormData) {
      // The system sets this type itself, with the boundary that the form needs.
      request.send(body);
    } else if (method === 'POST') {
      request.setRequestHeader('Content-Type', 'application/json');
      request.send(JSON.stringify(body ?? {}));
    } else {
      request.send();
    }
  });
}

export const clientHttp = {
  get: (path: string, options: RequestOptions = {}) => send('GET', path, undefined, options),
  post: (path: string, body: unknown, options: RequestOptions = {}) => send('POST', path, body, options),
};
