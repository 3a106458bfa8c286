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
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import type { Notification, NotificationPermissionsStatus, NotificationResponse } from 'expo-notifications';

import { isFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';
import { isAndroid } from '@/core/util/system';

import { AppConfig } from './appConfig';

export type PushData = Fields;

export interface PushPermission {
  granted: boolean;
  /** True if the member hasn't decided yet whether to allow notifications. Until then, iOS delivers them silently. */
  isProvisional: boolean;
}

// While the app is open, show notifications without sound and don't change the badge on the app's icon.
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

/**
 * Returns the data that the service sent with a notification. On iOS, the data is in `trigger`, unless the
 * notification came from Expo's push service.
 */
function dataOf({ request: { content, trigger } }: Notification): PushData {
  const remote = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return [content.data, remote, payload].filter(isFields).find((data) => Object.keys(data).length > 0) ?? {};
}

export const getPushPermission = async (): Promise<PushPermission> => readPermission(await getPermissionsAsync());

/** If iOS responds with an error, the permission counts as not granted. */
export const requestPushPermission = (): Promise<PushPermission> =>
  requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } }).then(readPermission, () => ({
    granted: false,
    isProvisional: false,
  }));

let lastTokenTask: Promise<unknown> = Promise.resolve();

/**
 * Runs the requests for the phone's push token and its deletions one after the other. Otherwise, Android could return the old
 * token while it is being deleted. An iPhone that is offline responds to a request only when it is online again. If the token
 * were deleted before that, there would never be a response.
 */
function queueTokenTask<T>(task: () => Promise<T>): Promise<T> {
  const result = lastTokenTask.then(task, task);
  lastTokenTask = result;
  return result;
}

/**
 * Removes the app's notifications from the phone, and deletes its push token. After that, no push notifications arrive until
 * the next call of `getPushToken`. If the phone is offline, the token may stay valid, so they may continue to arrive.
 */
export function stopPushes(): void {
  void Promise.allSettled([clearNotifications(), queueTokenTask(unregisterForNotificationsAsync)]);
}

/**
 * The URL that `getExpoPushTokenAsync` uses by default. Pass it as `baseUrl` nevertheless. Without `baseUrl`, the library
 * would register the phone again at each start of the app, and notifications would arrive again after `stopPushes`.
 */
const EXPO_PUSH_URL = 'https://exp.host/--/api/v2/';

/**
 * Returns the token by which the push service finds this installation. If the build has a project at Expo, this is a token
 * of Expo's push service. If not, it's the phone's own token. Expo's token is requested from Expo's server each time. This
 * request fails if the phone is offline. It has no timeout, so it may take very long.
 */
export async function getPushToken(): Promise<string> {
  const devicePushToken = await queueTokenTask(getDevicePushTokenAsync);
  const { pushProjectId: projectId } = AppConfig;
  if (projectId) return (await getExpoPushTokenAsync({ projectId, devicePushToken, baseUrl: EXPO_PUSH_URL })).data;
  const { data } = devicePushToken;
  return typeof data === 'string' ? data : JSON.stringify(data);
}

/**
 * Calls the listener for each notification that the service has sent, but not for those that the app shows itself. Returns a
 * function that removes the listener.
 */
export function onPushReceived(listener: (data: PushData) => void): () => void {
  const subscription = addNotificationReceivedListener((notification) => {
    const { trigger } = notification.request;
    if (trigger && 'type' in trigger && trigger.type === 'push') listener(dataOf(notification));
  });
  return () => subscription.remove();
}

/**
 * Calls the listener for each tap on a notification, including the tap that started the app. `tap` is an id of the tap.
 * Phones may report the same tap again at a later start, and the app can recognise it by this id. Returns a function that
 * removes the listener.
 */
export function onPushTapped(listener: (data: PushData, tap?: string) => void): () => void {
  // Some phones report the tap that started the app twice: through `getLastNotificationResponse`, and also to the listener.
  // So remember the last tap, and ignore it the second time.
  let lastTap = '';
  const tapped = ({ actionIdentifier, notification }: NotificationResponse) => {
    if (actionIdentifier !== DEFAULT_ACTION_IDENTIFIER) return;
    const tap = `${notification.request.identifier} ${notification.date}`;
    if (tap === lastTap) return;
    lastTap = tap;
    // Without this call, the phone would report this tap again when the app's code is reloaded.
    clearLastNotificationResponse();
    listener(dataOf(notification), tap);
  };
  const subscription = addNotificationResponseReceivedListener(tapped);
  const starting = getLastNotificationResponse();
  if (starting) tapped(starting);
  return () => subscription.remove();
}

export const clearNotifications = (): Promise<void> => dismissAllNotificationsAsync();

export interface NotificationButton {
  identifier: string;
  buttonTitle: string;
}

/** Sets the buttons for all notifications of a category. Pressing a button doesn't open the app. */
export async function setNotificationButtons(category: string, buttons: readonly NotificationButton[]): Promise<void> {
  await deleteNotificationCategoryAsync(category);
  await setNotificationCategoryAsync(
    category,
    buttons.map((button) => ({ ...button, options: { opensAppToForeground: false } })),
  );
}

/**
 * Creates an Android notification channel without sound and vibration. Members see its `name` in the phone's settings for
 * this app.
 */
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
  /** A new notification replaces the one with the same id. */
  id: string;
  title: string;
  body: string;
  /** The URL of a cover picture. Only browsers show it, in their media controls. */
  picture?: string;
  data: PushData;
  category: string;
  channel: string;
}

/** Shows a notification immediately. The member can't swipe it away. */
export async function showNotification({ id, title, body, data, category, channel }: LocalNotification): Promise<void> {
  await scheduleNotificationAsync({
    identifier: id,
    content: { title, body, data, categoryIdentifier: category, sound: false, vibrate: [], sticky: true },
    trigger: { channelId: channel },
  });
}

/** Removes a notification that the app has shown with `showNotification`. */
export const removeNotification = (id: string): Promise<void> => dismissNotificationAsync(id);

/** Calls the listener with the identifier of each pressed button. Returns a function that removes the listener. */
export function onNotificationButton(listener: (identifier: string) => void): () => void {
  const subscription = addNotificationResponseReceivedListener(({ actionIdentifier }) => {
    if (actionIdentifier !== DEFAULT_ACTION_IDENTIFIER) listener(actionIdentifier);
  });
  return () => subscription.remove();
}
