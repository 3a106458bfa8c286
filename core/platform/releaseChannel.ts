import Constants from 'expo-constants';
import { channel } from 'expo-updates';

import { readText } from '@/core/util/read';

/**
 * The channel that the running build was published to; null in development builds. A build without updates over the air
 * knows only what it was made for.
 */
export const releaseChannel: string | null = channel || readText(Constants.expoConfig?.extra?.channel) || null;
