import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, mapResult, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { htmlToText } from '@/core/util/htmlToText';

import { confirmDuplicate } from '../alerts/alertWithTwoButton';

interface EarlierRecord<R> {
  /** The result that the lost response would have contained. */
  result: R;
  /**
   * The name of the record. Only set this if it isn't certain that the request with the lost response has created this record.
   * The app then asks the member whether to send the new request anyway.
   */
  name?: string;
}

/**
 * Wraps an endpoint, so that a retry doesn't create or buy something twice. If there is no response, the service may still have
 * processed the request. So before the next request, `findEarlier` searches for its record.
 */
export function idempotentSend<P, R>(
  endpoint: Endpoint<P, R>,
  findEarlier: (sent: P) => Promise<ApiResult<EarlierRecord<R> | undefined>>,
): Endpoint<P, R> {
  let wasResponseLost = false;
  return async (parameters, options) => {
    if (wasResponseLost) {
      const search = await findEarlier(parameters);
      if (outcomeOf(search) === 'none') throw new Error('No response to the search for an earlier record');
      // The service may refuse the search because there are no records.
      const earlier = isAccepted(search) ? search.result : undefined;
      // If no record was found, search again before the next request. The lost response may belong to another record, which the
      // member may send again later.
      wasResponseLost = !earlier;
      const isSentAgain = !earlier || (earlier.name && (await confirmDuplicate(earlier.name)));
      if (!isSentAgain) return { data: { code: 200, result: earlier.result } };
    }
    try {
      return await endpoint(parameters, options);
    } catch (failure) {
      wasResponseLost = true;
      throw failure;
    }
  };
}

/** Keeps only letters and digits, because the service may change or remove other characters. */
const normalize = (name: string): string =>
  htmlToText(name)
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '');

/**
 * Like `idempotentSend`, for records that the member can recognise by their name or text. `fetchNames` loads the names of the
 * existing records, and `nameOf` returns the name of the new one.
 */
export const idempotentCreate = <P>(
  endpoint: Endpoint<P, unknown>,
  nameOf: (sent: P) => string,
  fetchNames: (sent: P) => Promise<ApiResult<readonly string[]>>,
): Endpoint<P, unknown> =>
  idempotentSend(endpoint, async (sent) =>
    mapResult(await fetchNames(sent), (names) => {
      const name = names.find((one) => normalize(one) === normalize(nameOf(sent)));
      return name === undefined ? undefined : { result: undefined, name };
    }),
  );
