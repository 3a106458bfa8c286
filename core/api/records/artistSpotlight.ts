import { isFields, listOf, readFields, recordOf } from '@/core/util/read';

import { readFeatureAbout } from './featureAbout';
import type { FeatureAbout } from './featureAbout';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';
import { readJourneys } from './journey';
import type { Journey } from './journey';

export interface SpotlightArtist extends FollowEntry {
  /** Only the top artists come with their songs. */
  song: readonly Journey[];
}

/** The artists and songs that the spotlight shows. Lists that weren't asked for are empty. */
export interface ArtistSpotlight {
  about: FeatureAbout;
  popular_artist: readonly SpotlightArtist[];
  top_artist: readonly SpotlightArtist[];
  new_artist: readonly SpotlightArtist[];
  new_music: readonly Journey[];
  /** What follows the new music in its own list. */
  all_music: readonly Journey[];
  /** Found by name. */
  artist: readonly SpotlightArtist[];
  /** Offered when none was found. */
  suggestion: readonly SpotlightArtist[];
}

const readArtists = listOf(
  (value): SpotlightArtist => ({ ...readFollowEntry(value), song: readJourneys(readFields(value).song) }),
);

const readRecord = recordOf<ArtistSpotlight>({
  about: readFeatureAbout,
  popular_artist: readArtists,
  top_artist: readArtists,
  new_artist: readArtists,
  new_music: readJourneys,
  all_music: readJourneys,
  artist: readArtists,
  suggestion: readArtists,
});

/** An empty list in its place says that there is nobody to show; nothing at all says nothing. */
export const readArtistSpotlight = (result: unknown): ArtistSpotlight | undefined =>
  isFields(result) || Array.isArray(result) ? readRecord(result) : undefined;
