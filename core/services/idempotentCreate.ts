import { HttpError, serverNow } from '@/core/api/clientHttp';
import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE, outcomeOf, NoResponseError } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import { htmlToText } from '@/core/util/htmlToText';
import { isEqualObject } from '@/core/util/isEqualObject';
import { withTimeout } from '@/core/util/withTimeout';

import { confirmDuplicate } from './alerts/alertWithTwoButton';
import type { DuplicateKind } from './alerts/alertWithTwoButton';
import { onMemberSwitch } from './switchMember';

/** How to check whether the service has already created a record. A "lost" request is a request without a response. */
interface DuplicateCheck<P, R, Row> {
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

/** Shown if the member has decided not to send a request again, although the service may not have received it. */
export const CHECK_FIRST_MESSAGE = 'Cek dulu yang tadi sudah berhasil atau belum, ya. Kalau belum, coba lagi.';

/** The maximum time that a form waits for `fetchExisting`. */
const CHECK_TIMEOUT_MS = 10_000;

export const fetchExistingInTime = async <R>(fetchExisting: Promise<ApiResult<R>>): Promise<ApiResult<R>> =>
  (await withTimeout(fetchExisting, CHECK_TIMEOUT_MS)) ?? NO_RESPONSE;

/**
 * Prepares a value for the comparison of a record with a request. Keeps only letters and digits, because the service may
 * change or remove other characters. A text without letters and digits, such as "🔥", is kept as it is.
 */
function normalize(value: unknown): string {
  const words = htmlToText(String(value ?? '')).toLowerCase();
  return words.replace(/[^\p{L}\p{N}]+/gu, '') || words;
}

/**
 * The number of sign-ins and sign-outs so far. Before a request is sent, the app may have to check for an existing record. If
 * this number changes during the check, the request isn't sent, because it belongs to the previous member.
 */
let switchCount = 0;
const resetters = new Set<() => void>();
onMemberSwitch(() => {
  switchCount += 1;
  resetters.forEach((reset) => reset());
});

/**
 * Wraps an endpoint that creates something, so that a retry doesn't create it twice.
 *
 * If there is no response, the service may still have created the record. So the app checks the member's existing records
 * immediately, and again before it sends the next request. If one of them looks the same, or if they can't be loaded, the
 * member decides whether to send again.
 *
 * If the same request is still running, nothing is sent. The caller gets the response to the running request.
 */
export function idempotentCreate<P extends object, R, Row>(
  endpoint: Endpoint<P, R>,
  check: DuplicateCheck<P, R, Row>,
): Endpoint<P, R> {
  const { fetchExisting, sentFields, createdAt, displayName, kind = 'post', resultOf, scopeOf = () => '' } = check;
  /** Requests without a response. The service may have created their records. */
  let lost: readonly P[] = [];
  /**
   * Lost requests after which the member has successfully sent a different request. The app only searches for their records
   * if the member repeats one of these lost requests.
   */
  let superseded: readonly P[] = [];
  resetters.add(() => {
    lost = [];
    superseded = [];
  });

  function mayMatch(row: Row, sent: P): boolean {
    // Ignore records that seem more than a day old, because they are probably older than the lost request. A shorter limit
    // would exclude new records, too: the service sends local times without a time zone, so these may seem many hours old.
    if (createdAt && dayjs(serverNow()).diff(createdAt(row), 'hour') >= 24) return false;
    return Object.entries(sentFields?.(row) ?? {}).every(
      ([name, value]) => normalize(value) === normalize(sent[name as keyof P]),
    );
  }

  const timeOf = (row: Row): number => (createdAt && dayjs(createdAt(row)).valueOf()) || 0;

  const send: Endpoint<P, R> = async (sent, options) => {
    const switchCountAtStart = switchCount;
    const scope = scopeOf(sent);
    const isSent = (one: P) => isEqualObject(one, sent);
    const earlier = lost.filter((one) => scopeOf(one) === scope && (!superseded.includes(one) || isSent(one)));
    const fetchExistingNow = () => fetchExistingInTime(fetchExisting(sent));

    const settle = () => {
      lost = lost.filter((one) => !earlier.includes(one) || !isSent(one));
      superseded = lost.filter((one) => superseded.includes(one) || earlier.includes(one));
    };

    /** Asks the member whether to send the request. The parameters are the same as for `confirmDuplicate`. */
    const ask = async (existingName: string | undefined, isAnother: boolean): Promise<boolean> => {
      const isWanted = await confirmDuplicate(existingName, isAnother, kind);
      // Don't send anything if the member has signed out, or couldn't answer because another dialog has replaced this one.
      if (isWanted === undefined || switchCount !== switchCountAtStart) throw new NoResponseError();
      return isWanted;
    };

    /**
     * Searches for a record that a lost request may have created. If there is none, resolves with `undefined`. If there is
     * one, resolves with a successful response without sending anything, unless the member wants to send the request anyway.
     */
    const find = async (response: ApiResult<readonly Row[]>): Promise<ApiResponse<R> | undefined> => {
      if (switchCount !== switchCountAtStart) throw new NoResponseError();
      const rows = isAccepted(response) ? response.result : [];
      const [found] = rows
        .filter((row) => earlier.some((one) => mayMatch(row, one)))
        .sort((a, b) => Number(mayMatch(b, sent)) - Number(mayMatch(a, sent)) || timeOf(b) - timeOf(a));
      if (!found) return undefined;
      // True if the member is sending something new, not repeating a lost request. `mayMatch` alone can't decide this for
      // purchases, because the payment history doesn't show what was bought. So also compare `sent` with the lost requests.
      const isAnother = !mayMatch(found, sent) || !earlier.some(isSent);
      const isWanted = sentFields !== undefined && (await ask(displayName?.(found) ?? '', isAnother));
      settle();
      // `resultOf` is only left out if no caller uses the result. The result is then `undefined`.
      return isWanted ? send(sent, options) : { status: 200, data: { code: 200, result: resultOf?.(found) as R } };
    };

    if (earlier.length) {
      const response = await fetchExistingNow();
      const existing = await find(response);
      if (existing) return existing;
      // If the request for a list is refused, the list may be empty, but there may also be another reason. So the app can't be
      // sure. Without `sentFields`, `fetchExisting` loads a single record, and a refusal means that this record doesn't exist.
      const isUnsure = sentFields ? !isAccepted(response) : outcomeOf(response) === 'none';
      if (isUnsure && !(await ask(undefined, !earlier.some(isSent)))) throw new NoResponseError(CHECK_FIRST_MESSAGE);
    }
    try {
      const response = await endpoint(sent, options);
      if (isAccepted(response.data)) settle();
      return response;
    } catch (failure) {
      if (switchCount !== switchCountAtStart) throw failure;
      lost = [...lost, sent];
      earlier.push(sent);
      if (failure instanceof HttpError && failure.isCancelled) throw failure;
      const existing = await find(await fetchExistingNow());
      if (existing) return existing;
      throw failure;
    }
  };

  /**
   * The requests that are still running. A sign-out doesn't have to clear them: their parameters identify the member, so they
   * are never the same as a request of another member.
   */
  const running = new Map<P, Promise<ApiResponse<R>>>();
  const sendOnce: Endpoint<P, R> = (sent, options) => {
    const [, response = send(sent, options)] = [...running].find(([one]) => isEqualObject(one, sent)) ?? [];
    running.set(sent, response);
    return response.finally(() => running.delete(sent));
  };
  return Object.assign(sendOnce, { route: endpoint.route });
}
