import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import { isIos } from '@/core/util/system';

import { whenAppActive } from './whenAppActive';

/**
 * Lets iOS ask the member whether the app may follow them across other apps. Nobody waits for the answer. Before the app is in
 * front, iOS would answer by itself and show nothing.
 */
export function requestTracking(): void {
  if (isIos) whenAppActive(() => void requestTrackingPermissionsAsync().catch(() => undefined));
}
