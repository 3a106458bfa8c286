import { listOf, optional, readId, readNumber, readPresence, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';
import { readMissions } from './luckyTovoMission';
import type { LuckyTovoMission } from './luckyTovoMission';

/** Something that points are exchanged for. */
export interface LuckyTovoReward {
  id_reward: Id;
  reward_name: string;
  image: string;
  /** Its price. */
  total_point: number;
  available_stock: number;
}

export interface LuckyTovoRewardDetail {
  detail: LuckyTovoReward & {
    endDate: string;
    /** What has to be done first; missing where points are enough. */
    mission_target?: readonly LuckyTovoMission[];
    winner: readonly FollowEntry[];
    additional_data: { description: string; specification: readonly string[]; reward_by: string };
  };
  /** The asking member's points, and whether they have had this reward. */
  user: { total_point: number; claimed: boolean };
}

/** Something in a member's gift box, and what an opened lucky box held. */
export interface GiftBoxItem {
  /** "lucky_box", "gift_box" for a voucher, or "reward" */
  type: string;
  /** Which kind of prize it is. */
  id_reward: Id;
  /** Names this one item. */
  id_reward_claimed: Id;
  reward_name: string;
  image: string;
  point: number;
  additional_data: { id_voucher_code?: Id };
}

const REWARD = {
  id_reward: readId,
  reward_name: readText,
  image: readText,
  total_point: readNumber,
  available_stock: readNumber,
};

export const readRewards = listOf(recordOf<LuckyTovoReward>(REWARD));

export const readRewardDetail = recordOf<LuckyTovoRewardDetail>({
  detail: recordOf<LuckyTovoRewardDetail['detail']>({
    ...REWARD,
    endDate: readText,
    mission_target: optional(readMissions),
    winner: listOf(readFollowEntry),
    additional_data: recordOf<LuckyTovoRewardDetail['detail']['additional_data']>({
      description: readText,
      specification: readTexts,
      reward_by: readText,
    }),
  }),
  user: recordOf<LuckyTovoRewardDetail['user']>({ total_point: readNumber, claimed: readPresence }),
});

export const readGiftBoxItem = recordOf<GiftBoxItem>({
  type: readText,
  id_reward: readId,
  id_reward_claimed: readId,
  reward_name: readText,
  image: readText,
  point: readNumber,
  additional_data: recordOf<GiftBoxItem['additional_data']>({ id_voucher_code: optional(readId) }),
});

export const readGiftBox = listOf(readGiftBoxItem);
