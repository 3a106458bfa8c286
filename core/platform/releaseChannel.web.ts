import Constants from 'expo-constants';

import { readText } from '@/core/util/read';

/** The release channel for which the browser build was made. Browsers receive no over-the-air updates. */
export const releaseChannel: string | null = readText(Constants.expoConfig?.extra?.channel) || null;
