import { sendRequest } from '@/core/api/sendRequest';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';
import type { ApiEnvelope } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { registerDispatcher } from '@/core/store/register';
import { appStore } from '@/core/store/store';

/** The request that the registration waits for. */
let latest: object | undefined;

/**
 * Sends what a page of the registration has gathered, and gives the answer once it is accepted. Otherwise it says what
 * went wrong, unless `explain` has done so for the service's message. An answer that comes after the member has gone back,
 * or has corrected the address that it is about, moves nothing.
 */
export async function sendStep<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P,
  explain?: (message: string) => boolean,
): Promise<ApiEnvelope<R> | null> {
  const { behaviour, data } = appStore.getState().register;
  if (behaviour.performHttp) return null;
  const own = (latest = {});
  appStore.dispatch(registerDispatcher.setPerformHttp(true));
  const response = await sendRequest(endpoint, parameters);
  // A registration that was left and opened again may have sent another one.
  if (latest === own) appStore.dispatch(registerDispatcher.setPerformHttp(false));

  const now = appStore.getState().register;
  const isSameForm = (['id_user', 'email', 'profile_type'] as const).every((name) => now.data[name] === data[name]);
  if (now.behaviour.step !== behaviour.step || !isSameForm) return null;
  if (isAccepted(response)) return response;
  // Nobody is told over another screen.
  if (now.behaviour.focused && !explain?.(response.message ?? '')) alertMessage(null, response.message);
  return null;
}
