import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { publicationDispatcher } from '@/core/store/publication';
import type { Publication, PublicationForm } from '@/core/store/publication';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';

import { alertMessage } from '../alerts/alertMessage';

import { reportChange } from './ownChanges';

/**
 * Sends a post in the background. The progress bar on the timeline shows whether the post is being sent, was sent or has
 * failed. After a failure, a tap on the bar opens the form again. Resolves with true if the service has accepted the post.
 */
export async function publish<P>(form: PublicationForm, endpoint: Endpoint<P, unknown>, parameters: P): Promise<boolean> {
  const viewer = viewerId();
  const show = (status: Publication['status']) => appStore.dispatch(publicationDispatcher.showPublication({ status, form }));
  show('running');
  const response = await sendRequest(endpoint, parameters);
  const isPublished = isAccepted(response);
  const { message } = response;
  // Don't show the post of the previous member to the next one.
  if (viewerId() !== viewer) return isPublished;
  show(isPublished ? 'succeeded' : 'failed');
  if (isPublished) reportChange({ kind: 'post' });
  // Show the reason for the failure in an alert, because the progress bar has no space for it.
  else if (message) alertMessage(null, message);
  return isPublished;
}
