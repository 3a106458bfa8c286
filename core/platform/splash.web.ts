// Browsers have no launch screen, so these functions do nothing. Until the first screen is rendered, browsers show the page's
// background.

export async function keepLaunchScreen(): Promise<void> {}

export async function hideLaunchScreen(): Promise<void> {}
