import { isExternalUrl } from '@/core/util/isExternalUrl';
import { isWebAddress } from '@/core/util/isWebAddress';

import { NavigationService } from './navigationService';
import { openOutside } from './opening/openOutside';
import type { RouteTarget } from './routeMapping';

/**
 * What was tapped before the app could open it. A start-up that decides where the app opens takes the route; a page
 * waits only until the app's own screens are there.
 */
let coldStartNotification: RouteTarget | null = null;
let waitingPage: string | null = null;

/** "none" while the app starts up, then whether a guest or a member uses it. */
let opensFor: 'none' | 'guest' | 'member' = 'none';

const openRoute = ({ to, payload }: RouteTarget) => NavigationService.navigate(to, payload);

/** Opens a tapped target, or hands it to the start-up that is running or that the next sign-in brings. */
export function openWhenStarted(target: RouteTarget): void {
  if (opensFor === 'member') openRoute(target);
  else coldStartNotification = target;
}

export function openPageWhenStarted(address: string, open: () => void): void {
  if (opensFor === 'none') waitingPage = address;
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
  opensFor = 'none';
}

/** Everything that was tapped while the start-up had already decided opens now. */
export function startUpEnded(isMember: boolean): void {
  opensFor = isMember ? 'member' : 'guest';
  const late = isMember ? takeColdStartNotification() : null;
  if (late) openRoute(late);

  const page = waitingPage;
  waitingPage = null;
  if (!isWebAddress(page)) return;
  if (isExternalUrl(page)) void openOutside(page);
  else NavigationService.navigate('BrowserScreenNoTab', { url: page });
}
