import { subscribe } from '@/core/util/subscribe';

import { post } from './endpoint';
import type { RoutedEndpoint } from './endpoint';
import { isAccepted } from './envelope';

type Listener = () => void;

const listeners = new Set<Listener>();

/**
 * Calls the listener each time the service has accepted a request of a `mutation` endpoint. Returns a function that removes
 * the listener.
 */
export const onMutation = (listener: Listener): (() => void) => subscribe(listeners, listener);

/**
 * Creates a POST endpoint that edits or deletes something that members can share on the timeline: a work, a concert, a
 * listing or the member's own profile. After each accepted request, the listeners of `onMutation` are called. Posts that
 * contain the changed record can then load it again.
 */
export function mutation<P extends object>(...definition: Parameters<typeof post>): RoutedEndpoint<P, unknown> {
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
