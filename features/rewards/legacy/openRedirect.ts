import type { StarMember, StarReward } from '@/core/api/records/starRewards';
import { readTarget } from '@/core/services/linking/routeMapping';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { openEarningScreen } from '../openEarningScreen';

/**
 * Opens the screen to which a reward or an activity leads. `redirect` has the format "Route" or "Route/category". Does
 * nothing if the app has no such route.
 */
export function openRedirect(
  redirect: string,
  navigateTo: NavigateTo,
  claim?: { reward: StarReward; userReward: StarMember },
): void {
  const [screen = '', category] = redirect.split('/');
  const target = readTarget(screen, [['category', category || claim?.reward.type]]);
  if (!target) return;
  // `RewardScreen` needs the whole record of the reward. `redirect` is only a short text, so pass the record in `claim`.
  if (claim && target.to === 'RewardScreen') navigateTo('RewardScreen', claim);
  else openEarningScreen(target, navigateTo);
}
