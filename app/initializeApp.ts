import { AppState, Dimensions, LogBox } from 'react-native';

import { setUpDesktopInput } from '@/core/platform/desktopInput';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { onNetwork } from '@/core/platform/network';
import { reloadApp } from '@/core/platform/updates';
import { listenForTappedPushes } from '@/core/services/linking/push';
import { reopenSavedTarget, saveTappedTarget } from '@/core/services/linking/tappedTarget';
import { watchRefusals } from '@/core/services/refusedRequests';
import { KEY_LAST_RESTART } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { sendRetrySignal } from '@/core/util/retrySignal';
import { isBrowser } from '@/core/util/system';
import { windowWidth } from '@/core/util/window';

import { listenForRoutes } from './routeEvents';

/** Updates the Redux store whenever the device goes online or offline. */
function networkChecker(): void {
  onNetwork((isConnected) => {
    appStore.dispatch(settingDispatcher.setNetwork(isConnected ? NETWORK_ONLINE : NETWORK_OFFLINE));
    if (isConnected) sendRetrySignal(false);
  });
}

/**
 * The time between a change of the display size and the restart of the JavaScript code. If the member has returned to the
 * app by tapping a notification, the phone may report this tap shortly after the new size. Without the delay, it would be
 * lost.
 */
const RESTART_DELAY_MS = 500;

/**
 * The minimum time between two restarts for the same window width. On tablets and open foldables, the app may measure the whole
 * screen instead of its window at each start. Without this pause, it would then restart again and again.
 */
const MIN_RESTART_INTERVAL_MS = 10_000;

async function restart(width: number): Promise<void> {
  const [lastWidth, lastTime] = ((await getLocalStorage(KEY_LAST_RESTART)) ?? '').split(' ').map(Number);
  if (lastWidth === width && Math.abs(Date.now() - Number(lastTime)) < MIN_RESTART_INTERVAL_MS) return;
  await setLocalStorage(KEY_LAST_RESTART, `${width} ${Date.now()}`).catch(() => undefined);
  await saveTappedTarget();
  await reloadApp();
}

/**
 * Restarts the app when the display size is changed in Android's settings, and when the window becomes narrower, for example
 * because a phone was folded. Without a restart, the app would continue to use the sizes that it measured at the start
 * (`core/util/window.ts`).
 */
function restartOnDisplaySizeChange(): void {
  const { scale } = Dimensions.get('window');
  let timer: ReturnType<typeof setTimeout> | undefined;
  Dimensions.addEventListener('change', ({ window }) => {
    clearTimeout(timer);
    // Don't restart if only the screen resolution has changed. This changes `scale`, but not the width in dp.
    if (isBrowser || Math.abs(window.width - windowWidth) < 1) return;
    // A wider window with the same `scale` is a full-screen video or an unfolded phone. The whole app is still visible there.
    if (window.scale === scale && window.width > windowWidth) return;
    timer = setTimeout(() => void restart(window.width).catch(ErrorReporter.notify), RESTART_DELAY_MS);
  });
}

/**
 * Updates the app's time zone after the phone's time zone has changed. Hermes, the JavaScript engine, caches the difference to
 * UTC, and only checks it again when it formats a date that is far away in time from all earlier ones. So format some random
 * dates when the member returns to the app.
 */
function followTimeZone(): void {
  if (isBrowser) return;
  AppState.addEventListener('change', () => {
    for (let count = 0; count < 4; count += 1) new Date(Math.random() * Date.now()).getHours();
  });
}

/** Call this only once, and before anything is rendered. */
export function initializeApp(): void {
  // This must be the first listener that is called when the member returns to the app. The listeners of the screens format
  // dates, and would otherwise still use the old time zone.
  followTimeZone();
  networkChecker();
  restartOnDisplaySizeChange();
  watchRefusals();
  reopenSavedTarget().catch((error: unknown) => ErrorReporter.notify(error));
  listenForTappedPushes();
  listenForRoutes();
  setUpDesktopInput();
  LogBox.ignoreAllLogs();
  // Libraries log their requests and responses, which must not appear in the device's log.
  console.log = () => undefined;
}
