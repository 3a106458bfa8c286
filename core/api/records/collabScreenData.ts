import { listOf, recordOf } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureAbout } from './featureAbout';
import type { FeatureAbout } from './featureAbout';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** People and projects to make music with. Lists that weren't asked for are empty. */
export interface CollabScreenData {
  readonly about: FeatureAbout;
  readonly collaborator: readonly FollowEntry[];
  readonly collaboration: readonly AdRecord[];
}

/** Reads an answer, or what the phone kept of one. */
export const readCollabScreenData = recordOf<CollabScreenData>({
  about: readFeatureAbout,
  collaborator: listOf(readFollowEntry),
  collaboration: readAdRecords,
});
