import type { CancelToken } from '@/core/api/clientHttp';

interface Options<Q, A> {
  /** Sends one request; the endpoint takes the token. It rejects, or gives `undefined`, when no answer came. */
  send: (question: Q, cancelToken: CancelToken) => Promise<A | undefined>;
  /** Gets the answer to the newest question only. What was shown before is still the best there is when none came. */
  onAnswer: (answer: A | undefined, question: Q) => void;
  /** How long nothing may be typed before the service is asked. */
  pause?: number;
  /** Whether a question is worth asking; one that isn't takes the former one back all the same. */
  isEnough?: (question: Q) => boolean;
  /** After this time no answer is waited for. */
  timeLimit?: number;
  /** Hears of it, before `onAnswer` does. */
  onTimeOut?: (question: Q) => void;
}

/** What a search field waits for after the last key. */
export const TYPING_PAUSE = 850;

class TypedSearch<Q, A> {
  _options: Options<Q, A>;
  _timer: ReturnType<typeof setTimeout> | undefined;
  _newest: AbortController | undefined;

  constructor(options: Options<Q, A>) {
    this._options = options;
  }

  /** Takes back what was asked before. True when an answer is to come, or word that there is none. */
  ask = (question: Q, pause = this._options.pause): boolean => {
    this.stop();
    if (this._options.isEnough?.(question) === false) return false;
    const request = new AbortController();
    this._newest = request;
    if (pause) this._timer = setTimeout(() => void this._send(question, request), pause);
    else void this._send(question, request);
    return true;
  };

  /** Nothing is waited for any more: the field was emptied, or its screen left. */
  stop = (): void => {
    clearTimeout(this._timer);
    this._newest?.abort();
    this._newest = undefined;
  };

  async _send(question: Q, request: AbortController): Promise<void> {
    const { send, timeLimit, onAnswer, onTimeOut } = this._options;
    const giveUp = () => {
      request.abort();
      onTimeOut?.(question);
    };
    const limit = timeLimit ? setTimeout(giveUp, timeLimit) : undefined;
    let answer: A | undefined;
    try {
      answer = await send(question, request);
    } catch {
      // No answer, or none in time.
    }
    clearTimeout(limit);
    if (request === this._newest) onAnswer(answer, question);
  }
}

export type { TypedSearch };

/** Searches while the member types: one request for a pause in typing, and the newest question wins. */
export const typedSearch = <Q, A>(options: Options<Q, A>): TypedSearch<Q, A> => new TypedSearch(options);
