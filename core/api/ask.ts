import { dispatcher } from './dispatcher';
import type { CallOptions, Endpoint } from './endpoint';
import { NO_ANSWER, Unanswered } from './envelope';
import type { Answer } from './envelope';

/**
 * How screens send a request; for what a form holds there is `sendForm`. It goes on when the screen is left, and shows no
 * loading. It never rejects: ask `outcomeOf` how it went. With a `cancelToken` it can be taken back.
 */
export const ask = <P, R>(endpoint: Endpoint<P, R>, parameters: P, options?: CallOptions): Promise<Answer<R>> =>
  dispatcher((sent: P) => endpoint(sent, options), parameters, undefined, true).catch((failure: unknown) =>
    failure instanceof Unanswered ? { ...NO_ANSWER, message: failure.message } : NO_ANSWER,
  );
