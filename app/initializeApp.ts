import { Dimensions, LogBox } from 'react-native';

import { setUpDesktopInput } from '@/core/platform/desktopInput';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { onNetwork } from '@/core/platform/network';
import { reloadApp } from '@/core/platform/updates';
import { listenForLinks } from '@/core/services/linking/deepLinkService';
import { listenForTappedPushes } from '@/core/services/linking/push';
import { watchRefusals } from '@/core/services/refusedRequests';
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
    if (isConnected) sendRetrySignal();
  });
}

/**
 * On tablets, the width may be wrong for a moment after each start. If the app restarted because of this, it would restart again
 * and again. So changes within this time are ignored.
 */
const MIN_RUN_MS = 10_000;

/**
 * Restarts the app when its window becomes narrower, because the phone was folded or because the member has chosen a larger
 * display size in Android's settings. Without a restart, the app would continue to use the width that it measured at the start
 * (`core/util/window.ts`), and the right side of the screens would be cut off.
 */
function restartInNarrowWindow(): void {
  const startedAt = Date.now();
  Dimensions.addEventListener('change', ({ window }) => {
    if (isBrowser || window.width > windowWidth - 1 || Date.now() - startedAt < MIN_RUN_MS) return;
    reloadApp().catch(ErrorReporter.notify);
  });
}

/** Call this only once, and before anything is rendered. */
export function initializeApp(): void {
  networkChecker();
  restartInNarrowWindow();
  watchRefusals();
  listenForTappedPushes();
  listenForLinks();
  listenForRoutes();
  setUpDesktopInput();
  LogBox.ignoreAllLogs();
  // Libraries log their requests and responses, which must not appear in the device's log.
  console.log = () => undefined;
}
