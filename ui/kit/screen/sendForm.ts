import { ask } from '@/core/api/ask';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_ANSWER } from '@/core/api/envelope';
import type { Answer, ApiEnvelope } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { ErrorReporter } from '@/core/services/errorReporter';

import type { EnhancedScreenProps } from './screenProps';

interface Options {
  /** In place of the standard message, for a screen that says it in its own way. */
  onFailure?: (answer: Answer) => void;
}

/** The screens whose form is on its way, known by what the wrapper gives each of them. */
const sending = new WeakSet<EnhancedScreenProps['setLoading']>();

async function sent<P, R>(endpoint: Endpoint<P, R>, parameters: P | (() => Promise<P>)): Promise<Answer<R>> {
  try {
    return await ask(endpoint, parameters instanceof Function ? await parameters() : parameters);
  } catch (failure) {
    ErrorReporter.notify(failure);
    return NO_ANSWER;
  }
}

/**
 * Sends what a form holds, once, however often its button is tapped. It gives the answer only when the service accepted;
 * otherwise the member has been told why, and the form is as it was.
 */
export async function sendForm<P, R>(
  { setLoading }: Pick<EnhancedScreenProps, 'setLoading'>,
  endpoint: Endpoint<P, R>,
  /** A function where something has to be fetched first; while it fails, nothing is sent. */
  parameters: P | (() => Promise<P>),
  { onFailure = ({ message }) => alertMessage(null, message) }: Options = {},
): Promise<ApiEnvelope<R> | undefined> {
  if (sending.has(setLoading)) return undefined;
  sending.add(setLoading);
  setLoading(true);
  const answer = await sent(endpoint, parameters);
  sending.delete(setLoading);
  setLoading(false);
  if (isAccepted(answer)) return answer;
  onFailure(answer);
  return undefined;
}
