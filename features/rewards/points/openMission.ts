import { getNotifMappingAction } from '@/core/services/linking/routeMapping';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { openEarningScreen } from '../openEarningScreen';

/** Opens the screen on which the member can complete a mission. Does nothing if the app has no such screen. */
export async function openMission(link: string, navigateTo: NavigateTo): Promise<void> {
  const target = await getNotifMappingAction({ url_mobile: 'internal_link', url: link });
  if (target?.to) openEarningScreen(target, navigateTo);
}
