import type { System } from '../system';

import { grantedPermission } from './moduleDefaults';

const resolveNull = async () => null;

/** Simulates expo-notifications. The tapped notification that started the app is kept until the app clears it. */
export function notificationModules(phone: System) {
  let { tap = null } = phone.options as { tap?: object | null };
  const permission = async () => ({
    ...grantedPermission,
    ...(phone.isAndroid ? { android: { importance: 3 } } : { ios: { status: 2 } }),
  });
  return {
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => tap, clearLastNotificationResponse: () => void (tap = null) },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: permission, requestPermissionsAsync: permission },
    ExpoNotificationScheduler: { scheduleNotificationAsync: async (identifier: string) => identifier },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: resolveNull, dismissNotificationAsync: resolveNull },
    ExpoNotificationCategoriesModule: { setNotificationCategoryAsync: resolveNull, deleteNotificationCategoryAsync: resolveNull },
    ExpoNotificationChannelManager: { setNotificationChannelAsync: resolveNull },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: resolveNull },
  };
}
