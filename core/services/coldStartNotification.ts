import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from './navigationService';
import { openExternally } from './opening/openExternally';
import type { DirectTarget, RouteTarget } from './routeMapping';

/** The screen of a tapped notification or link. It opens as soon as a member is signed in and the app has started. */
let coldStartNotification: RouteTarget | null = null;
/** The URL of a web page from a tapped notification or link. It opens as soon as the app has started. */
let coldStartPage: string | null = null;

/** `null` while the app is starting. */
let currentUser: 'guest' | 'member' | null = null;

/**
 * Opens the target of a tapped notification or link, or stores it so that it opens later:
 *
 * | tapped | a web page opens | a screen of the app opens |
 * |----------------------------------------|------------------|---------------------------| | by a member | at once | at once | |
 * by a member, while the app is starting | after the start | after the start | | by a guest | at once | after the sign-in | | by
 * a guest, while the app is starting | after the start | after the sign-in |
 *
 * A guest who is creating an account counts as a guest until they are signed in. `url` is only needed for web pages.
 */
export function openTarget(target: RouteTarget | DirectTarget, url?: string): void {
  if (target.direct) {
    if (currentUser) target.direct();
    else coldStartPage = url ?? null;
  } else if (currentUser === 'member') {
    NavigationService.navigate(target.to, target.payload);
  } else {
    coldStartNotification = target;
  }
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
    openTarget(coldStartNotification);
    coldStartNotification = null;
  }
  const page = toWebUrl(coldStartPage);
  coldStartPage = null;
  if (!page) return;
  // Don't use `direct` here. It opens the page on top of the visible screen, but there may be none yet.
  if (isExternalUrl(page)) void openExternally(page);
  else NavigationService.navigate('BrowserScreenNoTab', { url: page });
}

/** Returns true if a tapped screen will open as soon as a member is signed in and the app has started. */
export const hasColdStartNotification = (): boolean => coldStartNotification !== null;

export function forgetColdStartNotification(): void {
  coldStartNotification = null;
}

/**
 * Returns true if the target of a tapped notification or link hasn't been opened yet. While this is true, don't restart the
 * JavaScript code for an update of the app, because the target would be lost.
 */
export const isTargetWaiting = (): boolean => coldStartNotification !== null || coldStartPage !== null;
