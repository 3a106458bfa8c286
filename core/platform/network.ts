import { addEventListener } from '@react-native-community/netinfo';
import { AppState } from 'react-native';

/** Shorter losses aren't reported. Phones often lose their connection for a moment, for example when they wake up. */
const MIN_LOSS_MS = 3000;

/**
 * Reports whether the device is connected, at the start and after each change. The listener can't be removed.
 *
 * Many phones turn off their connection while they are locked. So a loss in the background is only reported if the phone is still
 * offline three seconds after the member has returned.
 */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  let isOffline = false;
  let lossTimer: ReturnType<typeof setTimeout> | undefined;
  const report = () => {
    clearTimeout(lossTimer);
    if (!isOffline) listener(true);
    else if (AppState.currentState !== 'background') lossTimer = setTimeout(() => listener(false), MIN_LOSS_MS);
  };
  addEventListener(({ isConnected }) => {
    // `isConnected` is null in the first event, which is sent before the device has checked its connection.
    if (isConnected === null) return;
    isOffline = !isConnected;
    report();
  });
  AppState.addEventListener('change', () => isOffline && report());
}
