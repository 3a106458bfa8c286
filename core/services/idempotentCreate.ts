import { HttpError } from '@/core/api/clientHttp';
import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE, outcomeOf, NoResponseError } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { isEqualObject } from '@/core/util/isEqualObject';
import { withTimeout } from '@/core/util/withTimeout';

import { confirmDuplicate } from './alerts/alertWithTwoButton';
import { findCreated, mayMatch } from './duplicateCheck';
import type { DuplicateCheck } from './duplicateCheck';
import { onMemberSwitch } from './switchMember';

/** Shown if the member has decided not to send a request again, although the service may not have received it. */
export const CHECK_FIRST_MESSAGE = 'Cek dulu yang tadi sudah berhasil atau belum, ya. Kalau belum, coba lagi.';

/** The maximum time that a form waits for `fetchExisting`. */
const CHECK_TIMEOUT_MS = 10_000;

export const fetchExistingInTime = async <R>(fetchExisting: Promise<ApiResult<R>>): Promise<ApiResult<R>> =>
  (await withTimeout(fetchExisting, CHECK_TIMEOUT_MS)) ?? NO_RESPONSE;

/**
 * The number of sign-ins and sign-outs so far. Before a request is sent, the app may have to check for an existing record. If
 * this number changes during the check, the request isn't sent, because it belongs to the previous member.
 */
let switchCount = 0;
onMemberSwitch(() => {
  switchCount += 1;
});

/** A request without a response. The service may have created its record. */
interface LostRequest<P> {
  readonly sent: P;
  /**
   * True after the member has successfully sent a different request. The app then only searches for the record of this one if
   * the member repeats it.
   */
  isSuperseded: boolean;
}

/**
 * Wraps an endpoint that creates something, so that a retry doesn't create it twice.
 *
 * If there is no response, the service may still have created the record. So the app remembers the request, and searches the
 * member's existing records immediately, and again before it sends the next request. If one of them looks the same, or if they
 * can't be loaded, the member decides whether to send again.
 *
 * If the same request is still running, nothing is sent. The caller gets the response to the running request.
 */
export function idempotentCreate<P extends object, R, Row>(
  endpoint: Endpoint<P, R>,
  check: DuplicateCheck<P, R, Row>,
): Endpoint<P, R> {
  const { fetchExisting, sentFields, displayName, kind = 'post', resultOf, scopeOf = () => '' } = check;
  let lost: readonly LostRequest<P>[] = [];
  onMemberSwitch(() => {
    lost = [];
  });

  const send: Endpoint<P, R> = async (sent, options) => {
    const switchCountAtStart = switchCount;
    const isSame = (one: LostRequest<P>) => isEqualObject(one.sent, sent);
    /** The lost requests that the member may now be repeating or correcting. */
    const related = lost.filter((one) => isSame(one) || (!one.isSuperseded && scopeOf(one.sent) === scopeOf(sent)));

    /** Searches for a record that one of the related requests has probably created. */
    const search = async () => {
      const existing = await fetchExistingInTime(fetchExisting(sent));
      if (switchCount !== switchCountAtStart) throw new NoResponseError();
      const lostParameters = related.map((one) => one.sent);
      const found = findCreated(check, existing, lostParameters, sent);
      // If the request for a list is refused, the list may be empty, but there may also be another reason. So the app can't be
      // sure. Without `sentFields`, `fetchExisting` loads a single record, and a refusal means that this record doesn't exist.
      const isUnsure = sentFields ? !isAccepted(existing) : outcomeOf(existing) === 'none';
      return { found, isUnsure };
    };

    /**
     * Asks the member whether to send the request. `found` is the record that a lost request has probably created. It is
     * `undefined` if the existing records can't be loaded.
     */
    const ask = async (found?: Row): Promise<boolean> => {
      const existingName = found === undefined ? undefined : (displayName?.(found) ?? '');
      // True if the member is sending something new, not repeating a lost request. `mayMatch` alone can't decide this for
      // purchases, because the payment history doesn't show what was bought. So also compare `sent` with the lost requests.
      const isAnother = !related.some(isSame) || (found !== undefined && !mayMatch(check, found, sent));
      const isWanted = await confirmDuplicate(existingName, isAnother, kind);
      // Don't send anything if the member has signed out, or couldn't answer because another dialog has replaced this one.
      if (isWanted === undefined || switchCount !== switchCountAtStart) throw new NoResponseError();
      return isWanted;
    };

    /** Call this when the request needs no further check, because the service has accepted it or the member has decided. */
    const settle = () => {
      lost = lost.filter((one) => !isSame(one));
      for (const one of related) one.isSuperseded = true;
    };

    /**
     * Treats a record that a lost request has created as the result of this request. Sends the request only if the member
     * wants a second record.
     */
    const reuse = async (found: Row): Promise<ApiResponse<R>> => {
      const isWanted = sentFields !== undefined && (await ask(found));
      settle();
      // `resultOf` is only left out if no caller uses the result. The result is then `undefined`.
      return isWanted ? send(sent, options) : { status: 200, data: { code: 200, result: resultOf?.(found) as R } };
    };

    if (related.length) {
      const { found, isUnsure } = await search();
      if (found) return reuse(found);
      if (isUnsure && !(await ask())) throw new NoResponseError(CHECK_FIRST_MESSAGE);
    }
    try {
      const response = await endpoint(sent, options);
      if (isAccepted(response.data)) settle();
      return response;
    } catch (failure) {
      if (switchCount !== switchCountAtStart) throw failure;
      const current = { sent, isSuperseded: false };
      lost = [...lost, current];
      related.push(current);
      if (failure instanceof HttpError && failure.isCancelled) throw failure;
      const { found } = await search();
      if (found) return reuse(found);
      throw failure;
    }
  };

  /**
   * The requests that are still running. A sign-out doesn't have to clear them: their parameters identify the member, so they
   * are never the same as a request of another member.
   */
  const running = new Map<P, Promise<ApiResponse<R>>>();
  const sendOnce: Endpoint<P, R> = (sent, options) => {
    const [, runningResponse] = [...running].find(([one]) => isEqualObject(one, sent)) ?? [];
    if (runningResponse) return runningResponse;
    const response = send(sent, options).finally(() => running.delete(sent));
    running.set(sent, response);
    return response;
  };
  return Object.assign(sendOnce, { route: endpoint.route });
}
