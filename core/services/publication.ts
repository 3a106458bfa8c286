import { sendRequest } from '@/core/api/sendRequest';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { publicationDispatcher } from '@/core/store/publication';
import type { Publication, PublicationForm } from '@/core/store/publication';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

import { alertMessage } from './alerts/alertMessage';

/** The lists that a new post stands in. */
export interface PostAudience {
  role: 'circle' | 'community';
  /** Missing when only the service knows. */
  topics?: readonly Id[];
}

type Listener = (audience: PostAudience) => void;
const listeners = new Set<Listener>();

/** Tells of everything that the service has accepted. Gives the function that takes the listener away. */
export function onPublished(listener: Listener): () => void {
  return subscribe(listeners, listener);
}

/**
 * Sends a post while the member goes on: the strip of the timeline tells how it goes. After a failure a tap there opens
 * the form again. Gives whether the service accepted it.
 */
export async function publish<P>(
  form: PublicationForm,
  audience: PostAudience,
  endpoint: Endpoint<P, unknown>,
  parameters: P,
): Promise<boolean> {
  const viewer = viewerId();
  const show = (status: Publication['status']) => appStore.dispatch(publicationDispatcher.showPublication({ status, form }));
  show('running');
  const response = await sendRequest(endpoint, parameters);
  const wasAccepted = isAccepted(response);
  if (viewerId() !== viewer) return wasAccepted;
  // More than the strip can say.
  if (outcomeOf(response) === 'none' && response.message) alertMessage(null, response.message);
  show(wasAccepted ? 'succeeded' : 'failed');
  if (wasAccepted) listeners.forEach((listener) => listener(audience));
  return wasAccepted;
}
