import type { ActivityEvent } from '@/core/services/realtime';
import { escapeHtml } from '@/core/util/escapeHtml';
import { htmlToText } from '@/core/util/htmlToText';
import type { Id } from '@/core/util/read';

import { now } from './seed/dates';
import { authorFields, findMember } from './serializers/person';
import type { Notification, State } from './state';

/**
 * Returns a notification in the format in which the app receives it, both in the list of notifications and as a live event.
 */
export function serializeNotification(state: State, notification: Notification) {
  const { activity, id_sender, id_user: _recipient, visitors: _visitors, ...fields } = notification;
  const sender = authorFields(findMember(state, id_sender));
  const listing = state.listings.find((one) => one.id_ads === activity?.id_ads);
  return {
    ...fields,
    id: notification.id_notif,
    id_user: sender.id_user,
    full_name: sender.full_name || 'Velumo',
    profile_picture: notification.profile_picture ?? sender.profile_picture,
    content_mobile: htmlToText(notification.content),
    notif_from: id_sender ? 'user' : 'velumo',
    additional_data: JSON.stringify(activity ? { id_ads: activity.id_ads } : {}),
    ...(activity &&
      listing && {
        data_ads: {
          id_ads: listing.id_ads,
          category: listing.category,
          title: listing.title,
          image: listing.image,
          label_status: activity.label_status,
        },
      }),
  };
}

type NewNotification = Pick<Notification, 'id_user' | 'id_sender' | 'content' | 'url'> & Partial<Notification>;

/**
 * Saves a notification. With `event`, the notification is also sent to the app at once, as a live event. Members get no
 * notifications about their own actions.
 */
export function notify(state: State, details: NewNotification, event?: ActivityEvent): void {
  if (details.id_user === details.id_sender) return;
  const notification: Notification = {
    id_notif: state.nextId(),
    url_mobile: 'internal_link',
    related_to: '',
    id_related_to: '',
    status: 'unread',
    created_at: now(),
    ...details,
  };
  state.notifications.unshift(notification);
  if (event) state.emit(details.id_user, event, serializeNotification(state, notification));
}

export const boldName = (state: State, id: Id): string => `<b>${escapeHtml(findMember(state, id)?.full_name ?? 'Seseorang')}</b>`;
