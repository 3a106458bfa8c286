import Constants from 'expo-constants';

import { readText } from '@/core/util/read';

/**
 * The release channel for which this build was made. On phones, the channel comes from `expo-updates`. But that package is
 * for over-the-air updates, which browsers don't receive.
 */
export const releaseChannel: string | null = readText(Constants.expoConfig?.extra?.channel) || null;
