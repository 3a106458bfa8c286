import { requireOptionalNativeModule } from 'expo';

import { isIos } from './system';

interface TrackingModule {
  requestPermissionsAsync: () => Promise<unknown>;
}

/** Lets iOS ask the member whether the app may follow them across other apps. Nobody waits for the answer. */
export function askToTrack(): void {
  if (!isIos) return;
  const consent = requireOptionalNativeModule<TrackingModule>('ExpoTrackingTransparency');
  consent?.requestPermissionsAsync().catch(() => undefined);
}
