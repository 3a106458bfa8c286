import type { ProfileProgress } from '@/core/api/records/profileDetail';

type Progress = Pick<ProfileProgress, 'completed' | 'total_progress'>;

/** Returns how complete a profile is, in percent. A profile without any completed task counts as 40 %. */
export const completionPercent = ({ completed, total_progress: total }: Progress): number =>
  total > 0 ? Math.min(100, 40 + (60 / total) * completed) : 40;
