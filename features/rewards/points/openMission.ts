import { getNotifMappingAction } from '@/core/services/routeMapping';
import type { NavigateTo } from '@/ui/kit/screenProps';

/** Opens the place where a mission is done; nothing when the app has no such place. */
export async function openMission(link: string, navigateTo: NavigateTo): Promise<void> {
  const target = await getNotifMappingAction({ url_mobile: 'internal_link', url: link });
  if (!target?.to) return;
  // Back from there leads to the mission again, and not to the first tab.
  const payload = target.to === 'TimelineScreen' ? { ...target.payload, allowBack: true } : target.payload;
  navigateTo(target.to, payload);
}
