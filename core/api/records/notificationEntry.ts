import { isFields, readFields, readId, readJsonFields, readList, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

/** The listing that an activity is about, as far as its row shows it. */
interface ActivityListing {
  id_ads: Id;
  category: string;
  title: string;
  image: string;
  /** How the member's part in it stands, such as "Terdaftar". */
  label_status: string;
}

/** A notification, whether it came in a list, as a live event or with a push. */
export interface NotificationEntry {
  readonly id_notif: Id;
  /** Of the push that brought it; without one the same as `id_notif`. */
  readonly id: Id;
  /** Who caused it, with their picture and name. */
  readonly id_user: Id;
  readonly profilePicture: string;
  readonly username: string;
  /** HTML */
  readonly content: string;
  readonly timestamp: string;
  /** The action key and the path of what it opens. */
  readonly action: string;
  readonly url: string;
  readonly idRelatedTo: Id;
  readonly relatedTo: string;
  /** "unread", or anything else for one that was read. */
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

export const readNotificationEntries = (value: unknown): readonly NotificationEntry[] =>
  readList(value, readNotificationEntry);

/** One that arrives while the app runs: unread, and of this moment. */
export const readLiveNotification = (value: unknown): NotificationEntry => ({
  ...readNotificationEntry(value),
  status: 'unread',
  timestamp: new Date().toISOString(),
});
