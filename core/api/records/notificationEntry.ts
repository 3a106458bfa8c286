import { isFields, readFields, readId, readJsonFields, readList, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

/** The details of the listing that a notification is about. */
interface ActivityListing {
  id_ads: Id;
  category: string;
  title: string;
  image: string;
  /** The member's status for this listing, such as "Terdaftar" (registered). */
  label_status: string;
}

/** A notification from the list of notifications, from a live event or from a push notification. */
export interface NotificationEntry {
  readonly id_notif: Id;
  /** The id of the push notification. If no push notification was sent, this is the same as `id_notif`. */
  readonly id: Id;
  /** The member who caused the notification. `profilePicture` and `username` describe the same member. */
  readonly id_user: Id;
  readonly profilePicture: string;
  readonly username: string;
  /** HTML */
  readonly content: string;
  readonly timestamp: string;
  /** `action` is an action key, and `url` is a path. The app uses both to find the screen that the notification opens. */
  readonly action: string;
  readonly url: string;
  readonly idRelatedTo: Id;
  readonly relatedTo: string;
  /** "unread", or any other value if the notification was read. */
  readonly status: string;
  readonly from: string;
  readonly ads?: ActivityListing;
  readonly additional: Fields;
}

function readListing(value: unknown): ActivityListing | undefined {
  if (!isFields(value)) return undefined;
  const { id_ads, category, title, image, label_status } = value;
  return {
    id_ads: readId(id_ads),
    category: readText(category),
    title: readText(title),
    image: readText(image),
    label_status: readText(label_status),
  };
}

export function readNotificationEntry(value: unknown): NotificationEntry {
  const fields = readFields(value);
  const [id, id_notif] = [readId(fields.id), readId(fields.id_notif)];
  return {
    id_notif: id_notif || id,
    id: id || id_notif,
    id_user: readId(fields.id_user),
    profilePicture: readText(fields.profile_picture),
    username: readText(fields.full_name),
    content: readText(fields.content) || readText(fields.content_mobile),
    timestamp: readText(fields.created_at),
    action: readText(fields.url_mobile),
    url: readText(fields.url),
    idRelatedTo: readId(fields.id_related_to),
    relatedTo: readText(fields.related_to),
    status: readText(fields.status),
    from: readText(fields.notif_from),
    ads: readListing(fields.data_ads),
    additional: readJsonFields(fields.additional_data),
  };
}

export const readNotificationEntries = (value: unknown): readonly NotificationEntry[] => readList(value, readNotificationEntry);

/** Reads a notification that arrives while the app is running. It is marked as unread and gets the current time. */
export const readLiveNotification = (value: unknown): NotificationEntry => ({
  ...readNotificationEntry(value),
  status: 'unread',
  timestamp: new Date().toISOString(),
});
