import type { Id } from '@/core/util/read';

import { get, EXPECTS_REFUSAL, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readCheckInResult, readLeaderboard, readLuckyTovoHome } from '../records/luckyTovo';
import type { CheckInResult, Leaderboard, LuckyTovoHome } from '../records/luckyTovo';
import { readMissionCategories, readMissionList } from '../records/luckyTovoMission';
import type { LuckyTovoMissionCategory, LuckyTovoMissionList } from '../records/luckyTovoMission';
import { readGiftBox, readGiftBoxItem, readRewardDetail } from '../records/luckyTovoReward';
import type { GiftBoxItem, LuckyTovoRewardDetail } from '../records/luckyTovoReward';
import { readOptionalRecord } from '../records/sharedListing';
import { readStarRewards } from '../records/starRewards';
import type { StarRewardsSummary } from '../records/starRewards';
import { readVoucher } from '../records/voucher';
import type { Voucher } from '../records/voucher';

import type { UserParams, Page } from './parameters';

// Stars: the older rewards programme

export const getReward = get<UserParams, StarRewardsSummary>('/v1/gamification/reward', readStarRewards);
export const postCheckClaim = post<UserParams & { feature: string }>('/v1/gamification/check_claim', undefined, EXPECTS_REFUSAL);

interface StageClaim extends UserParams {
  type: string;
  feature: string;
  id_ads?: Id;
  full_name?: string;
  whatsapp?: string;
  address?: string;
}
/** Claims a reward. If the reward is a session, the result is a voucher that pays for the ticket. */
export const postClaim = post<StageClaim, Voucher | undefined>('/v1/gamification/claim', readVoucher, LONG_TIMEOUT);

// Points: the current rewards programme

export const getLuckyTovo = get<UserParams, LuckyTovoHome | undefined>('/v2/gamification', readOptionalRecord(readLuckyTovoHome));
export const postCheckInToday = post<UserParams, CheckInResult | undefined>('/v2/gamification/checkin', readCheckInResult);
export const getLuckyTovoLeaderBoard = get<UserParams & Page, Leaderboard>('/v2/gamification/leaderboard', readLeaderboard, LIST);
export const getLuckyTovoCategory = get<{ category: 'special' | 'daily' }, readonly LuckyTovoMissionCategory[]>(
  '/v2/gamification/mission_category',
  readMissionCategories,
  LIST,
);
export const getLuckyTovoMission = get<UserParams & { id_mission_category: Id }, LuckyTovoMissionList>(
  '/v2/gamification/mission',
  readMissionList,
);
export const getGiftBox = get<UserParams, readonly GiftBoxItem[]>('/v2/gamification/gift_box', readGiftBox, LIST);
export const postOpenLuckyBox = post<UserParams & { id_reward_claimed: Id }, GiftBoxItem>(
  '/v2/gamification/open_luckyBox',
  readGiftBoxItem,
);
export const getRewardDetail = get<UserParams & { id_reward: Id }, LuckyTovoRewardDetail>(
  '/v2/gamification/reward',
  readRewardDetail,
);

interface RewardClaim extends UserParams {
  id_reward: Id;
  full_name: string;
  email: string;
  address: string;
  phone: string;
}
export const postClaimReward = post<RewardClaim>('/v2/gamification/claim_reward', undefined, {
  ...LONG_TIMEOUT,
  ...EXPECTS_REFUSAL,
});
