import { subscribe } from '@/core/util/subscribe';

import { post } from './endpoint';
import type { CatalogueEndpoint } from './endpoint';
import { isAccepted } from './envelope';

type Listener = () => void;

const listeners = new Set<Listener>();

/** Hears of every change that the service has accepted from a `mutation`. Gives the function that takes the listener away. */
export const onMutation = (listener: Listener): (() => void) => subscribe(listeners, listener);

/** A `post` that changes or removes what posts may share: a work, a performance, a listing, the member's own profile. */
export function mutation<P extends object>(...definition: Parameters<typeof post>): CatalogueEndpoint<P, unknown> {
  const send = post<P>(...definition);
  return Object.assign(
    async (...request: Parameters<typeof send>) => {
      const response = await send(...request);
      if (isAccepted(response.data)) listeners.forEach((listener) => listener());
      return response;
    },
    { route: send.route },
  );
}
