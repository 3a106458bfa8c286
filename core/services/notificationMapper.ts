import { readId, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

/** A notification as the app keeps it. */
export interface NotificationEntry {
  readonly profilePicture: string;
  readonly username: string;
  readonly content: string;
  /** When it reached the app: what is sent carries no time of its own. */
  readonly timestamp: string;
  readonly action: string;
  readonly idRelatedTo: Id;
  readonly relatedTo: string;
  readonly status: string;
  readonly from: string;
  readonly url: string;
  readonly id: Id;
  readonly id_user: Id;
  readonly [more: string]: unknown;
}

/** Reads what a push notification or a live event carries. */
export function notificationMapper(data: Fields): NotificationEntry {
  return {
    profilePicture: readText(data.profile_picture),
    username: readText(data.full_name),
    content: readText(data.content_mobile) || readText(data.content),
    timestamp: new Date().toISOString(),
    action: readText(data.url_mobile),
    idRelatedTo: readId(data.id_related_to),
    relatedTo: readText(data.related_to),
    status: readText(data.status),
    from: readText(data.notif_from),
    url: readText(data.url),
    id: readId(data.id) || readId(data.id_notif),
    id_user: readId(data.id_user),
  };
}
