/** A browser shows the page's own background until the first screen is drawn, so there is nothing to keep or hide. */
export async function keepLaunchScreen(): Promise<void> {}

export async function hideLaunchScreen(): Promise<void> {}
