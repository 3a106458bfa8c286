import { getNotifMappingAction } from '@/core/services/routeMapping';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { openEarningScreen } from '../openEarningScreen';

/** Opens the place where a mission is done; nothing when the app has no such place. */
export async function openMission(link: string, navigateTo: NavigateTo): Promise<void> {
  const target = await getNotifMappingAction({ url_mobile: 'internal_link', url: link });
  if (target?.to) openEarningScreen(target, navigateTo);
}
