import { addEventListener } from '@react-native-community/netinfo';

/** Tells at once, and at every change, whether the device is connected. */
export const onNetwork = (listener: (isConnected: boolean) => void): (() => void) =>
  // The first report comes before the device has looked, and says neither yes nor no.
  addEventListener(({ isConnected }) => isConnected !== null && listener(isConnected));
