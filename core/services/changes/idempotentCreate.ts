import { serverNow } from '@/core/api/clientHttp';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import { htmlToText } from '@/core/util/htmlToText';
import { isEqualObject } from '@/core/util/isEqualObject';
import { withTimeout } from '@/core/util/withTimeout';

import { guardAgainstDuplicates } from './duplicateGuard';
import type { GuardOptions } from './duplicateGuard';

const SEARCH_TIMEOUT_MS = 10_000;

/** Limits the time that a form waits for a search for existing records. */
const withSearchTimeout = async <R>(search: Promise<ApiResult<R>>): Promise<ApiResult<R>> =>
  (await withTimeout(search, SEARCH_TIMEOUT_MS)) ?? NO_RESPONSE;

interface ResultCheck<P, R> extends GuardOptions<NoInfer<P>> {
  /**
   * Loads the result that a lost request would have had. An accepted response that contains `undefined`, or a refusal, means
   * that the service hasn't processed the request.
   */
  fetchResult: (sent: NoInfer<P>) => Promise<ApiResult<NoInfer<R> | undefined>>;
}

/**
 * Wraps an endpoint, so that a retry doesn't create something twice. Use it if the app can check whether exactly this request
 * was successful, for example because a member can claim each reward only once. If a similar record may also have another
 * origin, use `idempotentCreate`.
 */
export const idempotentSend = <P extends object, R>(
  endpoint: Endpoint<P, R>,
  { fetchResult, ...options }: ResultCheck<P, R>,
): Endpoint<P, R> =>
  guardAgainstDuplicates(endpoint, {
    ...options,
    find: async (sent) => {
      const response = await withSearchTimeout(fetchResult(sent));
      if (outcomeOf(response) === 'none') return 'unknown';
      return isAccepted(response) && response.result !== undefined ? { result: response.result } : 'none';
    },
  });

interface SimilarityCheck<P, R, Row> extends GuardOptions<NoInfer<P>> {
  /** Loads the member's existing records of the kind that the request creates. Only called after a response was lost. */
  fetchExisting: (sent: NoInfer<P>) => Promise<ApiResult<readonly Row[]>>;
  /**
   * Returns the request parameters that can be read from a record, for example its title. If they are the same as in a lost
   * request, that request has probably created the record.
   */
  sentFields: (row: Row) => Partial<NoInfer<P>>;
  createdAt?: (row: Row) => string;
  /** Returns the name by which the member recognises the record. */
  displayName: (row: Row) => string;
  /** Creates the result that the lost response would have contained. Only needed if a caller uses the result. */
  resultOf?: (row: Row) => R;
}

/**
 * Prepares a value for the comparison of a record with a request. Keeps only letters and digits, because the service may
 * change or remove other characters. A text without letters and digits, such as "🔥", is kept as it is.
 */
function normalize(value: unknown): string {
  const words = htmlToText(String(value ?? '')).toLowerCase();
  return words.replace(/[^\p{L}\p{N}]+/gu, '') || words;
}

/**
 * Wraps an endpoint that creates a record, so that a retry doesn't create it twice. If a response was lost, and there is a
 * record that looks the same, the member decides whether to send the request again.
 */
export const idempotentCreate = <P extends object, R, Row extends object>(
  endpoint: Endpoint<P, R>,
  { fetchExisting, sentFields, createdAt, displayName, resultOf, ...options }: SimilarityCheck<P, R, Row>,
): Endpoint<P, R> => {
  const timeOf = (row: Row): number => (createdAt && dayjs(createdAt(row)).valueOf()) || 0;

  /** Returns true if the request may have created the record. */
  const mayMatch = (row: Row, sent: P): boolean => {
    // Ignore records that seem more than a day old, because they are probably older than the lost request. A shorter limit
    // would exclude new records, too: the service sends local times without a time zone, so these may seem many hours old.
    if (createdAt && dayjs(serverNow()).diff(createdAt(row), 'hour') >= 24) return false;
    return Object.entries(sentFields(row)).every(([name, value]) => normalize(value) === normalize(sent[name as keyof P]));
  };

  return guardAgainstDuplicates(endpoint, {
    ...options,
    find: async (sent, lost) => {
      const existing = await withSearchTimeout(fetchExisting(sent));
      // If the request is refused, the list may be empty, but there may also be another reason. So the app can't be sure.
      if (!isAccepted(existing)) return 'unknown';
      // If there are several matching records, prefer one that looks like the current request, and then the newest one.
      const [found] = existing.result
        .filter((row) => lost.some((one) => mayMatch(row, one)))
        .sort((a, b) => Number(mayMatch(b, sent)) - Number(mayMatch(a, sent)) || timeOf(b) - timeOf(a));
      if (!found) return 'none';
      // True if the member is sending something new, not repeating a lost request. `mayMatch` alone can't decide this for
      // purchases, because the payment history doesn't show what was bought. So also compare the requests.
      const isAnother = !mayMatch(found, sent) || !lost.some((one) => isEqualObject(one, sent));
      return { result: resultOf?.(found) as R, question: { existingName: displayName(found), isAnother } };
    },
  });
};
