/** Does nothing on phones. The function for browsers in `routeEvents.web.ts` lets end-to-end tests open any screen. */
export function listenForRoutes(): void {}
