import { isFields, readList } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

export interface SearchResponse {
  people: readonly FollowEntry[];
  artist: readonly FollowEntry[];
  /** The found listings, grouped by category. Contains only the requested categories, in the order of the service. */
  listings: Readonly<Record<string, readonly AdRecord[]>>;
}

/** If nothing was found, the service sends an empty list instead of an object. In this case, returns `undefined`. */
export function readSearchResponse(result: unknown): SearchResponse | undefined {
  if (!isFields(result)) return undefined;
  const { people, artist, ...listings } = result;
  return {
    people: readList(people, readFollowEntry),
    artist: readList(artist, readFollowEntry),
    listings: Object.fromEntries(Object.entries(listings).map(([category, found]) => [category, readAdRecords(found)])),
  };
}
