import type { Id } from '@/core/util/read';

import { get, MAY_REFUSE, PATIENT, post } from '../endpoint';
import { readCheckInResult, readLeaderboard, readLuckyTovoHome } from '../records/luckyTovo';
import type { CheckInResult, Leaderboard, LuckyTovoHome } from '../records/luckyTovo';
import { readMissionCategories, readMissionList } from '../records/luckyTovoMission';
import type { LuckyTovoMissionCategory, LuckyTovoMissionList } from '../records/luckyTovoMission';
import { readGiftBox, readGiftBoxItem, readRewardDetail } from '../records/luckyTovoReward';
import type { GiftBoxItem, LuckyTovoRewardDetail } from '../records/luckyTovoReward';
import { readIfThere } from '../records/sharedListing';
import { readStarRewards } from '../records/starRewards';
import type { StarRewardsSummary } from '../records/starRewards';
import { readVoucher } from '../records/voucher';
import type { Voucher } from '../records/voucher';
import type { Asker, Page } from './parameters';

// Star stages

export const getReward = get<Asker, StarRewardsSummary>('/v1/gamification/reward', readStarRewards);
export const postCheckClaim = post<Asker & { feature: string }>('/v1/gamification/check_claim', undefined, MAY_REFUSE);

interface StageClaim extends Asker {
  type: string;
  feature: string;
  id_ads?: Id;
  full_name?: string;
  whatsapp?: string;
  address?: string;
}
/** A claimed session answers with the voucher that pays its ticket. */
export const postClaim = post<StageClaim, Voucher | undefined>('/v1/gamification/claim', readVoucher, PATIENT);

// Points

export const getLuckyTovo = get<Asker, LuckyTovoHome | undefined>('/v2/gamification', readIfThere(readLuckyTovoHome));
export const postCheckInToday = post<Asker, CheckInResult | undefined>('/v2/gamification/checkin', readCheckInResult);
export const getLuckyTovoLeaderBoard = get<Asker & Page, Leaderboard>('/v2/gamification/leaderboard', readLeaderboard);
export const getLuckyTovoCategory = get<{ category: 'special' | 'daily' }, readonly LuckyTovoMissionCategory[]>(
  '/v2/gamification/mission_category',
  readMissionCategories,
);
export const getLuckyTovoMission = get<Asker & { id_mission_category: Id }, LuckyTovoMissionList>(
  '/v2/gamification/mission',
  readMissionList,
);
export const getGiftBox = get<Asker, readonly GiftBoxItem[]>('/v2/gamification/gift_box', readGiftBox);
export const postOpenLuckyBox = post<Asker & { id_reward_claimed: Id }, GiftBoxItem>(
  '/v2/gamification/open_luckyBox',
  readGiftBoxItem,
);
export const getRewardDetail = get<Asker & { id_reward: Id }, LuckyTovoRewardDetail>('/v2/gamification/reward', readRewardDetail);

interface RewardClaim extends Asker {
  id_reward: Id;
  full_name: string;
  email: string;
  address: string;
  phone: string;
}
export const postClaimReward = post<RewardClaim>('/v2/gamification/claim_reward', undefined, { ...PATIENT, ...MAY_REFUSE });
