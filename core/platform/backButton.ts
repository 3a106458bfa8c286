import { BackHandler, DeviceEventEmitter } from 'react-native';

/** The handler that was added last is asked first; one that gives true ends the press. */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Hands a press on that a window of its own took although it was on its way out. */
export const forwardBackPress = (): void => void DeviceEventEmitter.emit('hardwareBackPress');

/** Puts the app into the background, as Android does on the last back press. */
export const exitApp = (): void => BackHandler.exitApp();
