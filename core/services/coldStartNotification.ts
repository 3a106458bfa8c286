import { isExternalUrl } from '@/core/util/isExternalUrl';
import { isWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from './navigationService';
import { openExternally } from './opening/openExternally';
import type { RouteTarget } from './routeMapping';

/**
 * What was tapped before the app could open it. A start-up that decides where the app opens takes the route; a page
 * waits only until the app's own screens are there.
 */
let coldStartNotification: RouteTarget | null = null;
let waitingPage: string | null = null;

/** "none" while the app starts up, then whether a guest or a member uses it. */
let activeUserType: 'none' | 'guest' | 'member' = 'none';

const openRoute = ({ to, payload }: RouteTarget) => NavigationService.navigate(to, payload);

/** Opens a tapped target, or hands it to the start-up that is running or that the next sign-in brings. */
export function openAfterStart(target: RouteTarget): void {
  if (activeUserType === 'member') openRoute(target);
  else coldStartNotification = target;
}

export function openPageAfterStart(url: string, open: () => void): void {
  if (activeUserType === 'none') waitingPage = url;
  else open();
}

/** It would be lost if the app's code started anew. */
export const isTargetWaiting = (): boolean => coldStartNotification !== null || waitingPage !== null;

export function takeColdStartNotification(): RouteTarget | null {
  const taken = coldStartNotification;
  coldStartNotification = null;
  return taken;
}

export function startUpBegan(): void {
  activeUserType = 'none';
}

/** Everything that was tapped while the start-up had already decided opens now. */
export function startUpEnded(isMember: boolean): void {
  activeUserType = isMember ? 'member' : 'guest';
  const late = isMember ? takeColdStartNotification() : null;
  if (late) openRoute(late);

  const page = waitingPage;
  waitingPage = null;
  if (!isWebUrl(page)) return;
  if (isExternalUrl(page)) void openExternally(page);
  else NavigationService.navigate('BrowserScreenNoTab', { url: page });
}
