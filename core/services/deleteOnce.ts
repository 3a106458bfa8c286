import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';

const DONE: ApiResponse<undefined> = { status: 200, data: { code: 200, result: undefined } };

/**
 * For an endpoint that takes something away: a post that is deleted, a box that is opened. Its answer may be lost though it
 * was done, and the next try is refused then. So after any failure the list is loaded anew, and what it no longer has counts
 * as gone. `find` gives null for that, and nothing when the service doesn't tell.
 */
export const deleteOnce = <P, R = unknown>(
  endpoint: Endpoint<P, R>,
  find: (parameters: P) => Promise<object | null | undefined>,
): Endpoint<P, R | undefined> =>
  Object.assign(
    async (...call: Parameters<Endpoint<P, R>>) => {
      const isGone = async () => (await find(call[0])) === null;
      try {
        const response = await endpoint(...call);
        return isAccepted(response.data) || !(await isGone()) ? response : DONE;
      } catch (failure) {
        if (await isGone()) return DONE;
        throw failure;
      }
    },
    { route: endpoint.route },
  );
