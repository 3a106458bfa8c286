import { listOf, readFields, readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** An artist in the member's search history. */
export interface ArtistSearch extends FollowEntry {
  /** The id of this entry in the search history. It is needed to delete the entry. */
  id_log_activity: Id;
}

export const readArtistSearches = listOf((value): ArtistSearch => ({
  ...readFollowEntry(value),
  id_log_activity: readId(readFields(value).id_log_activity),
}));
