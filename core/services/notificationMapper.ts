import { readNotificationEntry } from '@/core/api/records/notificationEntry';
import type { NotificationEntry } from '@/core/api/records/notificationEntry';
import { readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/**
 * Reads the data of a push notification. Its text for phones is in `content_mobile`. It contains no time, so the current
 * time is used.
 */
export const notificationMapper = (data: Fields): NotificationEntry => ({
  ...readNotificationEntry(data),
  content: readText(data.content_mobile) || readText(data.content),
  timestamp: new Date().toISOString(),
});
