import { addEventListener } from '@react-native-community/netinfo';

/** Shorter losses aren't reported. Phones often lose their connection for a moment, for example when they wake up. */
const MIN_LOSS_MS = 3000;

/** Reports whether the device is connected, at the start and after each change. The listener can't be removed. */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  let lossTimer: ReturnType<typeof setTimeout> | undefined;
  addEventListener(({ isConnected }) => {
    // `isConnected` is null in the first event, which is sent before the device has checked its connection.
    if (isConnected === null) return;
    clearTimeout(lossTimer);
    if (isConnected) listener(true);
    else lossTimer = setTimeout(() => listener(false), MIN_LOSS_MS);
  });
}
