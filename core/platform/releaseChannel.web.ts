import Constants from 'expo-constants';

import { readText } from '@/core/util/read';

/**
 * The release channel for which this build was made. It is read from the app's configuration, not from `expo-updates` as on
 * phones, because browsers don't receive over-the-air updates.
 */
export const releaseChannel: string | null = readText(Constants.expoConfig?.extra?.channel) || null;
