import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult, ApiEnvelope } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { viewerId } from '@/core/store/viewerId';

import type { EnhancedScreenProps } from './screenProps';

interface Options {
  /** Replaces the standard alert about a failure. */
  onFailure?: (response: ApiResult) => void;
  /**
   * Lets the member leave the screen before the response arrives. Only set this if the code that handles the response also
   * works after the screen was closed.
   */
  canLeave?: boolean;
}

type SetLoading = EnhancedScreenProps['setLoading'];

/**
 * The screens that are sending a form. Each screen is identified by its `setLoading` function, which is different for every
 * screen.
 */
const sendingScreens = new WeakSet<SetLoading>();

/**
 * Sends a form. Until the response arrives, another tap on the button does nothing, and the member can't leave the screen.
 *
 * Resolves with the response if the service has accepted the form. Otherwise, shows the reason and resolves with
 * `undefined`, and the form stays unchanged.
 *
 * If somebody signs in or out before the response arrives, resolves with `undefined` and shows nothing, even after a
 * success.
 */
export async function sendForm<P, R>(
  { setLoading }: { setLoading: SetLoading },
  endpoint: Endpoint<P, R>,
  /** Pass a function if something has to be loaded first. If the function rejects, the form isn't sent. */
  parameters: P | (() => Promise<P>),
  { onFailure = ({ message }) => alertMessage(null, message), canLeave = false }: Options = {},
): Promise<ApiEnvelope<R> | undefined> {
  if (sendingScreens.has(setLoading)) return undefined;
  const idSender = viewerId();
  sendingScreens.add(setLoading);
  setLoading(true, !canLeave);
  const response = await prepareAndSend(endpoint, parameters);
  sendingScreens.delete(setLoading);
  setLoading(false);
  if (viewerId() !== idSender) return undefined;
  if (isAccepted(response)) return response;
  onFailure(response);
  return undefined;
}

async function prepareAndSend<P, R>(endpoint: Endpoint<P, R>, parameters: P | (() => Promise<P>)): Promise<ApiResult<R>> {
  try {
    return await sendRequest(endpoint, parameters instanceof Function ? await parameters() : parameters);
  } catch (failure) {
    ErrorReporter.notify(failure);
    return NO_RESPONSE;
  }
}
