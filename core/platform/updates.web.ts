import Constants from 'expo-constants';

const configured = Constants.expoConfig?.runtimeVersion;

/** The number that the service's minimum version is compared with. */
export const runtimeVersion: string = typeof configured === 'string' ? configured : '';

/** A page always runs the code that its server has now. */
export const checkForUpdate = async (): Promise<boolean> => false;

export const fetchUpdate = async (): Promise<void> => reloadApp();

/** Starts the app's code again. */
export async function reloadApp(): Promise<void> {
  window.location.reload();
}
