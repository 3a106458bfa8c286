import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Leaves the phone's launch screen up until `hideLaunchScreen`. */
export async function keepLaunchScreen(): Promise<void> {
  await preventAutoHideAsync();
}

export async function hideLaunchScreen(): Promise<void> {
  hide();
}
