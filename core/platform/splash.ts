import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the phone's launch screen visible until `hideLaunchScreen` is called. */
export async function keepLaunchScreen(): Promise<void> {
  await preventAutoHideAsync();
}

export async function hideLaunchScreen(): Promise<void> {
  hide();
}
