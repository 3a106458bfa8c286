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
 * Returns true if there is a newer over-the-air update. Development builds always return false, because they get their code from
 * the bundler.
 *
 * After a restart of the JavaScript code, returns false until the phone ends the app. Otherwise, a mistake of the update server
 * could make the app restart forever. For example, if the server sends an update for another `runtimeVersion`, the phone downloads
 * it, but never uses it, and the next check reports it as new again.
 */
export const checkForUpdate = async (): Promise<boolean> =>
  isEnabled && latestContext.restartCount === 0 && (await checkForUpdateAsync()).isAvailable;

export async function fetchUpdate(): Promise<void> {
  await fetchUpdateAsync();
}

/**
 * Call this when a part of the app couldn't be loaded. In browsers, it reloads the page if there is a new release. On phones,
 * it does nothing, because all files are installed with the app.
 */
export const reloadIfOutdated = async (): Promise<void> => undefined;

/** Restarts the app's JavaScript code. */
export const reloadApp = (): Promise<void> => reloadAsync();
