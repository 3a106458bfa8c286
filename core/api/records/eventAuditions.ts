/*
 * Builds one record from an untyped value: a pair of titles and two lists of listings, both
 * converted by `readAdRecords`, so their entries have the same shape.
 */
import { recordOf } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureTitles } from './featureTitles';
import type { FeatureTitles } from './featureTitles';

export interface EventAuditions {
  about: FeatureTitles;
  event_audition: readonly AdRecord[];
  /** Events and auditions that are over. */
  prev_event_audition: readonly AdRecord[];
}

export const readEventAuditions = recordOf<EventAuditions>({
  about: readFeatureTitles,
  event_audition: readAdRecords,
  prev_event_audition: readAdRecords,
});
