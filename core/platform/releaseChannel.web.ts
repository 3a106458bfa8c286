import Constants from 'expo-constants';

import { readText } from '@/core/util/read';

/** The release channel of this build. Not read from `expo-updates`, because browsers receive no over-the-air updates. */
export const releaseChannel: string | null = readText(Constants.expoConfig?.extra?.channel) || null;
