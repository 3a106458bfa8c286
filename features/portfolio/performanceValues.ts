import type { Journey } from '@/core/api/records/journey';

import type { ExperiencePhoto } from './photos';

export interface PerformanceValues {
  title: string;
  role: string;
  company: string;
  event_location: string;
  /** "MM/YYYY" or "DD/MM/YYYY". An existing date can also have a format that the app can't read. */
  event_date: string;
  description: string;
  photos: readonly ExperiencePhoto[];
}

/** Returns the initial values of both forms. They are empty for a new performance. */
export const performanceValuesOf = (experience?: Journey): PerformanceValues => ({
  title: experience?.title ?? '',
  role: experience?.additional_data.role ?? '',
  company: experience?.additional_data.company ?? '',
  event_location: experience?.additional_data.event_location ?? '',
  event_date: experience?.additional_data.event_date ?? '',
  description: experience?.description ?? '',
  photos: (experience?.additional_data.media ?? []).map((uri) => ({ uri })),
});
