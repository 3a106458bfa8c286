import Constants from 'expo-constants';

import { readText } from '@/core/util/read';

/** The browser build isn't published to the update service: it knows only the channel that it was made for. */
export const releaseChannel: string | null = readText(Constants.expoConfig?.extra?.channel) || null;
