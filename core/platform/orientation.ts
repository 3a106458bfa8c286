import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export const lockLandscape = (): Promise<void> => lockAsync(OrientationLock.LANDSCAPE);
export const lockPortrait = (): Promise<void> => lockAsync(OrientationLock.PORTRAIT_UP);
