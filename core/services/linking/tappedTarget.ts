import { viewerId } from '@/core/store/viewerId';

import { NavigationService } from '../navigationService';

import { getNotifMappingAction } from './routeMapping';
import type { DirectTarget, RouteRequest, RouteTarget } from './routeMapping';

let hasStarted = false;

/** The target of the latest tapped notification or link, if it can't be opened yet. */
let waitingTarget: RouteTarget | DirectTarget | undefined;

/** Web pages open as soon as the app has started. Screens also wait until a member is signed in. */
function openOrWait(target: RouteTarget | DirectTarget): void {
  if (!hasStarted || (target.to && !viewerId())) waitingTarget = target;
  else if (target.to) NavigationService.navigate(target.to, target.payload);
  else target.direct();
}

/**
 * Opens the screen or web page of a tapped notification or link, as soon as this is possible. Resolves with false if there is
 * nothing to open.
 */
export async function openTapped(request: RouteRequest): Promise<boolean> {
  const target = await getNotifMappingAction(request);
  if (target) openOrWait(target);
  return target !== undefined;
}

/** Call this when the app has started, and after each sign-in. */
export function openWaitingTarget(): void {
  hasStarted = true;
  const target = waitingTarget;
  waitingTarget = undefined;
  if (target) openOrWait(target);
}

/** Call this when Android removes the app's screens. The targets of later taps then wait until the app has started again. */
export function holdTappedTargets(): void {
  hasStarted = false;
}

export const isTargetWaiting = (): boolean => waitingTarget !== undefined;
