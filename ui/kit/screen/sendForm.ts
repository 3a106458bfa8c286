import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult, ApiEnvelope } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { unsentTitle } from '@/core/services/alerts/unsentTitle';
import type { FirstScreen } from '@/core/services/routes/firstScreen';
import { viewerId } from '@/core/store/viewerId';
import { hasFile } from '@/core/util/hasFile';

import type { EnhancedScreenProps } from './screenProps';

interface Options {
  /**
   * Replaces the standard alert about a failure. If `name` is set and the member has already left the screen, `title` says
   * what wasn't sent. In all other cases, `title` is null.
   */
  onFailure?: (response: ApiResult, title: string | null) => void;
  /**
   * Name of the form's content, for example the title of an audition. The alert about a failure contains this name if the
   * member has already left the screen.
   */
  name?: string;
  /** This alert is shown after a success if the member has already left the screen. */
  successWhenAway?: { readonly title: string; readonly text: string };
  /**
   * Lets the member leave the screen before the response arrives. Only set this if the code that handles the response also
   * works after the screen was closed.
   */
  canLeave?: boolean;
  /**
   * Only set for the second screen of a form. During an upload, the member can go back to the first screen. So its `isLoading`
   * is also true then, and it must not open the second screen again. If the member has gone back, the first screen closes when
   * the upload succeeds.
   */
  firstScreen?: FirstScreen;
}

type SendingScreen = Pick<EnhancedScreenProps, 'setLoading'> & Partial<Pick<EnhancedScreenProps, 'isInFront' | 'isUnmounted'>>;

/**
 * The screens that are sending a form. Each screen is identified by its `setLoading` function, which is different for every
 * screen.
 */
const sendingScreens = new WeakSet<EnhancedScreenProps['setLoading']>();

async function prepareAndSend<P, R>(
  { setLoading }: SendingScreen,
  endpoint: Endpoint<P, R>,
  parameters: P | (() => Promise<P>),
  canLeave: boolean,
): Promise<ApiResult<R>> {
  try {
    const body = parameters instanceof Function ? await parameters() : parameters;
    // Prevents the member from leaving the screen, except during an upload or if the caller allows it.
    setLoading(true, !canLeave && !hasFile(body));
    return await sendRequest(endpoint, body);
  } catch (failure) {
    ErrorReporter.notify(failure);
    return NO_RESPONSE;
  }
}

/**
 * Sends a form. Until the response arrives, another tap on the button does nothing, and the member can't leave the screen.
 * Exceptions: the member can leave while a picture or a file is uploaded, and if `canLeave` is true.
 *
 * Resolves with the response if the service has accepted the form. Otherwise, shows the reason and resolves with
 * `undefined`, and the form stays unchanged.
 *
 * If somebody signs in or out before the response arrives, resolves with `undefined` and shows nothing, even after a
 * success.
 */
export async function sendForm<P, R>(
  screen: SendingScreen,
  endpoint: Endpoint<P, R>,
  /** Pass a function if something has to be loaded first. If the function rejects, the form isn't sent. */
  parameters: P | (() => Promise<P>),
  {
    onFailure = ({ message }, title) => alertMessage(title, message),
    name,
    successWhenAway,
    canLeave = false,
    firstScreen,
  }: Options = {},
): Promise<ApiEnvelope<R> | undefined> {
  const { setLoading, isInFront, isUnmounted } = screen;
  if (sendingScreens.has(setLoading)) return undefined;
  const idSender = viewerId();
  sendingScreens.add(setLoading);
  setLoading(true);
  firstScreen?.setLoading(true);
  const response = await prepareAndSend(screen, endpoint, parameters, canLeave);
  sendingScreens.delete(setLoading);
  setLoading(false);
  firstScreen?.setLoading(false);
  if (viewerId() !== idSender) return undefined;
  if (!isAccepted(response)) {
    onFailure(response, name && isInFront?.() === false ? unsentTitle(`“${name}”`, response) : null);
    return undefined;
  }
  if (isUnmounted?.()) firstScreen?.navigateBack();
  if (successWhenAway && isInFront?.() === false) alertMessage(successWhenAway.title, successWhenAway.text);
  return response;
}
