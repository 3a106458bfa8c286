import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  DEFAULT_ACTION_IDENTIFIER,
  deleteNotificationCategoryAsync,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getDevicePushTokenAsync,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationCategoryAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { Notification, NotificationPermissionsStatus, NotificationResponse } from 'expo-notifications';

import { isFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';
import { isAndroid } from '@/core/util/system';

import { AppConfig } from './appConfig';

export type PushData = Fields;

export interface PushPermission {
  granted: boolean;
  /** iOS lets an app deliver quietly before the member has decided. */
  isProvisional: boolean;
}

// What arrives while the app is open shows its alert, silently, and leaves the icon's badge as it is.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

const readPermission = ({ granted, ios }: NotificationPermissionsStatus): PushPermission => ({
  granted,
  isProvisional: ios?.status === IosAuthorizationStatus.PROVISIONAL,
});

/** What the service sent along. A phone that showed the notification by itself keeps it with the trigger. */
function dataOf({ request: { content, trigger } }: Notification): PushData {
  const remote = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return [content.data, remote, payload].filter(isFields).find((data) => Object.keys(data).length > 0) ?? {};
}

export const getPushPermission = async (): Promise<PushPermission> => readPermission(await getPermissionsAsync());

/** iOS may answer with an error, which is no consent either. */
export const requestPushPermission = (): Promise<PushPermission> =>
  requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } }).then(readPermission, () => ({
    granted: false,
    isProvisional: false,
  }));

/**
 * The push service's name for this installation: Expo's where the build names a project there, otherwise the phone's own.
 * Expo's is fetched from its server each time, which fails without a connection and has no time limit.
 */
export async function getPushToken(): Promise<string> {
  const { pushProjectId: projectId } = AppConfig;
  if (projectId) return (await getExpoPushTokenAsync({ projectId })).data;
  const { data } = await getDevicePushTokenAsync();
  return typeof data === 'string' ? data : JSON.stringify(data);
}

/** What the service has sent; the phone tells of the app's own notifications too. */
export function onPushReceived(listener: (data: PushData) => void): () => void {
  const subscription = addNotificationReceivedListener((notification) => {
    const { trigger } = notification.request;
    if (trigger && 'type' in trigger && trigger.type === 'push') listener(dataOf(notification));
  });
  return () => subscription.remove();
}

/**
 * Every tap on a notification, also the one that started the app, with a name by which it is known when the phone gives it
 * again at a later start.
 */
export function onPushTapped(listener: (data: PushData, tap?: string) => void): () => void {
  // Some systems report the tap that started the app twice: as the last one and to the listener.
  let lastTap = '';
  const tapped = ({ actionIdentifier, notification }: NotificationResponse) => {
    if (actionIdentifier !== DEFAULT_ACTION_IDENTIFIER) return;
    const tap = `${notification.request.identifier} ${notification.date}`;
    if (tap === lastTap) return;
    lastTap = tap;
    // Kept by the phone otherwise, and given again when the app's code starts anew.
    clearLastNotificationResponse();
    listener(dataOf(notification), tap);
  };
  const subscription = addNotificationResponseReceivedListener(tapped);
  const starting = getLastNotificationResponse();
  if (starting) tapped(starting);
  return () => subscription.remove();
}

/** Takes all of the app's notifications away. */
export const clearNotifications = (): Promise<void> => dismissAllNotificationsAsync();

export interface NotificationButton {
  identifier: string;
  buttonTitle: string;
}

/** Sets the buttons that notifications of a category carry; pressing one leaves the app in the background. */
export async function setNotificationButtons(category: string, buttons: readonly NotificationButton[]): Promise<void> {
  await deleteNotificationCategoryAsync(category);
  await setNotificationCategoryAsync(
    category,
    buttons.map((button) => ({ ...button, options: { opensAppToForeground: false } })),
  );
}

/** Android's settings list an app's notifications by channel; this one neither sounds nor vibrates. */
export async function createSilentChannel(id: string, name: string): Promise<void> {
  if (!isAndroid) return;
  await setNotificationChannelAsync(id, {
    name,
    sound: null,
    importance: AndroidImportance.MAX,
    vibrationPattern: [0, 0, 0, 0],
  });
}

export interface LocalNotification {
  /** The next one with the same id takes its place. */
  id: string;
  title: string;
  body: string;
  /** Shown where the system draws pictures beside what plays. */
  picture?: string;
  data?: PushData;
  category: string;
  channel: string;
}

/** Shows a notification of the app's own at once; the member can't swipe it away. */
export async function showNotification({ id, title, body, data, category, channel }: LocalNotification): Promise<void> {
  await scheduleNotificationAsync({
    identifier: id,
    content: { title, body, data: { ...data }, categoryIdentifier: category, sound: false, vibrate: [], sticky: true },
    trigger: { channelId: channel },
  });
}

/** Takes one of the app's own away; all others stay. */
export const removeNotification = (id: string): Promise<void> => dismissNotificationAsync(id);

/** Hears the identifier of each pressed button. */
export function onNotificationButton(listener: (identifier: string) => void): () => void {
  const subscription = addNotificationResponseReceivedListener(({ actionIdentifier }) => {
    if (actionIdentifier !== DEFAULT_ACTION_IDENTIFIER) listener(actionIdentifier);
  });
  return () => subscription.remove();
}
