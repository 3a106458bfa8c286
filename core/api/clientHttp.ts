import { NO_CONNECTION } from '@/core/platform/errorReporter';
import type { RequestError, RequestFailure } from '@/core/platform/errorReporter';
import { keepScreenOn } from '@/core/platform/keepScreenOn';
import { hasFile } from '@/core/util/hasFile';
import { readFields, readJson, readText } from '@/core/util/read';

import { buildUrl } from './buildUrl';
import { readConfig } from './readConfig';

/** Any `AbortController` can be used here. Calling its `abort()` cancels the request. */
export interface CancelToken {
  readonly signal: AbortSignal;
}

export interface RequestOptions {
  params?: object;
  cancelToken?: CancelToken;
  onUploadProgress?: (sent: number, total: number) => void;
  /** Waits up to `LONG_TIMEOUT_MS` for the response. Requests with a picture or a file always have this timeout. */
  hasLongTimeout?: boolean;
}

export interface HttpResponse {
  status: number;
  data: unknown;
}

export function failureInfo(path: string, { status, data }: HttpResponse): RequestFailure {
  const { code, message } = readFields(data);
  return { path, status, code: readText(code), message: readText(message) };
}

/**
 * The error of a request that failed or was cancelled. `response` is only set if the service responded with an HTTP status
 * outside 200–299.
 */
export class HttpError extends Error implements RequestError {
  readonly info: RequestFailure;
  readonly response?: HttpResponse;
  readonly isCancelled: boolean;

  constructor(path: string, reason: string, details: { response?: HttpResponse; isCancelled?: boolean } = {}) {
    super(`${path}: ${reason}`);
    this.name = 'HttpError';
    this.info = details.response ? failureInfo(path, details.response) : { path, message: reason };
    this.response = details.response;
    this.isCancelled = details.isCancelled ?? false;
  }
}

/** The timeout of a request. During an upload, it starts again whenever a part has been sent. */
const STALL_TIMEOUT_MS = 15_000;
/**
 * The timeout for the response after a picture, a file or an order was sent. If the app gives up earlier, the service often
 * still completes the request. The member would then try again and create a duplicate.
 */
const LONG_TIMEOUT_MS = 60_000;

/** If a timer fires more than this many milliseconds too late, the app was suspended in the background. */
const MAX_TIMER_DELAY_MS = 3000;

export function defaultHeaders(): Record<string, string> {
  const { apiAuth, apiKey } = readConfig().AppConfig;
  return {
    ...(apiAuth ? { Authorization: apiAuth } : {}),
    ...(apiKey ? { 'X-API-KEY': apiKey } : {}),
  };
}

// Uses `XMLHttpRequest`, because `fetch` doesn't report the progress of an upload.
function send(method: 'GET' | 'POST', path: string, body: unknown, options: RequestOptions): Promise<HttpResponse> {
  const { params = {}, cancelToken, onUploadProgress } = options;
  const isForm = body instanceof FormData;
  const json = method === 'POST' && !isForm ? JSON.stringify(body ?? {}) : undefined;
  const isUpload = hasFile(body);
  const responseTimeout = options.hasLongTimeout || isUpload ? LONG_TIMEOUT_MS : STALL_TIMEOUT_MS;
  return new Promise((resolve, reject) => {
    const cancelled = () => new HttpError(path, 'cancelled', { isCancelled: true });
    if (cancelToken?.signal.aborted) {
      reject(cancelled());
      return;
    }

    const request = new XMLHttpRequest();
    const allowScreenOff = isUpload ? keepScreenOn() : undefined;
    const cancel = () => {
      reject(cancelled());
      request.abort();
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    const startTimeout = (timeoutMs: number) => {
      clearTimeout(timer);
      const end = Date.now() + timeoutMs;
      timer = setTimeout(() => {
        // The phone has suspended the app in the meantime, and on iOS also the request. So give the request more time.
        if (Date.now() - end > MAX_TIMER_DELAY_MS) {
          startTimeout(timeoutMs);
          return;
        }
        reject(new HttpError(path, `no response within ${timeoutMs / 1000} s`));
        request.abort();
      }, timeoutMs);
    };
    request.open(method, buildUrl(readConfig().AppConfig.apiUrl, path, params));
    for (const [name, value] of Object.entries(defaultHeaders())) request.setRequestHeader(name, value);
    request.setRequestHeader('Accept', 'application/json');

    request.onload = () => {
      const data = readJson(request.responseText);
      const response = { status: request.status, data };
      if (request.status < 200 || request.status > 299) {
        reject(new HttpError(path, `HTTP status ${request.status}`, { response }));
      } else if (data === undefined || data === null) {
        // The response doesn't come from the service, but for example from the sign-in page of a Wi-Fi hotspot.
        reject(new HttpError(path, "the response isn't JSON"));
      } else {
        resolve(response);
      }
    };
    request.onerror = () => reject(new HttpError(path, NO_CONNECTION));
    // If iOS ends a request before the app's own timeout is over, `onloadend` stops the app's timer. Without `ontimeout`, the
    // promise would then never settle.
    request.ontimeout = () => reject(new HttpError(path, 'no response'));
    request.onloadend = () => {
      clearTimeout(timer);
      allowScreenOff?.();
      cancelToken?.signal.removeEventListener('abort', cancel);
    };
    cancelToken?.signal.addEventListener('abort', cancel);
    if (method === 'POST') {
      request.upload.onprogress = ({ loaded, total }) => {
        startTimeout(loaded < total ? STALL_TIMEOUT_MS : responseTimeout);
        onUploadProgress?.(loaded, total);
      };
    }
    startTimeout(STALL_TIMEOUT_MS);

    // Don't set the `Content-Type` of `FormData`, because the system adds it together with the boundary that separates the
    // fields.
    if (json) request.setRequestHeader('Content-Type', 'application/json');
    request.send(isForm ? body : json);
  });
}

export const clientHttp = {
  get: (path: string, options: RequestOptions = {}) => send('GET', path, undefined, options),
  post: (path: string, body: unknown, options: RequestOptions = {}) => send('POST', path, body, options),
};
