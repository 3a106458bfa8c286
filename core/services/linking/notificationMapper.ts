import { readNotificationEntry } from '@/core/api/records/notificationEntry';
import type { NotificationEntry } from '@/core/api/records/notificationEntry';
import { readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/**
 * Reads the data of a push notification. Prefers the text for phones, which is in `content_mobile`. The data contains no
 * time, so the entry gets the current time.
 */
export const notificationMapper = (data: Fields): NotificationEntry => ({
  ...readNotificationEntry(data),
  content: readText(data.content_mobile) || readText(data.content),
  timestamp: new Date().toISOString(),
});
