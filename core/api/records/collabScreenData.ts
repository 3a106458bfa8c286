import { listOf, recordOf } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureTitles } from './featureTitles';
import type { FeatureTitles } from './featureTitles';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** The members and projects that are open for a collaboration. Lists that weren't requested are empty. */
export interface CollabScreenData {
  readonly about: FeatureTitles;
  readonly collaborator: readonly FollowEntry[];
  readonly collaboration: readonly AdRecord[];
}

/** Reads the data from a response or from the phone's cache. */
export const readCollabScreenData = recordOf<CollabScreenData>({
  about: readFeatureTitles,
  collaborator: listOf(readFollowEntry),
  collaboration: readAdRecords,
});
