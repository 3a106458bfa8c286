import { sendRequest } from '@/core/api/sendRequest';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE, outcomeOf } from '@/core/api/envelope';
import type { ApiResult, ApiEnvelope } from '@/core/api/envelope';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { viewerId } from '@/core/store/viewerId';
import { hasFile } from '@/core/util/hasFile';

import type { EnhancedScreenProps } from './screenProps';

interface Options {
  /** In place of the standard message, for a screen that says it in its own way. `title` names what was sent, where it has to. */
  onFailure?: (response: ApiResult, title: string | null) => void;
  /** What is sent: whoever is on another screen by now hears that it wasn't that which arrived. */
  name?: string;
  /** Tells whoever is on another screen by now that it has arrived. */
  successWhenAway?: { readonly title: string; readonly text: string };
}

type Sender = Pick<EnhancedScreenProps, 'setLoading'> & Partial<Pick<EnhancedScreenProps, 'isUnfocused'>>;

/** The screens whose form is on its way, known by what the wrapper gives each of them. */
const sending = new WeakSet<EnhancedScreenProps['setLoading']>();

async function sent<P, R>(
  { setLoading }: Sender,
  endpoint: Endpoint<P, R>,
  parameters: P | (() => Promise<P>),
): Promise<ApiResult<R>> {
  try {
    const body = parameters instanceof Function ? await parameters() : parameters;
    // Nobody has to wait for an upload, nor for the answer to a mere question.
    setLoading(true, endpoint.route?.method !== 'GET' && !hasFile(body));
    return await sendRequest(endpoint, body);
  } catch (failure) {
    ErrorReporter.notify(failure);
    return NO_RESPONSE;
  }
}

/**
 * Sends what a form holds, once, however often its button is tapped. Meanwhile the screen can't be left, unless a picture
 * or file goes along. It gives the answer only when the service accepted; otherwise the member has been told why, and the
 * form is as it was. Whoever has signed in since hears nothing of it.
 */
export async function sendForm<P, R>(
  screen: Sender,
  endpoint: Endpoint<P, R>,
  /** A function where something has to be fetched first; while it fails, nothing is sent. */
  parameters: P | (() => Promise<P>),
  { onFailure = ({ message }, title) => alertMessage(title, message), name, successWhenAway }: Options = {},
): Promise<ApiEnvelope<R> | undefined> {
  const { setLoading, isUnfocused } = screen;
  if (sending.has(setLoading)) return undefined;
  const sender = viewerId();
  sending.add(setLoading);
  setLoading(true);
  const response = await sent(screen, endpoint, parameters);
  sending.delete(setLoading);
  setLoading(false);
  if (viewerId() !== sender) return undefined;
  if (!isAccepted(response)) {
    onFailure(response, name && isUnfocused?.() ? `“${name}” ${outcomeOf(response) === 'none' ? 'mungkin ' : ''}belum terkirim` : null);
    return undefined;
  }
  if (successWhenAway && isUnfocused?.()) alertMessage(successWhenAway.title, successWhenAway.text);
  return response;
}
