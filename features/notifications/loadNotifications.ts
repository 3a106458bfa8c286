import { getNotification } from '@/core/api/endpoints/notifications';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

/** The filters for the list of activities, with the names and values that the service expects. */
export interface ActivityChoice {
  category: 'All' | 'Joined' | 'Created';
  sort_by: 'new' | 'old';
}

/**
 * The number of the latest request. Responses to earlier requests are ignored. All notification screens share this number,
 * because they show the same lists.
 */
let requestId = 0;

/**
 * Loads the updates and the activities into the Redux store. If the request for one of these lists fails, its previous
 * entries stay.
 *
 * Resolves with `undefined` if a later request has started in the meantime, or if another member has signed in.
 */
export async function loadNotifications(idUser: Id | undefined, choice: ActivityChoice) {
  requestId += 1;
  const ownRequestId = requestId;
  const isCurrent = () => ownRequestId === requestId && viewerId() === idUser;

  const updates = await sendRequest(getNotification, { id_user: idUser, type: 'Other' });
  if (!isCurrent()) return undefined;
  const activities = await sendRequest(getNotification, { id_user: idUser, type: 'Project', ...choice });
  if (!isCurrent()) return undefined;

  if (isAccepted(updates)) appStore.dispatch(notificationDispatcher.setUpdateNotifications(updates.result));
  if (isAccepted(activities)) appStore.dispatch(notificationDispatcher.setActivityNotifications(activities.result));
  return { updates: isAccepted(updates), activities: isAccepted(activities) };
}
