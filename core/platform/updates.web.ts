import Constants from 'expo-constants';

const configured = Constants.expoConfig?.runtimeVersion;

/** The version that is compared with the service's minimum version. */
export const runtimeVersion: string = typeof configured === 'string' ? configured : '';

/** In browsers, there is never an update to fetch, because each page load already uses the latest code. */
export const fetchUpdate = async (): Promise<boolean> => false;

export async function reloadApp(): Promise<void> {
  window.location.reload();
}
