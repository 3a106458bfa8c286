import { listOf, readId, readNumber, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface StarStage {
  /** "ROOKIE", "PRO", "MASTER" or "LEGEND" */
  type: string;
  /** In `current_stage`, the number of stars that the member has. In `next_stage`, the number that the member needs. */
  stars: number;
}

export interface StarMember {
  id_user: Id;
  full_name: string;
  current_stage: StarStage;
  /** The stages that the member hasn't reached yet, lowest first. Empty after the highest stage. */
  next_stage: readonly StarStage[];
}

export interface StarActivity {
  label: string;
  stars: number;
  /** The screen that a tap opens, in the format "Route" or "Route/category". */
  redirect: string;
}

export interface StarReward extends StarActivity {
  /** The stage that the reward belongs to. */
  type: string;
  /** The type of the reward: "vl_play", "vl_connect", "vl_connect_special_edition" and others. It is sent with the claim. */
  feature: string;
  background_img: string;
  description: readonly string[];
}

/** The older rewards programme, in which members collect stars instead of points. */
export interface StarRewardsSummary {
  about_reward: string;
  user: StarMember;
  available_activity: readonly StarActivity[];
  available_reward: readonly StarReward[];
}

const readStage = recordOf<StarStage>({ type: (value) => readText(value).toUpperCase(), stars: readNumber });

const ACTIVITY = { label: readText, stars: readNumber, redirect: readText };

export const readStarRewards = recordOf<StarRewardsSummary>({
  about_reward: readText,
  user: recordOf<StarMember>({
    id_user: readId,
    full_name: readText,
    current_stage: readStage,
    next_stage: listOf(readStage),
  }),
  available_activity: listOf(recordOf<StarActivity>(ACTIVITY)),
  available_reward: listOf(
    recordOf<StarReward>({
      ...ACTIVITY,
      type: readText,
      feature: readText,
      background_img: readText,
      description: readTexts,
    }),
  ),
});
