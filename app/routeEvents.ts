/** Only a page has what drives it from outside. */
export function listenForRoutes(): void {}
