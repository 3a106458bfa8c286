import { sendRequest } from '@/core/api/sendRequest';
import { getNotification } from '@/core/api/endpoints/notifications';
import { isAccepted } from '@/core/api/envelope';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

/** As the service names them. */
export interface ActivityChoice {
  category: 'All' | 'Joined' | 'Created';
  sort_by: 'new' | 'old';
}

/** Counts the loads: several of these screens may be open, and all show the same lists. */
let requestId = 0;

/** Loads both lists into the store. A failed one stays as it is; gives nothing when a later load has taken over. */
export async function loadNotifications(idUser: Id | undefined, choice: ActivityChoice) {
  requestId += 1;
  const own = requestId;
  const isCurrent = () => own === requestId && viewerId() === idUser;
  const known = appStore.getState().notification.pusherNotifications;

  const updates = await sendRequest(getNotification, { id_user: idUser, type: 'Other' });
  if (!isCurrent()) return undefined;
  const activities = await sendRequest(getNotification, { id_user: idUser, type: 'Project', ...choice });
  if (!isCurrent()) return undefined;

  if (isAccepted(updates)) appStore.dispatch(notificationDispatcher.setUpdateNotifications(updates.result, known));
  if (isAccepted(activities)) appStore.dispatch(notificationDispatcher.setActivityNotifications(activities.result));
  return { updates: isAccepted(updates), activities: isAccepted(activities) };
}
