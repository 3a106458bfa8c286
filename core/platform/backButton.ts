import { BackHandler, DeviceEventEmitter } from 'react-native';

/**
 * Adds a listener for the back button. The newest listener is called first. If it returns true, the others aren't called.
 * Returns a function that removes the listener.
 */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/**
 * Passes a press of the back button on to the screen below a sheet that is closing. Without this, the press would have no
 * effect, because Android sends it to the sheet's window until the sheet has disappeared.
 */
export const forwardBackPress = (): void => void DeviceEventEmitter.emit('hardwareBackPress');

/** Moves the app to the background, as Android does when there is no screen left to go back to. */
export const exitApp = (): void => BackHandler.exitApp();
