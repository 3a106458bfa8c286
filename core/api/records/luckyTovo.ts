import { listOf, optional, readFields, readFlag, readId, readNumber, readPresence, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readMissionCategories } from './luckyTovoMission';
import type { LuckyTovoMissionCategory } from './luckyTovoMission';
import { readRewards } from './luckyTovoReward';
import type { LuckyTovoReward } from './luckyTovoReward';

/** One of the seven days for which members get points when they check in. */
export interface DailyCheckIn {
  day: number;
  checked_in: boolean;
  /** True if the member also gets a lucky box on this day. */
  lucky_box: boolean;
  point: number;
}

export interface LeaderboardEntry {
  id_user: Id;
  full_name: string;
  profile_picture: string;
  total_point: number;
  position: number;
  /** How the member's rank has changed: "up" (better), "down" (worse) or "constant". */
  latest_position: string;
}

/** The points and the rank of the signed-in member. */
export interface OwnRank {
  full_name: string;
  profile_picture: string;
  total_point: number;
  leaderboard_position: number;
}

export interface Leaderboard extends OwnRank {
  id_user: Id;
  /** One page of the leaderboard. */
  leaderboard: readonly LeaderboardEntry[];
}

/** The points programme, including the signed-in member's progress. */
export interface LuckyTovoHome extends OwnRank {
  /** True if the member's gift box contains a lucky box. */
  lucky_box: boolean;
  /** True if the member has already checked in today. */
  checked_in: boolean;
  is_started: boolean;
  is_expired: boolean;
  endDate: string;
  daily_checkin: readonly DailyCheckIn[];
  list_reward: readonly LuckyTovoReward[];
  mission_category: readonly LuckyTovoMissionCategory[];
  /** Only the first members of the leaderboard. */
  leaderboard: readonly LeaderboardEntry[];
}

/** The reward for today's check-in. */
export interface CheckInResult {
  lucky_box: boolean;
  point: number;
}

const readEntries = listOf(
  recordOf<LeaderboardEntry>({
    id_user: readId,
    full_name: readText,
    profile_picture: readText,
    total_point: readNumber,
    position: readNumber,
    latest_position: readText,
  }),
);

const RANK_FIELDS = {
  full_name: readText,
  profile_picture: readText,
  total_point: readNumber,
  leaderboard_position: readNumber,
};

export const readLeaderboard = recordOf<Leaderboard>({ ...RANK_FIELDS, id_user: readId, leaderboard: readEntries });

export const readLuckyTovoHome = recordOf<LuckyTovoHome>({
  ...RANK_FIELDS,
  lucky_box: readPresence,
  checked_in: readPresence,
  // If the service doesn't send this field, the programme has already started.
  is_started: (value) => (value ?? '') === '' || readPresence(value),
  is_expired: readPresence,
  endDate: readText,
  daily_checkin: listOf(
    recordOf<DailyCheckIn>({ day: readNumber, checked_in: readPresence, lucky_box: readFlag, point: readNumber }),
  ),
  list_reward: readRewards,
  mission_category: readMissionCategories,
  leaderboard: readEntries,
});

const readCheckInReward = optional(recordOf<CheckInResult>({ lucky_box: readFlag, point: readNumber }));

export const readCheckInResult = (result: unknown): CheckInResult | undefined => readCheckInReward(readFields(result).checked_in);
