import { ask } from '@/core/api/ask';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';
import type { ApiEnvelope } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { registerDispatcher } from '@/core/store/register';
import { appStore } from '@/core/store/store';

/**
 * Sends what a page of the registration has gathered, and gives the answer once it is accepted. Otherwise it says what
 * went wrong, unless `explain` has done so for the service's message. An answer that comes after the member has gone back
 * moves nothing.
 */
export async function sendStep<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P,
  explain?: (message: string) => boolean,
): Promise<ApiEnvelope<R> | null> {
  const { behaviour, data } = appStore.getState().register;
  if (behaviour.performHttp) return null;
  appStore.dispatch(registerDispatcher.setPerformHttp(true));
  const answer = await ask(endpoint, parameters);
  appStore.dispatch(registerDispatcher.setPerformHttp(false));

  const now = appStore.getState().register;
  const isSameForm = now.data.id_user === data.id_user && now.data.profile_type === data.profile_type;
  if (now.behaviour.step !== behaviour.step || !isSameForm) return null;
  if (isAccepted(answer)) return answer;
  if (!explain?.(answer.message ?? '')) alertMessage(null, answer.message);
  return null;
}
