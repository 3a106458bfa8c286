import type { CancelToken } from '@/core/api/clientHttp';

/** Whether a search is running or has failed. Both fields are `undefined` before the first search and after a success. */
export interface SearchStatus<Q> {
  /** The search whose response hasn't arrived yet. The request may still wait for a pause in typing. */
  pending?: Q;
  /** The last search, if there was no response to it. To retry it, pass it to `run`. */
  failed?: Q;
}

interface Options<Q, A> {
  /**
   * Sends one request. Pass `cancelToken` on to the endpoint. If there is no response, the promise rejects or resolves with
   * `undefined`.
   */
  send: (query: Q, cancelToken: CancelToken) => Promise<A | undefined>;
  /** Called with the response to the latest search only. If `response` is `undefined`, keep showing the previous results. */
  onResponse: (response: A | undefined, query: Q) => void;
  /** Called with each new status. After a response, `onResponse` is called first. */
  onChange?: (status: SearchStatus<Q>) => void;
  /** The time between the last change of the text and the request. By default, the request is sent at once. */
  delayMs?: number;
}

/** The usual `delayMs` of a search field. */
export const DEBOUNCE_MS = 850;

class DebouncedSearch<Q, A> {
  _options: Options<Q, A>;
  _timer: ReturnType<typeof setTimeout> | undefined;
  /** The request of the pending search. */
  _latest: AbortController | undefined;

  constructor(options: Options<Q, A>) {
    this._options = options;
  }

  /** Cancels the previous search and starts a new one. */
  run = (query: Q, delayMs = this._options.delayMs ?? 0): void => {
    this.stop();
    const request = new AbortController();
    this._latest = request;
    this._options.onChange?.({ pending: query });
    this._timer = setTimeout(() => void this._send(query, request), delayMs);
  };

  /** Cancels the search and resets the status. Call this when the field is cleared or the screen is closed. */
  stop = (): void => {
    clearTimeout(this._timer);
    this._latest?.abort();
    this._latest = undefined;
    this._options.onChange?.({});
  };

  async _send(query: Q, request: AbortController): Promise<void> {
    const { send, onResponse, onChange } = this._options;
    // If the promise rejects, there was no response, or the request was cancelled.
    const response = await send(query, request).catch(() => undefined);
    if (request !== this._latest) return;
    onResponse(response, query);
    // `onResponse` may have started another search, which is pending now.
    if (request !== this._latest) return;
    this._latest = undefined;
    onChange?.(response === undefined ? { failed: query } : {});
  }
}

export type { DebouncedSearch };

/**
 * Searches while the member is typing. Sends one request after each pause in typing, and uses only the response to the
 * latest one.
 */
export const createDebouncedSearch = <Q, A>(options: Options<Q, A>): DebouncedSearch<Q, A> => new DebouncedSearch(options);
