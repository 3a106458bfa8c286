import { Dimensions, LogBox } from 'react-native';

import { setUpDesktopInput } from '@/core/platform/desktopInput';
import { onNetwork } from '@/core/platform/network';
import { reloadApp } from '@/core/platform/updates';
import { listenForTappedPushes } from '@/core/services/push';
import { watchRefusals } from '@/core/services/refusedRequests';
import { watchUnansweredRequests } from '@/core/services/unansweredRequests';
import { NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { sendRetrySignal } from '@/core/util/retrySignal';
import { isBrowser } from '@/core/util/system';

import { listenForRoutes } from './routeEvents';

/** Tells the store at every change whether the device is connected, for as long as the app runs. */
function networkChecker(): void {
  onNetwork((isConnected) => {
    appStore.dispatch(settingDispatcher.setNetwork(isConnected ? NETWORK_ONLINE : NETWORK_OFFLINE));
    if (isConnected) sendRetrySignal(false);
  });
}

/**
 * Once another display size is set in Android's settings, the app is drawn anew, but its code goes on with the sizes that it
 * measured at its start (`core/util/window.ts`): that starts anew, too.
 */
function restartOnDisplaySizeChange(): void {
  const { scale, width } = Dimensions.get('window');
  const subscription = Dimensions.addEventListener('change', ({ window }) => {
    // Another screen resolution changes the scale, too, but no size in dp.
    if (isBrowser || window.scale === scale || Math.abs(window.width - width) < 1) return;
    subscription.remove();
    void reloadApp();
  });
}

/** What happens once, before anything is drawn. */
export function initializeApp(): void {
  networkChecker();
  restartOnDisplaySizeChange();
  watchRefusals();
  watchUnansweredRequests();
  listenForTappedPushes();
  listenForRoutes();
  setUpDesktopInput();
  LogBox.ignoreAllLogs();
  // Libraries log what they send and receive; none of it belongs into a device's log.
  console.log = () => undefined;
}
