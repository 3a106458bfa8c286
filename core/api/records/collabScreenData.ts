import { listOf, recordOf } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureAbout } from './featureAbout';
import type { FeatureAbout } from './featureAbout';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** The members and projects that are open for a collaboration. Lists that weren't requested are empty. */
export interface CollabScreenData {
  readonly about: FeatureAbout;
  readonly collaborator: readonly FollowEntry[];
  readonly collaboration: readonly AdRecord[];
}

/** Reads the data from a response or from the phone's cache. */
export const readCollabScreenData = recordOf<CollabScreenData>({
  about: readFeatureAbout,
  collaborator: listOf(readFollowEntry),
  collaboration: readAdRecords,
});
