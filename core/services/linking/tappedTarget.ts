import { ErrorReporter } from '@/core/platform/errorReporter';
import { KEY_TARGET_TO_REOPEN } from '@/core/storage/keys';
import { getLocalStorage, removeLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { readJsonFields, readText } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';

import { NavigationService } from '../navigationService';
import { NavigateToInternalBrowser } from '../opening/internalBrowser';

import { getNotifMappingAction } from './routeMapping';
import type { DirectTarget, RouteRequest, RouteTarget } from './routeMapping';

interface Tap {
  readonly request: RouteRequest;
  readonly target: RouteTarget | DirectTarget;
  /** Later taps have a higher number. Don't compare the times instead, because the phone's clock can be set back. */
  readonly number: number;
  readonly time: number;
}

let tapCount = 0;

/**
 * Decides which targets can be opened: none while the app is starting, web pages for a guest, and everything for a member. A guest
 * who is creating an account is a guest until they are signed in.
 */
let phase: 'starting' | 'guest' | 'member' = 'starting';

/**
 * The latest tapped notification or link whose target can't be opened yet. A web page only waits until the app has started. A
 * screen also waits until a member is signed in. So if a guest has tapped a link, its screen may wait for a long time.
 */
let waitingTap: Tap | undefined;

/** The latest tapped notification or link whose target was opened. */
let openedTap: Tap | undefined;

/** Opens the target of a tap, or keeps it in `waitingTap`. `isAppStart` is true if the app has just started. */
function openOrWait(tap: Tap, isAppStart: boolean): void {
  const { request, target } = tap;
  const canOpen = phase === 'member' || (phase === 'guest' && !target.to);
  if (!canOpen) {
    waitingTap = tap;
    return;
  }
  openedTap = tap;
  if (target.to) NavigationService.navigate(target.to, target.payload);
  else NavigateToInternalBrowser({ url: request.url }, { isAppStart });
}

/**
 * Opens the screen or web page of a tapped notification or link, as soon as this is possible. Resolves with false if there is
 * nothing to open.
 */
export async function openTapped(request: RouteRequest): Promise<boolean> {
  tapCount += 1;
  const number = tapCount;
  const time = Date.now();
  const target = await getNotifMappingAction(request);
  if (!target) return false;
  // While the app was looking up this target, the member may have tapped another notification or link. If the app has already
  // found that later target, ignore this one.
  const isOutdated = [waitingTap, openedTap].some((other) => other && other.number > number);
  if (!isOutdated) openOrWait({ request, target, number, time }, false);
  return true;
}

/**
 * Call this when Android removes the app's screens, and at the beginning of the app's start. Notifications and links that are
 * tapped after that have to wait until `openWaitingTarget` is called.
 */
export function holdTappedTargets(): void {
  phase = 'starting';
}

/** Call this when the app has started. */
export function openWaitingTarget(isMember: boolean): void {
  phase = isMember ? 'member' : 'guest';
  const tap = waitingTap;
  waitingTap = undefined;
  if (tap) openOrWait(tap, true);
}

/**
 * Returns true if the target of a tapped notification or link hasn't been opened yet. While this is true, don't restart the
 * JavaScript code for an update of the app, because the target would be lost.
 */
export const isTargetWaiting = (): boolean => waitingTap !== undefined;

/** Like `isTargetWaiting`, but returns false for a web page. */
export const isScreenWaiting = (): boolean => waitingTap?.target.to !== undefined;

export function forgetWaitingTarget(): void {
  waitingTap = undefined;
}

/**
 * Call this when the member goes back or leaves the app with the back button. They have then seen the target of their latest
 * tap. So if Android removes the screens after that, the target doesn't open again.
 */
export function forgetOpenedTarget(): void {
  openedTap = undefined;
}

/**
 * The app only opens a target again if it was tapped within this time. After an older tap, the member has already seen the
 * target.
 */
const MAX_REOPEN_AGE_MS = 10_000;

/**
 * Returns the tap whose target must be opened after the app's next start.
 *
 * If a member returns to the app after a change of the text size or the display size, Android removes all screens, and the app
 * shows its first screen again. If the member has returned by tapping a notification, the screen of this notification is also
 * removed. So the app has to open it a second time.
 */
function tapForNextStart(): Tap | undefined {
  const isRecent = openedTap && Date.now() - openedTap.time < MAX_REOPEN_AGE_MS;
  return waitingTap ?? (isRecent ? openedTap : undefined);
}

/** Call this when the app's screens are created, because Android may have removed the previous ones. */
export function restoreWaitingTap(): void {
  waitingTap = tapForNextStart();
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
 * Call this before the app's JavaScript code restarts because of a new display size. After the restart, `reopenSavedTarget` opens
 * the target again.
 */
export async function saveTappedTarget(): Promise<void> {
  // On a slow phone, the app may still be looking up the target of the latest tap.
  await withTimeout(pendingTaps, PENDING_TAPS_TIMEOUT_MS);
  const tap = tapForNextStart();
  if (tap) await setLocalStorage(KEY_TARGET_TO_REOPEN, JSON.stringify(tap.request)).catch(() => undefined);
}

/** Call this when the app's JavaScript code starts. */
export async function reopenSavedTarget(): Promise<void> {
  const saved = await getLocalStorage(KEY_TARGET_TO_REOPEN);
  if (!saved) return;
  await removeLocalStorage([KEY_TARGET_TO_REOPEN]);
  const { url_mobile, url } = readJsonFields(saved);
  await openTapped({ url_mobile: readText(url_mobile), url: readText(url) });
}
