import Constants from 'expo-constants';
import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  latestContext,
  reloadAsync,
  runtimeVersion as running,
} from 'expo-updates';

const configured = Constants.expoConfig?.runtimeVersion;

/**
 * The version that is compared with the service's minimum version. In builds without over-the-air updates, `expo-updates`
 * returns no version. So the version from the app's configuration is used there.
 */
export const runtimeVersion: string = running || (typeof configured === 'string' ? configured : '');

/**
 * Downloads the latest over-the-air update. Resolves with false if there is none. Development builds have no updates, because
 * they get their code from the bundler.
 *
 * After a restart of the JavaScript code, resolves with false until the phone ends the app. Otherwise, a mistake of the update
 * server could make the app restart forever. For example, if the server sends an update for another `runtimeVersion`, the phone
 * downloads it, but never uses it, and the next check reports it as new again.
 */
export async function fetchUpdate(): Promise<boolean> {
  if (!isEnabled || latestContext.restartCount > 0 || !(await checkForUpdateAsync()).isAvailable) return false;
  await fetchUpdateAsync();
  return true;
}

/** Restarts the app's JavaScript code. */
export const reloadApp = (): Promise<void> => reloadAsync();
