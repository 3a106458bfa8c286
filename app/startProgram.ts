import { LogBox } from 'react-native';

import { followMouseAndKeys } from '@/core/platform/mouseAndKeys';
import { onNetwork } from '@/core/platform/network';
import { listenForTappedPushes } from '@/core/services/push';
import { watchRefusals } from '@/core/services/refusedRequests';
import { watchSilence } from '@/core/services/unansweredRequests';
import { NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { giveSecondTry } from '@/core/util/SecondTry';

import { listenForRoutes } from './routeEvents';

/** Tells the store at every change whether the device is connected, for as long as the app runs. */
function networkChecker(): void {
  onNetwork((isConnected) => {
    appStore.dispatch(settingDispatcher.setNetwork(isConnected ? NETWORK_ONLINE : NETWORK_OFFLINE));
    if (isConnected) giveSecondTry(false);
  });
}

/** What happens once, before anything is drawn. */
export function startProgram(): void {
  networkChecker();
  watchRefusals();
  watchSilence();
  listenForTappedPushes();
  listenForRoutes();
  followMouseAndKeys();
  LogBox.ignoreAllLogs();
  // Libraries log what they send and receive; none of it belongs into a device's log.
  console.log = () => undefined;
}
