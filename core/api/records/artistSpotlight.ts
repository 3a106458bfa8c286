import { isFields, listOf, readFields, recordOf } from '@/core/util/read';

import { readFeatureTitles } from './featureTitles';
import type { FeatureTitles } from './featureTitles';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';
import { readJourneys } from './journey';
import type { Journey } from './journey';

export interface SpotlightArtist extends FollowEntry {
  /** The artist's songs. Only filled for the artists in `top_artist`. */
  song: readonly Journey[];
}

/** The artists and songs of the artist spotlight. Lists that weren't requested are empty. */
export interface ArtistSpotlight {
  about: FeatureTitles;
  popular_artist: readonly SpotlightArtist[];
  top_artist: readonly SpotlightArtist[];
  new_artist: readonly SpotlightArtist[];
  new_music: readonly Journey[];
  /** More new songs. The screen with all new music shows them after `new_music`. */
  all_music: readonly Journey[];
  /** The artists whose names match the search. */
  artist: readonly SpotlightArtist[];
  /** Artists that are suggested if the search has found nobody. */
  suggestion: readonly SpotlightArtist[];
}

const readArtists = listOf((value): SpotlightArtist => ({
  ...readFollowEntry(value),
  song: readJourneys(readFields(value).song),
}));

const readRecord = recordOf<ArtistSpotlight>({
  about: readFeatureTitles,
  popular_artist: readArtists,
  top_artist: readArtists,
  new_artist: readArtists,
  new_music: readJourneys,
  all_music: readJourneys,
  artist: readArtists,
  suggestion: readArtists,
});

/**
 * Returns `undefined` if the response contains no data. If there are no artists, the service sends an empty list instead of a
 * record. This function then returns a record in which all lists are empty.
 */
export const readArtistSpotlight = (result: unknown): ArtistSpotlight | undefined =>
  isFields(result) || Array.isArray(result) ? readRecord(result) : undefined;
