import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';

interface Options {
  /**
   * Set this if the record can also disappear without this request, for example a lucky box that is no longer available.
   * With `mayRunOut`, a refused request for a missing record only counts as accepted if an earlier attempt got no response,
   * because that attempt may have removed the record.
   */
  mayRunOut?: boolean;
}

const DONE: ApiResponse<undefined> = { data: { code: 200, result: undefined } };

/**
 * Wraps an endpoint that removes something, for example a post, so that it can be called again after a lost response.
 *
 * If the response is lost, the record may already be removed, and the service refuses the next try. So after every failure,
 * `find` checks whether the record still exists. If it doesn't, the request counts as accepted. `find` resolves with `null`
 * if the record no longer exists, and with `undefined` if this can't be checked.
 */
export function idempotentDelete<P, R = unknown>(
  endpoint: Endpoint<P, R>,
  find: (parameters: P) => Promise<object | null | undefined>,
  { mayRunOut = false }: Options = {},
): Endpoint<P, R | undefined> {
  const lost = new Set<string>();
  return async (sent, options) => {
    const isDeleted = async () => (await find(sent)) === null;
    try {
      const response = await endpoint(sent, options);
      if (isAccepted(response.data) || !(await isDeleted())) return response;
      return !mayRunOut || lost.has(JSON.stringify(sent)) ? DONE : response;
    } catch (failure) {
      if (await isDeleted()) return DONE;
      if (mayRunOut) lost.add(JSON.stringify(sent));
      throw failure;
    }
  };
}
