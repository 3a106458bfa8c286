import { channel } from 'expo-updates';

/** The channel that the running build was published to; null in development builds. */
export const releaseChannel: string | null = channel || null;
