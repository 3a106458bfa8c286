import { GREY, GREY_LABEL, WHITE } from '@/core/util/colors';
import { readFields } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

import { element, openLayer } from './browserLayer';
import { isPrivateUrl } from './privateNetwork';
import type { LocalNotification, NotificationButton, PushData, PushPermission } from './push';

export type { LocalNotification, NotificationButton, PushData, PushPermission } from './push';

const INSTALLATION = 'velumo:installation';
const NOTIFICATION_DURATION_MS = 4000;

const received = new Set<(data: PushData) => void>();
const tapped = new Set<(data: PushData) => void>();
const pressListeners = new Set<(identifier: string) => void>();
const banners = new Set<HTMLElement>();
/** Taps on notifications while there was no listener for them, for example the tap that started the app. */
let earlyTaps: PushData[] = [];

const textOf = (data: PushData, ...names: string[]): string => {
  const found = names.map((name) => data[name]).find((value) => typeof value === 'string' && value !== '');
  return typeof found === 'string' ? found : '';
};

function tap(data: PushData) {
  if (tapped.size === 0) earlyTaps.push(data);
  tapped.forEach((listener) => listener(data));
}

/** Shows a notification at the top of the page, as phones do. */
function showBanner(data: PushData) {
  const layer = openLayer({ blocking: false, style: { alignItems: 'flex-start', padding: '8px' } });
  const banner = element('button', {
    width: '100%',
    padding: '12px 16px',
    border: 'none',
    borderRadius: '14px',
    background: WHITE,
    color: GREY,
    font: 'inherit',
    textAlign: 'left',
    boxShadow: '0 6px 24px rgba(0, 0, 0, .3)',
    pointerEvents: 'auto',
    cursor: 'pointer',
  });
  banner.type = 'button';
  banner.append(
    element(
      'div',
      { fontFamily: 'CircularBold, system-ui, sans-serif', fontSize: '14px' },
      textOf(data, 'title', 'full_name') || 'Velumo',
    ),
    element(
      'div',
      { marginTop: '2px', fontSize: '13px', lineHeight: '1.4', color: GREY_LABEL, overflowWrap: 'anywhere' },
      textOf(data, 'content_mobile', 'content', 'body'),
    ),
  );
  const close = () => {
    layer.remove();
    banners.delete(layer);
  };
  banner.onclick = () => {
    close();
    tap(data);
  };
  layer.append(banner);
  banners.add(layer);
  setTimeout(close, NOTIFICATION_DURATION_MS);
}

if (typeof window !== 'undefined') {
  window.addEventListener('velumo:push', (event) => {
    if (!(event instanceof CustomEvent)) return;
    const data = readFields(event.detail?.data);
    if (event.detail?.tapped) {
      tap(data);
      return;
    }
    showBanner(data);
    received.forEach((listener) => listener(data));
  });
}

/** In browsers, notifications are simulated with `velumo:push` events, so no permission is needed. */
export const getPushPermission = async (): Promise<PushPermission> => ({ granted: true, isProvisional: false });

export const requestPushPermission = getPushPermission;

/**
 * Returns a random token, which replaces a phone's push token. It is created on first use and kept in the local storage.
 * Signing in or out clears the local storage, so the next call creates a new token.
 */
export async function getPushToken(): Promise<string> {
  const known = window.localStorage.getItem(INSTALLATION);
  if (known) return known;
  const digits = Array.from(window.crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0'));
  const token = `browser-${digits.join('')}`;
  window.localStorage.setItem(INSTALLATION, token);
  return token;
}

export function onPushReceived(listener: (data: PushData) => void): () => void {
  return subscribe(received, listener);
}

/**
 * Calls the listener for each tap on a notification, including the one that started the app. Returns a function that removes
 * the listener.
 */
export function onPushTapped(listener: (data: PushData) => void): () => void {
  const unsubscribe = subscribe(tapped, listener);
  const starting = earlyTaps;
  earlyTaps = [];
  starting.forEach(listener);
  return unsubscribe;
}

function clearMediaControls(): void {
  shown = undefined;
  if (!('mediaSession' in navigator)) return;
  navigator.mediaSession.metadata = null;
  MEDIA_ACTIONS.forEach(([action]) => navigator.mediaSession.setActionHandler(action, null));
}

export async function clearNotifications(): Promise<void> {
  banners.forEach((banner) => banner.remove());
  banners.clear();
  clearMediaControls();
}

export const stopPushes = (): void => void clearNotifications();

/**
 * The browser's media controls, and the `buttonTitle` of the notification button that each of them replaces. They are used
 * because web pages can't show notifications with buttons.
 */
const MEDIA_ACTIONS: readonly (readonly [MediaSessionAction, string])[] = [
  ['play', 'Play'],
  ['pause', 'Pause'],
  ['previoustrack', 'Prev'],
  ['nexttrack', 'Next'],
];
const categories = new Map<string, readonly NotificationButton[]>();
/** The id of the notification that the media controls belong to. */
let shown: string | undefined;

export async function setNotificationButtons(category: string, buttons: readonly NotificationButton[]): Promise<void> {
  categories.set(category, buttons);
}

export async function createSilentChannel(_id: string, _name: string): Promise<void> {}

export async function showNotification({ id, title, body, picture, category }: LocalNotification): Promise<void> {
  shown = id;
  if (!('mediaSession' in navigator)) return;
  const buttons = categories.get(category) ?? [];
  const artwork = picture && !isPrivateUrl(picture) ? [{ src: picture }] : [];
  navigator.mediaSession.metadata = new MediaMetadata({ title: body, artist: title, artwork });
  for (const [action, buttonTitle] of MEDIA_ACTIONS) {
    const button = buttons.find((candidate) => candidate.buttonTitle === buttonTitle);
    navigator.mediaSession.setActionHandler(
      action,
      button ? () => pressListeners.forEach((listener) => listener(button.identifier)) : null,
    );
  }
}

export async function removeNotification(id: string): Promise<void> {
  if (shown === id) clearMediaControls();
}

/** Calls the listener with the identifier of each pressed button. Returns a function that removes the listener. */
export function onNotificationButton(listener: (identifier: string) => void): () => void {
  return subscribe(pressListeners, listener);
}
