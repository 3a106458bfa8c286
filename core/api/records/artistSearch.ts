import { listOf, readFields, readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** An artist whom the member has looked up. */
export interface ArtistSearch extends FollowEntry {
  /** Names the visit, to forget it. */
  id_log_activity: Id;
}

export const readArtistSearches = listOf(
  (value): ArtistSearch => ({ ...readFollowEntry(value), id_log_activity: readId(readFields(value).id_log_activity) }),
);
