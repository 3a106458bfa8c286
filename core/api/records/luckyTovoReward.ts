import { listOf, optional, readId, readNumber, readPresence, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';
import { readMissions } from './luckyTovoMission';
import type { LuckyTovoMission } from './luckyTovoMission';

/** A reward that members can get for their points. */
export interface LuckyTovoReward {
  id_reward: Id;
  reward_name: string;
  image: string;
  /** The price in points. */
  total_point: number;
  available_stock: number;
}

export interface LuckyTovoRewardDetail {
  detail: LuckyTovoReward & {
    endDate: string;
    /** The missions that the member has to complete first. `undefined` if points are enough. */
    mission_target?: readonly LuckyTovoMission[];
    winner: readonly FollowEntry[];
    additional_data: { description: string; specification: readonly string[]; reward_by: string };
  };
  /** The signed-in member's points. `claimed` is true if the member has already claimed this reward. */
  user: { total_point: number; claimed: boolean };
}

/** An item in a member's gift box. The content of an opened lucky box has the same format. */
export interface GiftBoxItem {
  /** "lucky_box", "reward" or "gift_box". The value "gift_box" means a voucher. */
  type: string;
  /** The id of the reward. Several items can have the same reward. */
  id_reward: Id;
  /** The id of this item. Unlike `id_reward`, it is different for each item. */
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
