import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';

interface Options {
  /** It may be gone without having been done, as a box that has run out: a refusal stands, unless an answer for it was lost. */
  mayRunOut?: boolean;
}

const DONE: ApiResponse<undefined> = { status: 200, data: { code: 200, result: undefined } };

/**
 * For an endpoint that takes something away: a post that is deleted, a box that is opened. Its answer may be lost though it
 * was done, and the next try is refused then. So after any failure the list is loaded anew, and what it no longer has counts
 * as gone. `find` gives null for that, and nothing when the service doesn't tell.
 */
export function idempotentDelete<P, R = unknown>(
  endpoint: Endpoint<P, R>,
  find: (parameters: P) => Promise<object | null | undefined>,
  { mayRunOut = false }: Options = {},
): Endpoint<P, R | undefined> {
  const lost = new Set<string>();
  return Object.assign(
    async (...call: Parameters<Endpoint<P, R>>) => {
      const [sent] = call;
      const isDeleted = async () => (await find(sent)) === null;
      try {
        const response = await endpoint(...call);
        if (isAccepted(response.data) || !(await isDeleted())) return response;
        return !mayRunOut || lost.has(JSON.stringify(sent)) ? DONE : response;
      } catch (failure) {
        if (await isDeleted()) return DONE;
        if (mayRunOut) lost.add(JSON.stringify(sent));
        throw failure;
      }
    },
    { route: endpoint.route },
  );
}
