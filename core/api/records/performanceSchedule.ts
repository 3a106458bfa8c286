import { listOf, readFlag, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** A concert that a member has announced. */
export interface PerformanceSchedule {
  id_schedule: Id;
  id_user: Id;
  event_name: string;
  event_location: string;
  /** Local time in the format "YYYY-MM-DD HH:mm". */
  event_date: string;
  /** 1 if all followers were notified, otherwise 0. */
  broadcast_notif: 0 | 1;
  /** The name of the member who performs. */
  full_name: string;
  profile_picture: string;
}

const readSchedule = recordOf<PerformanceSchedule>({
  id_schedule: readId,
  id_user: readId,
  event_name: readText,
  event_location: readText,
  event_date: readText,
  broadcast_notif: (value) => (readFlag(value) ? 1 : 0),
  full_name: readText,
  profile_picture: readText,
});

export const readPerformanceSchedules = listOf(readSchedule);
