import type { CancelToken } from '@/core/api/clientHttp';

interface Options<Q, A> {
  /** Sends one request; the endpoint takes the token. It rejects, or gives `undefined`, when no answer came. */
  send: (query: Q, cancelToken: CancelToken) => Promise<A | undefined>;
  /** Gets the answer to the newest question only. What was shown before is still the best there is when none came. */
  onResponse: (response: A | undefined, query: Q) => void;
  /** How long nothing may be typed before the service is asked. */
  delayMs?: number;
  /** Whether a question is worth asking; one that isn't takes the former one back all the same. */
  canSearch?: (query: Q) => boolean;
  /** After this time no answer is waited for. */
  timeoutMs?: number;
  /** Hears of it, before `onResponse` does. */
  onTimeout?: (query: Q) => void;
}

/** What a search field waits for after the last key. */
export const DEBOUNCE_MS = 850;

class DebouncedSearch<Q, A> {
  _options: Options<Q, A>;
  _timer: ReturnType<typeof setTimeout> | undefined;
  _latest: AbortController | undefined;

  constructor(options: Options<Q, A>) {
    this._options = options;
  }

  /** Takes back what was asked before. True when an answer is to come, or word that there is none. */
  run = (query: Q, delayMs = this._options.delayMs): boolean => {
    this.stop();
    if (this._options.canSearch?.(query) === false) return false;
    const request = new AbortController();
    this._latest = request;
    if (delayMs) this._timer = setTimeout(() => void this._send(query, request), delayMs);
    else void this._send(query, request);
    return true;
  };

  /** Nothing is waited for any more: the field was emptied, or its screen left. */
  stop = (): void => {
    clearTimeout(this._timer);
    this._latest?.abort();
    this._latest = undefined;
  };

  async _send(query: Q, request: AbortController): Promise<void> {
    const { send, timeoutMs, onResponse, onTimeout } = this._options;
    const giveUp = () => {
      request.abort();
      onTimeout?.(query);
    };
    const limit = timeoutMs ? setTimeout(giveUp, timeoutMs) : undefined;
    let response: A | undefined;
    try {
      response = await send(query, request);
    } catch {
      // No answer, or none in time.
    }
    clearTimeout(limit);
    if (request === this._latest) onResponse(response, query);
  }
}

export type { DebouncedSearch };

/** Searches while the member types: one request for a pause in typing, and the newest question wins. */
export const createDebouncedSearch = <Q, A>(options: Options<Q, A>): DebouncedSearch<Q, A> => new DebouncedSearch(options);
