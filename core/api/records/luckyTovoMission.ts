import { listOf, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface LuckyTovoMissionCategory {
  id_mission_category: Id;
  /** "daily" or "special" */
  category: string;
  image: string;
  /** The number of points for all missions of this category together. */
  free_point: number;
}

export interface LuckyTovoMission {
  id_mission: Id;
  mission_name: string;
  quantity: number;
  completed_quantity: number;
  /** The text after the counts, such as "selesai" (done) in "1/3 selesai". */
  label_type: string;
  total_point: number;
  action_label: string;
  /**
   * The path of the screen where the member completes the mission. If the value is "video_creative", the app shows
   * instructions instead of a screen.
   */
  link: string;
}

/** The missions of one category. */
export interface LuckyTovoMissionList {
  detail: { name: string; description: string; banner: string; endDate: string };
  list: readonly LuckyTovoMission[];
}

export const readMissionCategories = listOf(
  recordOf<LuckyTovoMissionCategory>({
    id_mission_category: readId,
    category: readText,
    image: readText,
    free_point: readNumber,
  }),
);

export const readMissions = listOf(
  recordOf<LuckyTovoMission>({
    id_mission: readId,
    mission_name: readText,
    quantity: readNumber,
    completed_quantity: readNumber,
    label_type: readText,
    total_point: readNumber,
    action_label: readText,
    link: readText,
  }),
);

export const readMissionList = recordOf<LuckyTovoMissionList>({
  detail: recordOf<LuckyTovoMissionList['detail']>({
    name: readText,
    description: readText,
    banner: readText,
    endDate: readText,
  }),
  list: readMissions,
});
