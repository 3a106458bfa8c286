import { LogBox } from 'react-native';

import { onNetwork } from '@/core/platform/network';
import { listenForTappedPushes } from '@/core/services/push';
import { allowRoutes } from '@/core/services/routeMapping';
import { NETWORK_BUSY, NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

import { sharedRoutes } from './routes';

const BUSY_FOR = 5000;

/** Tells the store at every change whether the device is connected, for as long as the app runs. */
export function networkChecker(): void {
  let isConnected = true;
  const report = () => appStore.dispatch(settingDispatcher.setNetwork(isConnected ? NETWORK_ONLINE : NETWORK_OFFLINE));
  onNetwork((value) => {
    isConnected = value;
    report();
  });

  // The device may stay connected while the service is busy: without a report of its own the app would never come back.
  let timer: ReturnType<typeof setTimeout> | undefined;
  appStore.subscribe(() => {
    if (appStore.getState().setting.network !== NETWORK_BUSY || timer) return;
    timer = setTimeout(() => {
      timer = undefined;
      if (appStore.getState().setting.network === NETWORK_BUSY) report();
    }, BUSY_FOR);
  });
}

/** What happens once, before anything is drawn. */
export function startProgram(): void {
  networkChecker();
  allowRoutes([...Object.keys(sharedRoutes), 'ExploreScreen']);
  listenForTappedPushes();
  LogBox.ignoreAllLogs();
  // Libraries log what they send and receive; none of it belongs into a device's log.
  console.log = () => undefined;
}
