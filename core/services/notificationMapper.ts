import { readNotificationEntry } from '@/core/api/records/notificationEntry';
import type { NotificationEntry } from '@/core/api/records/notificationEntry';
import { readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/** Reads what a push carries: its text for phones, and no time of its own. */
export const notificationMapper = (data: Fields): NotificationEntry => ({
  ...readNotificationEntry(data),
  content: readText(data.content_mobile) || readText(data.content),
  timestamp: new Date().toISOString(),
});
