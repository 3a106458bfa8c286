import { ask } from '@/core/api/ask';
import { postCheckClaim } from '@/core/api/endpoints/rewards';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { StarMember, StarReward } from '@/core/api/records/starRewards';
import { alertMessage } from '@/core/util/alertMessage';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screenProps';

const TOO_FEW_STARS = 'You’re not there yet..\nEarn more stars to claim this reward';

function claimRouteOf({ feature, type }: StarReward) {
  if (feature.includes('vl_play')) return 'ClaimAlbumList';
  if (feature.includes('vl_connect')) return 'ClaimSessionList';
  return type.toUpperCase() === 'LEGEND' ? 'ClaimRewardForm' : undefined;
}

interface Claim {
  userReward: StarMember;
  reward: StarReward;
  idUser?: Id;
  navigateTo: NavigateTo;
}

/** Opens the screen where a reward is claimed. Gives the reason where the member can't have it. */
export async function checkStarClaim({ userReward, reward, idUser, navigateTo }: Claim): Promise<string | undefined> {
  if (userReward.current_stage.stars < reward.stars) return TOO_FEW_STARS;
  const answer = await ask(postCheckClaim, { id_user: idUser, feature: reward.feature });
  if (outcomeOf(answer) === 'refused') return answer.message || TOO_FEW_STARS;
  const route = isAccepted(answer) ? claimRouteOf(reward) : undefined;
  if (route) navigateTo(route, { userReward, selectedReward: reward });
  else alertMessage();
  return undefined;
}
