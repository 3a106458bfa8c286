import type { Id } from '@/core/util/read';

import { get, post } from '../endpoint';
import type { Asker, Page } from './parameters';

// Star stages

export const getReward = get<Asker>('/v1/gamification/reward');
export const postCheckClaim = post<Asker & { feature: string }>('/v1/gamification/check_claim');

interface StageClaim extends Asker {
  type: string;
  feature: string;
  id_ads?: Id;
  full_name?: string;
  whatsapp?: string;
  address?: string;
}
export const postClaim = post<StageClaim>('/v1/gamification/claim');

// Points

export const getLuckyTovo = get<Asker>('/v2/gamification');
export const postCheckInToday = post<Asker>('/v2/gamification/checkin');
export const getLuckyTovoLeaderBoard = get<Asker & Page>('/v2/gamification/leaderboard');
export const getLuckyTovoCategory = get<{ category: 'special' | 'daily' }>('/v2/gamification/mission_category');
export const getLuckyTovoMission = get<Asker & { id_mission_category: Id }>('/v2/gamification/mission');
export const getGiftBox = get<Asker>('/v2/gamification/gift_box');
export const postOpenLuckyBox = post<Asker & { id_reward_claimed: Id }>('/v2/gamification/open_luckyBox');
export const getRewardDetail = get<Asker & { id_reward: Id }>('/v2/gamification/reward');

interface RewardClaim extends Asker {
  id_reward: Id;
  full_name: string;
  email: string;
  address: string;
  phone: string;
}
export const postClaimReward = post<RewardClaim>('/v2/gamification/claim_reward');
