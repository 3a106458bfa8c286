import { ErrorReporter } from '@/core/platform/errorReporter';
import { KEY_TARGET_TO_REOPEN } from '@/core/storage/keys';
import { getLocalStorage, removeLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebUrl } from '@/core/util/isWebUrl';
import { readJsonFields, readText } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';

import { NavigationService } from './navigationService';
import { openExternally } from './opening/openExternally';
import { getNotifMappingAction } from './routeMapping';
import type { DirectTarget, RouteRequest, RouteTarget } from './routeMapping';

/**
 * The screen for a notification or link that was tapped before the app could open it. As soon as a member is signed in, the
 * app opens this screen instead of the usual first one.
 */
let coldStartNotification: RouteTarget | null = null;
/** The URL of the web page for a notification that was tapped before the app had started. */
let waitingPage: string | null = null;

interface Tap {
  readonly request: RouteRequest;
  readonly target: RouteTarget | DirectTarget;
  /** Later taps have a higher number. Don't compare the times instead, because the phone's clock can be set back. */
  readonly number: number;
  readonly time: number;
}

let tapCount = 0;

/**
 * The latest tapped notification or link that opens something.
 *
 * If a member returns to the app after a change of the text size or the display size, Android removes all screens, and the
 * app shows its first screen again. If the member has returned by tapping a notification, the screen of this notification is
 * also removed. So the app has to open it a second time.
 */
let latestTap: Tap | undefined;

/**
 * The app only opens a target again if it was tapped within this time. After an older tap, the member has already seen the
 * target.
 */
const MAX_REOPEN_AGE_MS = 10_000;

const tapToReopen = (): Tap | undefined => (latestTap && Date.now() - latestTap.time < MAX_REOPEN_AGE_MS ? latestTap : undefined);

/** "none" while the app is starting. After that, the type of the current user. */
let activeUserType: 'none' | 'guest' | 'member' = 'none';

const openRoute = ({ to, payload }: RouteTarget) => NavigationService.navigate(to, payload);

function openTarget({ request, target }: Tap): void {
  if (target.direct) {
    if (activeUserType === 'none') waitingPage = request.url ?? null;
    else target.direct();
  } else if (activeUserType === 'member') openRoute(target);
  else coldStartNotification = target;
}

/** Resolves when the app has handled all notifications and links that have been tapped so far. */
let pendingTaps: Promise<unknown> = Promise.resolve();

/** The maximum time that a restart of the JavaScript code waits for `pendingTaps`. */
const PENDING_TAPS_TIMEOUT_MS = 3000;

/**
 * Call this for each tapped notification or link, with the promise of the function that opens its target. `saveTappedTarget`
 * waits for this promise. If it rejects, the error is reported.
 */
export function addPendingTap(opening: Promise<unknown>): void {
  const handled = opening.catch((error: unknown) => ErrorReporter.notify(error));
  pendingTaps = Promise.all([pendingTaps, handled]);
}

/**
 * Opens the screen or web page of a tapped notification or link. If the app is still starting, it opens after the start. If
 * nobody is signed in, a screen opens after the sign-in. Resolves with false if there is nothing to open.
 */
export async function openTapped(request: RouteRequest): Promise<boolean> {
  tapCount += 1;
  const tap = { request, number: tapCount, time: Date.now() };
  const target = await getNotifMappingAction(request);
  if (!target) return false;
  // While the app was looking up this target, the member may have tapped another notification or link. If the target of that
  // later tap is already open, keep it in front.
  if (latestTap && latestTap.number > tap.number) return true;
  latestTap = { ...tap, target };
  openTarget(latestTap);
  return true;
}

/**
 * Call this when the app's screens are created. If Android has removed the previous screens, and the member has just tapped a
 * notification or link, opens its target again when the app has started.
 */
export function reopenTappedTarget(): void {
  const tap = tapToReopen();
  if (tap && !isTargetWaiting()) openTarget(tap);
}

/**
 * Call this when the member goes back or leaves the app with the back button. They have then seen the target of their latest
 * tap. So if Android removes the screens after that, the target doesn't open again.
 */
export function forgetOpenedTarget(): void {
  latestTap = undefined;
}

/**
 * Call this before the app's JavaScript code restarts because of a new display size. After the restart, `restoreTappedTarget`
 * opens the target again.
 */
export async function saveTappedTarget(): Promise<void> {
  // On a slow phone, the app may still be looking up the target of the latest tap.
  await withTimeout(pendingTaps, PENDING_TAPS_TIMEOUT_MS);
  const tap = tapToReopen();
  if (tap) await setLocalStorage(KEY_TARGET_TO_REOPEN, JSON.stringify(tap.request)).catch(() => undefined);
}

/** Call this when the app's JavaScript code starts. */
export async function restoreTappedTarget(): Promise<void> {
  const saved = await getLocalStorage(KEY_TARGET_TO_REOPEN);
  if (!saved) return;
  await removeLocalStorage([KEY_TARGET_TO_REOPEN]);
  const { url_mobile, url } = readJsonFields(saved);
  await openTapped({ url_mobile: readText(url_mobile), url: readText(url) });
}

/**
 * Returns true if the target of a tapped notification or link hasn't been opened yet. While this is true, don't restart the
 * JavaScript code for an update of the app, because the target would be lost.
 */
export const isTargetWaiting = (): boolean => coldStartNotification !== null || waitingPage !== null;

export function takeColdStartNotification(): RouteTarget | null {
  const taken = coldStartNotification;
  coldStartNotification = null;
  return taken;
}

/**
 * Call this when Android removes the app's screens, and at the beginning of the app's start. Notifications and links that are
 * tapped after that have to wait until `openTappedTargets` is called.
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

  const page = toWebUrl(waitingPage);
  waitingPage = null;
  if (!page) return;
  if (isExternalUrl(page)) void openExternally(page);
  else NavigationService.navigate('BrowserScreenNoTab', { url: page });
}
