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
  /**
   * Stores the response for the tab "Updates". `known` contains the live notifications that had arrived before the request
   * was sent. Live notifications that arrived later are kept, because the response may not contain them yet.
   */
  setUpdateNotifications: (response: Entries, known: Entries) => ({ type: SET_UPDATE_NOTIFICATIONS, response, known }) as const,
  setActivityNotifications: (response: Entries | null) => ({ type: SET_ACTIVITY_NOTIFICATIONS, response }) as const,
  setNotificationFlag: (response: boolean) => ({ type: SET_SHOW_NOTIFICATION_FLAG, response }) as const,
};

export interface NotificationState {
  /** Live notifications that have arrived since `updates_notifications` was last requested, the newest first. */
  readonly pusherNotifications: Entries;
  // The next two lists are null before their first load.
  readonly updates_notifications: Entries | null;
  readonly activities_notifications: Entries | null;
  /** True if the notification tab shows a dot. */
  readonly showFlag: boolean;
}

const initialState: NotificationState = {
  pusherNotifications: [],
  updates_notifications: null,
  activities_notifications: null,
  showFlag: false,
};

const isIn = (entries: Entries, { id_notif: id }: NotificationEntry) => !!id && entries.some((one) => one.id_notif === id);

export function notificationReducer(state = initialState, action: ActionOf<typeof notificationDispatcher>): NotificationState {
  const { pusherNotifications: live, updates_notifications: updates } = state;
  switch (action.type) {
    case GET_NOTIFICATION_PUSHER: {
      const { response: entry } = action;
      if (isIn(live, entry) || isIn(updates ?? [], entry)) return state;
      return { ...state, pusherNotifications: [entry, ...live], updates_notifications: updates && [entry, ...updates] };
    }
    case SET_UPDATE_NOTIFICATIONS: {
      const { response: listed, known } = action;
      const arrived = live.filter((entry) => !known.includes(entry) && !isIn(listed, entry));
      return { ...state, pusherNotifications: arrived, updates_notifications: [...arrived, ...listed] };
    }
    case SET_ACTIVITY_NOTIFICATIONS:
      return { ...state, activities_notifications: action.response };
    case SET_SHOW_NOTIFICATION_FLAG:
      return { ...state, showFlag: action.response };
    default:
      return state;
  }
}
