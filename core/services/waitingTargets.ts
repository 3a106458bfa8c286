import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from './navigationService';
import { NavigateToInternalBrowser } from './opening/internalBrowser';
import { openExternally } from './opening/openExternally';
import type { RouteTarget } from './routeMapping';

/**
 * The screen of a tapped notification or link that couldn't be opened yet. It waits until the app has started and a member is
 * signed in. So if a guest has tapped the notification, it may wait long after the start.
 */
let coldStartNotification: RouteTarget | null = null;
/** The URL of a tapped web page that couldn't be opened yet. It only waits until the app has started. */
let waitingPage: string | undefined;

/** `null` while the app is starting. A guest who is creating an account is a guest until they are signed in. */
let currentUser: 'guest' | 'member' | null = null;

/** Opens the screen of a tapped notification or link as soon as the app has started and a member is signed in. */
export function openTappedScreen(target: RouteTarget): void {
  if (currentUser === 'member') NavigationService.navigate(target.to, target.payload);
  else coldStartNotification = target;
}

/** Opens the web page of a tapped notification as soon as the app has started, for guests too. */
export function openTappedPage(url: string | undefined): void {
  if (currentUser) NavigateToInternalBrowser({ url });
  else waitingPage = url;
}

/**
 * Call this when Android removes the app's screens, and at the beginning of the app's start. Notifications and links that are
 * tapped after that have to wait until `openWaitingTargets` is called.
 */
export function holdTappedTargets(): void {
  currentUser = null;
}

/** Call this when the app has started. Opens the targets that have waited for this. */
export function openWaitingTargets(isMember: boolean): void {
  currentUser = isMember ? 'member' : 'guest';
  if (isMember && coldStartNotification) {
    openTappedScreen(coldStartNotification);
    coldStartNotification = null;
  }
  const url = toWebUrl(waitingPage);
  waitingPage = undefined;
  if (!url) return;
  // Don't use `NavigateToInternalBrowser` here. It opens the page on top of the visible screen, but there may be none yet.
  if (isExternalUrl(url)) void openExternally(url);
  else NavigationService.navigate('BrowserScreenNoTab', { url });
}

/** Returns true if a tapped screen will open as soon as the app has started and a member is signed in. */
export const isScreenWaiting = (): boolean => coldStartNotification !== null;

export function forgetWaitingScreen(): void {
  coldStartNotification = null;
}

/**
 * Returns true if the target of a tapped notification or link hasn't been opened yet. While this is true, don't restart the
 * JavaScript code for an update of the app, because the target would be lost.
 */
export const isTargetWaiting = (): boolean => isScreenWaiting() || waitingPage !== undefined;
