import type { RouteTarget } from '@/core/services/routeMapping';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/**
 * Opens the screen on which the member can earn points or stars. From the timeline, "Back" then returns here instead of
 * opening the first tab.
 */
export function openEarningScreen({ to, payload }: RouteTarget, navigateTo: NavigateTo): void {
  navigateTo(to, to === 'TimelineScreen' ? { ...payload, allowBack: true } : payload);
}
