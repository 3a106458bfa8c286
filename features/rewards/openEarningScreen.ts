import type { RouteTarget } from '@/core/services/routeMapping';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/** Opens the place where points or stars are earned. Back from there leads here again, and not to the first tab. */
export function openEarningScreen({ to, payload }: RouteTarget, navigateTo: NavigateTo): void {
  navigateTo(to, to === 'TimelineScreen' ? { ...payload, allowBack: true } : payload);
}
