import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import { isIos } from '@/core/util/system';

import { whenAppActive } from './whenAppActive';

/**
 * On iOS, asks the member whether the app may track them across other apps. The app must be in front, otherwise iOS refuses
 * without asking the member.
 */
export function requestTracking(): void {
  if (isIos) whenAppActive(() => void requestTrackingPermissionsAsync().catch(() => undefined));
}
