/** Browsers have no launch screen. They show the page's background until the first screen is rendered. */
export async function keepLaunchScreen(): Promise<void> {}

export async function hideLaunchScreen(): Promise<void> {}
