/*
 * Loads the content for searching and exploring: search results, people, artists and news. It also
 * passes on the two calls from `exploreTab`, so that screens can import them from here. Code that
 * runs at the start must import them from `exploreTab` directly, or it would load all the readers
 * below too.
 */
import { readFields, recordOf } from '@/core/util/read';

import { get, LIST } from '../endpoint';
import { readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readArtistSpotlight } from '../records/artistSpotlight';
import type { ArtistSpotlight } from '../records/artistSpotlight';
import { readFollowEntries } from '../records/followEntry';
import type { FollowEntry } from '../records/followEntry';
import { readSearchResponse } from '../records/searchResponse';
import type { SearchResponse } from '../records/searchResponse';

import type { Page, UserParams, ViewerParams } from './parameters';

export { getAllAds, getAnnouncements } from './exploreTab';

// Search

interface Search extends UserParams, Page {
  search?: string;
  type?: string;
  show?: 'people' | 'artist';
  action?: 'suggestion';
  offset?: number;
  city_name?: string;
  job_title?: string;
  interest_name?: string;
}
/** To cancel an outdated search while the member continues typing, pass an `AbortController` as `cancelToken`. */
export const getAdvancedSearch = get<Search, SearchResponse | undefined>('/v2/search', readSearchResponse);

// People

interface FriendSearch extends ViewerParams, Page {
  show: 'people' | 'artist';
  /**
   * Allows additional filters under any name. The compiler therefore can't detect a misspelled
   * filter.
   */
  readonly [filter: string]: unknown;
}
/** Returns members in `people` or artists in `artist`, depending on the parameter `show`. The other list is empty. */
export const getFindFriends = get<FriendSearch, { people: readonly FollowEntry[]; artist: readonly FollowEntry[] }>(
  '/v2/artist/find_friend',
  (result) => ({
    people: readFollowEntries(readFields(result).people),
    artist: readFollowEntries(readFields(result).artist),
  }),
);

interface SpotlightSearch extends ViewerParams, Page {
  show: 'all' | 'popular_artist' | 'new_music' | 'new_artist' | 'search_artist' | 'search_suggestion';
  search?: string;
}
/**
 * Without `LIST`, an empty-list refusal stays a refusal. The reader is then skipped, so callers
 * must check the envelope first.
 */
export const getArtistSpotlight = get<SpotlightSearch, ArtistSpotlight | undefined>('v2/artist', readArtistSpotlight);

// News

interface News {
  latest_news: readonly AdRecord[];
  all_news: readonly AdRecord[];
}
/**
 * Applies `readAdRecords` to each of the two fields. After an empty-list refusal, it receives
 * `[]`, which has neither field.
 */
const readNews = recordOf<News>({ latest_news: readAdRecords, all_news: readAdRecords });
export const getNews = get<Page, News>('v2/ads/news', readNews, LIST);
