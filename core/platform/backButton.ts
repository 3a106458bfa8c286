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
 * Sends a press of the back button to the screen below a sheet that is closing. On Android, the sheet's window still
 * receives the press, and not the screen.
 */
export const forwardBackPress = (): void => void DeviceEventEmitter.emit('hardwareBackPress');

/** Moves the app to the background, as Android does when there is no screen left to go back to. */
export const exitApp = (): void => BackHandler.exitApp();
