import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import { isIos } from '@/core/util/system';

import { whenAppActive } from './whenAppActive';

/**
 * On iOS, asks the member whether the app may track them across other apps. Waits until the app is in front, because iOS
 * refuses earlier requests without asking the member.
 */
export function requestTracking(): void {
  if (isIos) whenAppActive(() => void requestTrackingPermissionsAsync().catch(() => undefined));
}
