import type { Id } from '@/core/util/read';

import { get, LIST, post } from '../endpoint';
import { readNotificationEntries } from '../records/notificationEntry';
import type { NotificationEntry } from '../records/notificationEntry';

import type { UserParams } from './parameters';

export const postExpoToken = post<UserParams & { token: string }>('/v1/notification/expo');

interface NotificationList extends UserParams {
  type: 'Other' | 'Project';
  category?: string;
  sort_by?: string;
}
export const getNotification = get<NotificationList, readonly NotificationEntry[]>(
  '/v1/notification',
  readNotificationEntries,
  LIST,
);
export const postReadNotification = post<{ id_notif: Id }>('/v1/notification/update_read_notif');
export const postLogPushNotification = post<UserParams & { id: Id }>('/v1/notification/pushClicked');
