import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import { isIos } from '@/core/util/system';

/** Lets iOS ask the member whether the app may follow them across other apps. Nobody waits for the answer. */
export function askToTrack(): void {
  if (isIos) requestTrackingPermissionsAsync().catch(() => undefined);
}
