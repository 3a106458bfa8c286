import { postCheckClaim } from '@/core/api/endpoints/rewards';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { StarMember, StarReward } from '@/core/api/records/starRewards';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';

const TOO_FEW_STARS = 'You’re not there yet..\nEarn more stars to claim this reward';

function claimRouteOf({ feature, type }: StarReward): Check['route'] {
  if (feature.includes('vl_play')) return 'ClaimAlbumList';
  if (feature.includes('vl_connect')) return 'ClaimSessionList';
  return type.toUpperCase() === 'LEGEND' ? 'ClaimRewardForm' : undefined;
}

interface Check {
  /** The screen on which the reward can be claimed. */
  route?: 'ClaimAlbumList' | 'ClaimSessionList' | 'ClaimRewardForm';
  /**
   * The reason why the member can't claim the reward. If `route` and `reason` are both `undefined`, there was no response.
   */
  reason?: string;
}

export async function checkStarClaim(userReward: StarMember, reward: StarReward, idUser: Id): Promise<Check> {
  if (userReward.current_stage.stars < reward.stars) return { reason: TOO_FEW_STARS };
  const response = await sendRequest(postCheckClaim, { id_user: idUser, feature: reward.feature });
  if (outcomeOf(response) === 'none') return {};
  const route = isAccepted(response) ? claimRouteOf(reward) : undefined;
  // Some rewards can't be claimed in the app. In this case, the message in the response explains how to get the reward.
  return route ? { route } : { reason: response.message || TOO_FEW_STARS };
}
