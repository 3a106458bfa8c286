import type { RouteTarget } from '@/core/services/linking/routeMapping';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/**
 * Opens the screen on which the member can earn points or stars. On the timeline, "Back" normally opens the Explore tab.
 * With `allowBack`, "Back" returns to the rewards.
 */
export function openEarningScreen({ to, payload }: RouteTarget, navigateTo: NavigateTo): void {
  navigateTo(to, to === 'TimelineScreen' ? { ...payload, allowBack: true } : payload);
}
