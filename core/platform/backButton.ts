import { BackHandler } from 'react-native';

/**
 * Adds a listener for the back button. The newest listener is called first. If it returns true, the others aren't called.
 * Returns a function that removes the listener.
 */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Moves the app to the background, as Android does when there is no screen left to go back to. */
export const exitApp = (): void => BackHandler.exitApp();
