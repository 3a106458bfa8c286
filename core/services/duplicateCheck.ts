import { serverNow } from '@/core/api/clientHttp';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import { htmlToText } from '@/core/util/htmlToText';

import type { DuplicateKind } from './alerts/alertWithTwoButton';

/** How to check whether the service has already created a record. A "lost" request is a request without a response. */
export interface DuplicateCheck<P, R, Row> {
  /** Loads the member's existing records of the kind that the request creates. Only called after a response was lost. */
  fetchExisting: (sent: NoInfer<P>) => Promise<ApiResult<readonly Row[]>>;
  /**
   * Returns the request parameters that can be read from a record, for example its title. If they are the same as in a lost
   * request, that request has probably created the record. So the app asks the member whether to send again.
   *
   * Leave `sentFields` out if a record from `fetchExisting` always proves that the lost request was successful. The app then
   * doesn't send again, and doesn't ask.
   */
  sentFields?: (row: Row) => Partial<NoInfer<P>>;
  createdAt?: (row: Row) => string;
  /** Returns the name by which the member recognises the record. */
  displayName?: (row: Row) => string;
  kind?: DuplicateKind;
  /** Creates the result that the lost response would have contained. */
  resultOf?: (row: Row) => R;
  /**
   * Returns a text that identifies the target of a request, for example the id of the reward that a member claims. Lost
   * requests with a different target are ignored. Without `scopeOf`, all requests have the same target.
   */
  scopeOf?: (sent: NoInfer<P>) => string;
}

/**
 * Prepares a value for the comparison of a record with a request. Keeps only letters and digits, because the service may
 * change or remove other characters. A text without letters and digits, such as "🔥", is kept as it is.
 */
function normalize(value: unknown): string {
  const words = htmlToText(String(value ?? '')).toLowerCase();
  return words.replace(/[^\p{L}\p{N}]+/gu, '') || words;
}

/** Returns true if the request may have created the record. */
export function mayMatch<P, R, Row>({ createdAt, sentFields }: DuplicateCheck<P, R, Row>, row: Row, sent: P): boolean {
  // Ignore records that seem more than a day old, because they are probably older than the lost request. A shorter limit
  // would exclude new records, too: the service sends local times without a time zone, so these may seem many hours old.
  if (createdAt && dayjs(serverNow()).diff(createdAt(row), 'hour') >= 24) return false;
  return Object.entries(sentFields?.(row) ?? {}).every(([name, value]) => normalize(value) === normalize(sent[name as keyof P]));
}

/**
 * Returns the record that one of the lost requests has probably created. If there are several, prefers one that looks like
 * the current request, and then the newest one.
 */
export function findCreated<P, R, Row>(
  check: DuplicateCheck<P, R, Row>,
  existing: ApiResult<readonly Row[]>,
  lost: readonly P[],
  current: P,
): Row | undefined {
  const { createdAt } = check;
  const timeOf = (row: Row): number => (createdAt && dayjs(createdAt(row)).valueOf()) || 0;
  const isLikeCurrent = (row: Row): number => Number(mayMatch(check, row, current));
  return (isAccepted(existing) ? existing.result : [])
    .filter((row) => lost.some((sent) => mayMatch(check, row, sent)))
    .sort((a, b) => isLikeCurrent(b) - isLikeCurrent(a) || timeOf(b) - timeOf(a))[0];
}
