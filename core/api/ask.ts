import { dispatcher } from './dispatcher';
import type { Endpoint } from './endpoint';
import { NO_ANSWER } from './envelope';
import type { Answer } from './envelope';

/**
 * One request that belongs to no screen: it goes on when the screen is left, and shows no loading. It never rejects;
 * ask `outcomeOf` how it went.
 */
export const ask = <P, R>(endpoint: Endpoint<P, R>, parameters: P): Promise<Answer<R>> =>
  dispatcher(endpoint, parameters, undefined, true).catch(() => NO_ANSWER);
