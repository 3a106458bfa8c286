import Constants from 'expo-constants';
import { channel } from 'expo-updates';

import { readText } from '@/core/util/read';

/**
 * The release channel of the running build, or null in development builds. A build without over-the-air updates uses the
 * channel for which it was built.
 */
export const releaseChannel: string | null = channel || readText(Constants.expoConfig?.extra?.channel) || null;
