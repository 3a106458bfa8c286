import { readFlag, readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

/** What the member has collected stars for. */
interface StarReward {
  /** The stage that it belongs to. */
  type: string;
  label: string;
  stars: number;
  /** Says what kind of thing is claimed. */
  feature: string;
  redirect: string;
  background_img: string;
  description: readonly string[];
}

interface StarClaimParams {
  selectedReward?: StarReward;
  userReward?: StarHolder;
}

/** The member's side of the stars. */
interface StarHolder {
  id_user: Id;
  full_name: string;
  current_stage: StarStage;
  next_stage: readonly StarStage[];
}

interface StarStage {
  type: string;
  stars: number;
}

/** What the form of a claim shows of a points reward. */
interface PointsReward {
  id_reward: Id;
  image: string;
  reward_name: string;
  total_point: number;
}

interface Voucher {
  id_voucher_code: Id;
  voucher_code: string;
  voucher_category: string;
}

/** `isExpired`: the whole programme is over. */
export interface RewardRoutes {
  InviteFriendsScreen: undefined;
  VoucherListScreen: undefined;
  /** Loads the voucher when it is given only the id. */
  VoucherDetailScreen: { voucher?: Voucher; id_voucher_code?: Id };
  MyRewardScreen: undefined;
  RewardScreen: { reward?: StarReward; userReward?: StarHolder };
  ClaimAlbumList: StarClaimParams;
  ClaimSessionList: StarClaimParams;
  ClaimRewardForm: StarClaimParams;
  /** The section to scroll to. */
  LuckyTovoScreen: { target?: 'reward' | 'mission' | 'ranking' } | undefined;
  MissionScreen: { category?: 'daily' | 'special'; isExpired?: boolean } | undefined;
  /** `idMission` is the category's. */
  MissionCategoryDetailScreen: { idMission?: Id; isExpired?: boolean };
  ListRankingScreen: undefined;
  LuckyBoxScreen: undefined;
  RewardDetailScreen: { id_reward?: Id; isExpired?: boolean };
  ClaimRewardScreen: { reward?: PointsReward };
  SuccessClaimRewardScreen: undefined;
}

export const rewardLinks: LinkParameters<RewardRoutes> = {
  InviteFriendsScreen: {},
  VoucherListScreen: {},
  VoucherDetailScreen: { id_voucher_code: readId },
  MyRewardScreen: {},
  RewardScreen: {},
  ClaimAlbumList: {},
  ClaimSessionList: {},
  ClaimRewardForm: {},
  LuckyTovoScreen: { target: oneOf('reward', 'mission', 'ranking') },
  MissionScreen: { category: oneOf('daily', 'special'), isExpired: readFlag },
  MissionCategoryDetailScreen: { idMission: readId, isExpired: readFlag },
  ListRankingScreen: {},
  LuckyBoxScreen: {},
  RewardDetailScreen: { id_reward: readId, isExpired: readFlag },
  ClaimRewardScreen: {},
  SuccessClaimRewardScreen: {},
};
