import type { LuckyTovoReward } from '@/core/api/records/luckyTovoReward';
import type { StarMember, StarReward } from '@/core/api/records/starRewards';
import { readFlag, readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

interface StarClaimParams {
  selectedReward?: StarReward;
  userReward?: StarMember;
}

/** If a route has the parameter `isExpired`, it is true if the whole points programme has ended. */
export interface RewardRoutes {
  InviteFriendsScreen: undefined;
  MyRewardScreen: undefined;
  RewardScreen: { reward?: StarReward; userReward?: StarMember };
  ClaimAlbumList: StarClaimParams;
  ClaimSessionList: StarClaimParams;
  ClaimRewardForm: StarClaimParams;
  /** `target` is the section to which the screen scrolls. */
  LuckyTovoScreen: { target?: 'reward' | 'mission' | 'ranking' } | undefined;
  /**
   * If `category` is missing or "daily", the screen opens with the daily missions. Otherwise, it opens with the special
   * missions.
   */
  MissionScreen: { category?: string; isExpired?: boolean } | undefined;
  /** `idMission` isn't the id of a mission, but of a category of missions. */
  MissionCategoryDetailScreen: { idMission?: Id; isExpired?: boolean };
  ListRankingScreen: undefined;
  LuckyBoxScreen: undefined;
  RewardDetailScreen: { id_reward?: Id; isExpired?: boolean };
  ClaimRewardScreen: { reward?: LuckyTovoReward };
  SuccessClaimRewardScreen: undefined;
}

export const rewardLinks: LinkParameters<RewardRoutes> = {
  InviteFriendsScreen: {},
  MyRewardScreen: {},
  RewardScreen: {},
  ClaimAlbumList: {},
  ClaimSessionList: {},
  ClaimRewardForm: {},
  LuckyTovoScreen: { target: oneOf('reward', 'mission', 'ranking') },
  MissionScreen: { category: readText, isExpired: readFlag },
  MissionCategoryDetailScreen: { idMission: readId, isExpired: readFlag },
  ListRankingScreen: {},
  LuckyBoxScreen: {},
  RewardDetailScreen: { id_reward: readId, isExpired: readFlag },
  ClaimRewardScreen: {},
  SuccessClaimRewardScreen: {},
};
