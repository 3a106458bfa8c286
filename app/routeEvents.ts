/** Does nothing on phones. In browsers, end-to-end tests open screens this way (see routeEvents.web.ts). */
export function listenForRoutes(): void {}
