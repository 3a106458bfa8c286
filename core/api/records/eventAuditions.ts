import { recordOf } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureAbout } from './featureAbout';
import type { FeatureAbout } from './featureAbout';

export interface EventAuditions {
  about: FeatureAbout;
  event_audition: readonly AdRecord[];
  /** Events and auditions that are over. */
  prev_event_audition: readonly AdRecord[];
}

export const readEventAuditions = recordOf<EventAuditions>({
  about: readFeatureAbout,
  event_audition: readAdRecords,
  prev_event_audition: readAdRecords,
});
