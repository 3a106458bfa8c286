import { isExternalUrl } from '@/core/util/isExternalUrl';
import { isWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from './navigationService';
import { openExternally } from './opening/openExternally';
import type { RouteTarget } from './routeMapping';

/**
 * The screen for a notification or link that was tapped before the app could open it. As soon as a member is signed in, the
 * app opens this screen instead of the usual first one.
 */
let coldStartNotification: RouteTarget | null = null;
/** The URL of the web page for a notification that was tapped before the app had started. */
let waitingPage: string | null = null;

/** "none" while the app is starting. After that, the type of the current user. */
let activeUserType: 'none' | 'guest' | 'member' = 'none';

const openRoute = ({ to, payload }: RouteTarget) => NavigationService.navigate(to, payload);

/**
 * Opens the screen of a tapped notification or link. If the app is still starting, the screen opens after the start. If
 * nobody is signed in, it opens after the sign-in.
 */
export function openAfterStart(target: RouteTarget): void {
  if (activeUserType === 'member') openRoute(target);
  else coldStartNotification = target;
}

export function openPageAfterStart(url: string, open: () => void): void {
  if (activeUserType === 'none') waitingPage = url;
  else open();
}

/**
 * Returns true if the target of a tapped notification or link hasn't been opened yet. While this is true, don't restart the
 * JavaScript code, because the target would be lost.
 */
export const isTargetWaiting = (): boolean => coldStartNotification !== null || waitingPage !== null;

export function takeColdStartNotification(): RouteTarget | null {
  const taken = coldStartNotification;
  coldStartNotification = null;
  return taken;
}

/**
 * Call this at the beginning of the app's start, and `openTappedTargets` at its end. Notifications and links that are tapped
 * in between have to wait.
 */
export function holdTappedTargets(): void {
  activeUserType = 'none';
}

/**
 * Call this when the app has started. Opens the target of a notification or link that was tapped during the start. For a
 * guest, only a web page is opened. A screen of the app waits until the guest has signed in.
 */
export function openTappedTargets(isMember: boolean): void {
  activeUserType = isMember ? 'member' : 'guest';
  const late = isMember ? takeColdStartNotification() : null;
  if (late) openRoute(late);

  const page = waitingPage;
  waitingPage = null;
  if (!isWebUrl(page)) return;
  if (isExternalUrl(page)) void openExternally(page);
  else NavigationService.navigate('BrowserScreenNoTab', { url: page });
}
