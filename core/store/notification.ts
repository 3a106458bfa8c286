import type { NotificationEntry } from '@/core/api/records/notificationEntry';

import type { ActionOf } from './action';

export const GET_NOTIFICATION = 'GET_NOTIFICATION';
export const GET_NOTIFICATION_PUSHER = `${GET_NOTIFICATION}_PUSHER` as const;
export const SET_UPDATE_NOTIFICATIONS = 'SET_UPDATE_NOTIFICATIONS';
export const SET_ACTIVITY_NOTIFICATIONS = 'SET_ACTIVITY_NOTIFICATIONS';
export const SET_SHOW_NOTIFICATION_FLAG = 'SET_SHOW_NOTIFICATION_FLAG';
export const notificationTypes = {
  GET_NOTIFICATION,
  GET_NOTIFICATION_PUSHER,
  SET_UPDATE_NOTIFICATIONS,
  SET_ACTIVITY_NOTIFICATIONS,
  SET_SHOW_NOTIFICATION_FLAG,
} as const;

type Entries = readonly NotificationEntry[];

export const notificationDispatcher = {
  setNewNotification: (response: NotificationEntry) => ({ type: GET_NOTIFICATION_PUSHER, response }) as const,
  setUpdateNotifications: (response: Entries) => ({ type: SET_UPDATE_NOTIFICATIONS, response }) as const,
  setActivityNotifications: (response: Entries | null) => ({ type: SET_ACTIVITY_NOTIFICATIONS, response }) as const,
  setNotificationFlag: (response: boolean) => ({ type: SET_SHOW_NOTIFICATION_FLAG, response }) as const,
};

export interface NotificationState {
  // Both lists are null before their first load.
  readonly updates_notifications: Entries | null;
  readonly activities_notifications: Entries | null;
  /** True if the notification tab shows a dot. */
  readonly showFlag: boolean;
}

const initialState: NotificationState = {
  updates_notifications: null,
  activities_notifications: null,
  showFlag: false,
};

export function notificationReducer(state = initialState, action: ActionOf<typeof notificationDispatcher>): NotificationState {
  switch (action.type) {
    case GET_NOTIFICATION_PUSHER: {
      const { response: entry } = action;
      const { updates_notifications: updates } = state;
      // The list may already contain the notification, because it is also loaded after each push notification.
      const others = updates?.filter(({ id_notif: id }) => !id || id !== entry.id_notif);
      return { ...state, updates_notifications: others ? [entry, ...others] : null };
    }
    case SET_UPDATE_NOTIFICATIONS:
      return { ...state, updates_notifications: action.response };
    case SET_ACTIVITY_NOTIFICATIONS:
      return { ...state, activities_notifications: action.response };
    case SET_SHOW_NOTIFICATION_FLAG:
      return { ...state, showFlag: action.response };
    default:
      return state;
  }
}
