/** The body of every answer of the web API. */
export interface ApiEnvelope<R = unknown> {
  code: number | string;
  message?: string;
  result: R;
  /** Some answers say how it went here, beside `code`. */
  status?: string;
  readonly [more: string]: unknown;
}

/** What a screen gets in place of an answer when none came. */
export interface NoAnswer {
  readonly result: readonly never[];
  readonly code?: undefined;
  readonly message?: undefined;
  readonly status?: undefined;
}

export const NO_ANSWER: NoAnswer = { result: [] };

export type Answer<R = unknown> = ApiEnvelope<R> | NoAnswer;
export type Outcome = 'accepted' | 'refused' | 'none';

export function isAccepted<R>(answer: Answer<R>): answer is ApiEnvelope<R> {
  const code = typeof answer.code === 'string' && answer.code.trim() === '' ? NaN : Number(answer.code);
  return code >= 200 && code < 400;
}

/** How a request ended. Only "accepted" may close a form, show a success text or move on. */
export function outcomeOf(answer: Answer): Outcome {
  if (answer === NO_ANSWER) return 'none';
  return isAccepted(answer) ? 'accepted' : 'refused';
}
