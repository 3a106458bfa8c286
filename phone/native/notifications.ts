import { randomUUID } from 'node:crypto';

import type { System } from '../system';

import { grantedPermission } from './moduleDefaults';

const resolveNull = async () => null;

/**
 * Simulates expo-notifications. If a tap on a notification has started the app, the app can read this notification until it
 * calls `clearLastNotificationResponse`.
 */
export function notificationModules(phone: System) {
  let lastResponse: object | null = phone.options.tappedNotification ?? null;
  const permission = async () => ({
    ...grantedPermission,
    ...(phone.isAndroid ? { android: { importance: 3 } } : { ios: { status: 2 } }),
  });
  return {
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => lastResponse,
      clearLastNotificationResponse: () => void (lastResponse = null),
    },
    ExpoPushTokenManager: {
      getDevicePushTokenAsync: async () => (phone.pushToken ||= randomUUID()),
      unregisterForNotificationsAsync: async () => void (phone.pushToken = ''),
    },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: permission, requestPermissionsAsync: permission },
    ExpoNotificationScheduler: { scheduleNotificationAsync: async (identifier: string) => identifier },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: resolveNull, dismissNotificationAsync: resolveNull },
    ExpoNotificationCategoriesModule: { setNotificationCategoryAsync: resolveNull, deleteNotificationCategoryAsync: resolveNull },
    ExpoNotificationChannelManager: { setNotificationChannelAsync: resolveNull },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: resolveNull },
  };
}
