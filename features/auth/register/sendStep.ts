import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';
import type { ApiEnvelope } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { appStore } from '@/core/store/store';
import { readFields } from '@/core/util/read';

import { setData, setPerformHttp } from './registration';

/**
 * Each request stores a new empty object here. If there is another object here when the response arrives, a newer request has
 * been sent.
 */
let latestRequest: object | undefined;

/**
 * Sends the input of a registration page. Resolves with the response if the service accepts the input. Otherwise, resolves
 * with `null`.
 *
 * If the request fails, an alert shows the message of the response. To show the message in the page instead, pass a function
 * `showError` that returns true. The response is ignored if the member has gone back or changed their e-mail address in the
 * meantime.
 */
export async function sendStep<P, R>(
  endpoint: Endpoint<P, R>,
  parameters: P,
  showError?: (message: string) => boolean,
): Promise<ApiEnvelope<R> | null> {
  const { behaviour, data } = appStore.getState().register;
  if (behaviour.performHttp) return null;
  const thisRequest = (latestRequest = {});
  setPerformHttp(true);
  const response = await sendRequest(endpoint, parameters);
  // If the member has closed and reopened the registration, a newer request may be running. Keep the progress bar visible
  // until the newer request has ended.
  if (latestRequest === thisRequest) setPerformHttp(false);

  const now = appStore.getState().register;
  const isSameForm = (['id_user', 'email', 'profile_type'] as const).every((name) => now.data[name] === data[name]);
  if (now.behaviour.step !== behaviour.step || !isSameForm) return null;
  if (isAccepted(response)) {
    // If the member has chosen another photo during the request, the new photo must still be sent. So don't reset
    // `hasNewPhoto` in this case.
    const isPhotoSent = readFields(parameters).profile_picture && now.data.profile_picture === data.profile_picture;
    if (isPhotoSent) setData({ hasNewPhoto: false });
    return response;
  }
  // Don't show an alert if the member has already left the registration.
  if (now.behaviour.focused && !showError?.(response.message ?? '')) alertMessage(null, response.message);
  return null;
}
