import type { NotificationEntry } from '@/core/api/records/notificationEntry';
import type { ActionOf } from './action';

export const GET_NOTIFICATION = 'GET_NOTIFICATION';
export const GET_NOTIFICATION_PUSHER = `${GET_NOTIFICATION}_PUSHER` as const;
export const GET_NOTIFICATION_CLEAR_PUSHER_FLAG = `${GET_NOTIFICATION}_CLEAR_PUSHER_FLAG` as const;
export const GET_NOTIFICATION_CLEAR_PUSHER = `${GET_NOTIFICATION}_CLEAR_PUSHER` as const;
export const SET_UPDATE_NOTIFICATIONS = 'SET_UPDATE_NOTIFICATIONS';
export const SET_ACTIVITY_NOTIFICATIONS = 'SET_ACTIVITY_NOTIFICATIONS';
export const SET_SHOW_NOTIFICATION_FLAG = 'SET_SHOW_NOTIFICATION_FLAG';
export const notificationTypes = {
  GET_NOTIFICATION,
  GET_NOTIFICATION_PUSHER,
  GET_NOTIFICATION_CLEAR_PUSHER_FLAG,
  GET_NOTIFICATION_CLEAR_PUSHER,
  SET_UPDATE_NOTIFICATIONS,
  SET_ACTIVITY_NOTIFICATIONS,
  SET_SHOW_NOTIFICATION_FLAG,
} as const;

export const notificationDispatcher = {
  setNewNotification: (response: NotificationEntry) => ({ type: GET_NOTIFICATION_PUSHER, response }) as const,
  clearNewNotification: () => ({ type: GET_NOTIFICATION_CLEAR_PUSHER }) as const,
  clearNewNotificationFlag: () => ({ type: GET_NOTIFICATION_CLEAR_PUSHER_FLAG }) as const,
  setUpdateNotifications: (response: readonly NotificationEntry[]) =>
    ({ type: SET_UPDATE_NOTIFICATIONS, response }) as const,
  setActivityNotifications: (response: readonly NotificationEntry[]) =>
    ({ type: SET_ACTIVITY_NOTIFICATIONS, response }) as const,
  setNotificationFlag: (response: boolean) => ({ type: SET_SHOW_NOTIFICATION_FLAG, response }) as const,
};

export interface NotificationState {
  /** The last live notification, until the notification tab takes it. */
  readonly pusherNotification: NotificationEntry | null;
  readonly pusherNotificationFlag: boolean;
  readonly updates_notifications: readonly NotificationEntry[];
  readonly activities_notifications: readonly NotificationEntry[];
  /** The dot on the notification tab. */
  readonly showFlag: boolean;
}

const initialState: NotificationState = {
  pusherNotification: null,
  pusherNotificationFlag: false,
  updates_notifications: [],
  activities_notifications: [],
  showFlag: false,
};

export function notificationReducer(
  state = initialState,
  action: ActionOf<typeof notificationDispatcher>,
): NotificationState {
  switch (action.type) {
    case GET_NOTIFICATION_PUSHER:
      return { ...state, pusherNotification: action.response, pusherNotificationFlag: true };
    case GET_NOTIFICATION_CLEAR_PUSHER_FLAG:
      return { ...state, pusherNotificationFlag: false };
    case GET_NOTIFICATION_CLEAR_PUSHER:
      return { ...state, pusherNotification: null };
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
