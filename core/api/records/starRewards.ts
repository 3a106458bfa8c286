import { listOf, readId, readNumber, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface StarStage {
  /** "ROOKIE", "PRO", "MASTER" or "LEGEND" */
  type: string;
  /** Of the current stage what the member has, of the next ones what they take. */
  stars: number;
}

export interface StarMember {
  id_user: Id;
  full_name: string;
  current_stage: StarStage;
  /** Lowest first; none at the top. */
  next_stage: readonly StarStage[];
}

export interface StarActivity {
  label: string;
  stars: number;
  /** A route's name, perhaps with "/" and a category behind it. */
  redirect: string;
}

export interface StarReward extends StarActivity {
  /** The stage that it belongs to. */
  type: string;
  /** Sent with the claim; says what is given: "vl_play", "vl_connect", "vl_connect_special_edition", … */
  feature: string;
  background_img: string;
  description: readonly string[];
}

/** The older programme, in which a member collects stars. */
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
