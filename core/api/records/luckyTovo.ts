import { listOf, optional, readFields, readFlag, readId, readNumber, readPresence, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readMissionCategories } from './luckyTovoMission';
import type { LuckyTovoMissionCategory } from './luckyTovoMission';
import { readRewards } from './luckyTovoReward';
import type { LuckyTovoReward } from './luckyTovoReward';

/** One day of the strip of seven. */
export interface DailyCheckIn {
  day: number;
  checked_in: boolean;
  /** It gives a lucky box too. */
  lucky_box: boolean;
  point: number;
}

/** A member in the ranking. */
export interface LeaderboardEntry {
  id_user: Id;
  full_name: string;
  profile_picture: string;
  total_point: number;
  position: number;
  /** Where the member came from: "up", "down" or "constant" */
  latest_position: string;
}

/** Where the asking member stands. */
export interface OwnRank {
  full_name: string;
  profile_picture: string;
  total_point: number;
  leaderboard_position: number;
}

export interface Leaderboard extends OwnRank {
  id_user: Id;
  /** One page of it. */
  leaderboard: readonly LeaderboardEntry[];
}

/** The points programme as one member sees it. */
export interface LuckyTovoHome extends OwnRank {
  /** Something waits in the gift box. */
  lucky_box: boolean;
  /** Today is done. */
  checked_in: boolean;
  is_started: boolean;
  is_expired: boolean;
  endDate: string;
  daily_checkin: readonly DailyCheckIn[];
  list_reward: readonly LuckyTovoReward[];
  mission_category: readonly LuckyTovoMissionCategory[];
  /** The first few. */
  leaderboard: readonly LeaderboardEntry[];
}

/** What a check-in gave. */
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
  // Only a programme that is yet to begin says so.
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
