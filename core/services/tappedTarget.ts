import { ErrorReporter } from '@/core/platform/errorReporter';
import { KEY_TARGET_TO_REOPEN } from '@/core/storage/keys';
import { getLocalStorage, removeLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { readJsonFields, readText } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';

import { getNotifMappingAction } from './routeMapping';
import type { DirectTarget, RouteRequest, RouteTarget } from './routeMapping';
import { openTappedPage, openTappedScreen } from './waitingTargets';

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

function openTarget({ target, request }: Tap): void {
  if (target.to) openTappedScreen(target);
  // Don't call `target.direct`. It opens the page at once, but the page has to wait while the app is starting.
  else openTappedPage(request.url);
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
  // While the app was looking up this target, the member may have tapped another notification or link. If the target of that
  // later tap is already open, keep it in front.
  if (latestTap && latestTap.number > number) return true;
  latestTap = { request, target, number, time };
  openTarget(latestTap);
  return true;
}

/**
 * The app only opens a target again if it was tapped within this time. After an older tap, the member has already seen the
 * target.
 */
const MAX_REOPEN_AGE_MS = 10_000;

const tapToReopen = (): Tap | undefined => (latestTap && Date.now() - latestTap.time < MAX_REOPEN_AGE_MS ? latestTap : undefined);

/**
 * Call this when the app's screens are created. If Android has removed the previous screens, and the member has just tapped a
 * notification or link, opens its target again when the app has started.
 */
export function reopenTappedTarget(): void {
  const tap = tapToReopen();
  if (tap) openTarget(tap);
}

/**
 * Call this when the member goes back or leaves the app with the back button. They have then seen the target of their latest
 * tap. So if Android removes the screens after that, the target doesn't open again.
 */
export function forgetOpenedTarget(): void {
  latestTap = undefined;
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
  const tap = tapToReopen();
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
