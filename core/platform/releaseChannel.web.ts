/** The browser build isn't published to the channels of the update service. */
export const releaseChannel: string | null = null;
