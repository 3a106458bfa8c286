/*
 * Lists a member's notifications and marks them as read. The two push endpoints accept their
 * requests without storing anything.
 */
import type { Handlers } from '../api';
import { serializeNotification } from '../notify';

export const notifications: Handlers = {
  'GET v1/notification': (request, state) => {
    // Notifications with an activity are shown for the type 'Project', and those without one for
    // any other type. The category narrows down activities only.
    const isActivity = request.text('type') === 'Project';
    const category = request.text('category');
    const found = state.notifications
      .filter(({ id_user, activity }) => id_user === request.id('id_user') && Boolean(activity) === isActivity)
      .filter(({ activity }) => !activity || !category || category === 'All' || activity.category === category)
      .sort((one, other) => other.created_at.localeCompare(one.created_at));
    // The list is already sorted from new to old, so reversing it is enough.
    if (request.text('sort_by') === 'old') found.reverse();
    return found.map((notification) => serializeNotification(state, notification));
  },
  'POST v1/notification/update_read_notif': (request, state) => {
    const found = state.notifications.find((one) => one.id_notif === request.id('id_notif'));
    if (found) found.status = 'read';
    return {};
  },
  'POST v1/notification/expo': () => ({}),
  'POST v1/notification/pushClicked': () => ({}),
};
