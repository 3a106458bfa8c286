import Constants from 'expo-constants';

const configured = Constants.expoConfig?.runtimeVersion;

/** The number that the service's minimum version is compared with. */
export const runtimeVersion: string = typeof configured === 'string' ? configured : '';

/** A page starts with the code that its server has now. */
export const checkForUpdate = async (): Promise<boolean> => false;

export const fetchUpdate = async (): Promise<void> => reloadApp();

/** For what couldn't be loaded: a release takes away the files that open pages haven't loaded yet, and these have to start anew. */
export async function reloadIfOutdated(): Promise<void> {
  const page = await fetch('/', { cache: 'no-cache' }).then((response) => (response.ok ? response.text() : '')).catch(() => '');
  const [entry] = /[^"]+\/index-[^"]+\.js/.exec(page) ?? [];
  if (entry && !document.querySelector(`script[src="${entry}"]`)) await reloadApp();
}

/** Starts the app's code again. */
export async function reloadApp(): Promise<void> {
  window.location.reload();
}
