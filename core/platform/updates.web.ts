import Constants from 'expo-constants';

const configured = Constants.expoConfig?.runtimeVersion;

/** The version that is compared with the service's minimum version. */
export const runtimeVersion: string = typeof configured === 'string' ? configured : '';

/** In browsers, there is never an update to fetch, because each page load already uses the latest code. */
export const checkForUpdate = async (): Promise<boolean> => false;

export const fetchUpdate = async (): Promise<void> => reloadApp();

/**
 * Call this when a part of the app couldn't be loaded. Reloads the page if there is a new release, because a release removes
 * the files of the previous one.
 */
export async function reloadIfOutdated(): Promise<void> {
  const page = await fetch('/', { cache: 'no-cache' })
    .then((response) => (response.ok ? response.text() : ''))
    .catch(() => '');
  const [entry] = /[^"]+\/index-[^"]+\.js/.exec(page) ?? [];
  if (entry && !document.querySelector(`script[src="${entry}"]`)) await reloadApp();
}

export async function reloadApp(): Promise<void> {
  window.location.reload();
}
