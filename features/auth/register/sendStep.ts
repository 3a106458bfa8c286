import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';
import type { ApiEnvelope } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { appStore } from '@/core/store/store';

import { setPerformHttp } from './registration';

/**
 * Sends the input of a registration page. Resolves with the response if the service accepts the input. Otherwise, shows the
 * message of the response in an alert and resolves with `null`. `showError` can show the message in the page instead, and must
 * then return true. If another request is still running, sends nothing and resolves with `null`.
 */
export async function sendStep<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P,
  showError?: (message: string) => boolean,
): Promise<ApiEnvelope<R> | null> {
  if (appStore.getState().register.behaviour.performHttp) return null;
  setPerformHttp(true);
  const response = await sendRequest(endpoint, parameters);
  setPerformHttp(false);
  if (isAccepted(response)) return response;
  if (!showError?.(response.message ?? '')) alertMessage(null, response.message);
  return null;
}
