import Constants from 'expo-constants';
import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync, runtimeVersion as running } from 'expo-updates';

const configured = Constants.expoConfig?.runtimeVersion;

/**
 * The number that the service's minimum version is compared with. In builds without updates over the air the library's own
 * is empty.
 */
export const runtimeVersion: string = running || (typeof configured === 'string' ? configured : '');

/** Whether the update service has newer app code. Development builds take theirs from the bundler. */
export const checkForUpdate = async (): Promise<boolean> => isEnabled && (await checkForUpdateAsync()).isAvailable;

export async function fetchUpdate(): Promise<void> {
  await fetchUpdateAsync();
}

/** For what couldn't be loaded. Phones have all the app's files from the start. */
export const reloadIfOutdated = async (): Promise<void> => undefined;

/** Starts the app's code again. */
export const reloadApp = (): Promise<void> => reloadAsync();
