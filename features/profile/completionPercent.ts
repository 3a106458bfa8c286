import type { ProfileProgress } from '@/core/api/records/profileDetail';

type Progress = Pick<ProfileProgress, 'completed' | 'total_progress'>;

/** In percent. Nobody begins at nothing: even an empty profile has its name. */
export const completionPercent = ({ completed, total_progress: total }: Progress): number =>
  total > 0 ? Math.min(100, 40 + (60 / total) * completed) : 40;
