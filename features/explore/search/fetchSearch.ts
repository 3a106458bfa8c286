import type { CancelToken } from '@/core/api/clientHttp';
import { getAdvancedSearch } from '@/core/api/endpoints/explore';
import { isAccepted, mapResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { SearchResponse } from '@/core/api/records/searchResponse';
import { sendRequest, sendSearch } from '@/core/api/sendRequest';
import type { PeopleFilters } from '@/core/store/search';
import { filterAdListing } from '@/core/util/filterAdListing';
import type { Id } from '@/core/util/read';
import { titleCase } from '@/core/util/titleCase';
import { validateQuery } from '@/core/util/validators';

import { SECTIONS } from './searchTables';
import type { TabType } from './searchTables';

export type PersonKind = 'people' | 'artist';

export interface SearchQuery {
  /** `null` searches for results of all kinds. */
  tab: TabType | null;
  keyword: string;
  /** Only used when `tab` is "people". */
  filters?: PeopleFilters;
  /** If set, only more results of this kind are loaded, and added to the results that are already shown. */
  more?: PersonKind;
}

export interface SearchResultSection {
  id: string;
  heading: string;
  /** The text of the chip that filters the results by this section. */
  chip: string;
  data: readonly (Pick<AdRecord, 'id_ads'> & Partial<AdRecord>)[];
}

/** All results that the search screen shows. They can come from several responses, each of which is a `SearchResponse`. */
export interface SearchResults {
  people: readonly FollowEntry[];
  artist: readonly FollowEntry[];
  /** Whether the service may have more results for `people` and for `artist`. */
  hasMore: Readonly<Record<PersonKind, boolean>>;
  sections: readonly SearchResultSection[];
}

export const NOTHING_FOUND: SearchResults = { people: [], artist: [], hasMore: { people: false, artist: false }, sections: [] };

/** Returns whether there is enough input for a search. For people, a filter without any text is enough. */
export const canSearch = ({ tab, keyword, filters }: SearchQuery): boolean =>
  validateQuery(keyword) || (tab === 'people' && Object.values(filters ?? {}).some(Boolean));

const [FIRST_LIMIT, MORE_LIMIT, LISTING_LIMIT] = [3, 5, 10];

const uniqueBy = <R>(rows: readonly R[], keyExtractor: (row: R) => Id): readonly R[] => [
  ...new Map(rows.map((row) => [keyExtractor(row), row])).values(),
];

const sectionsOf = (listings: SearchResponse['listings']): SearchResultSection[] =>
  SECTIONS.map(({ category, id, heading, chip = heading }) => ({
    id,
    heading,
    chip,
    data: uniqueBy(filterAdListing(listings[category]), ({ id_ads }) => id_ads),
  })).filter(({ data }) => data.length > 0);

/**
 * Sends the requests for a search. Resolves with `undefined` if one of them gets no response. `before` contains the results
 * that are already shown.
 */
export async function fetchSearch(
  query: SearchQuery,
  before: SearchResults,
  id_user: Id,
  cancelToken: CancelToken,
): Promise<SearchResults | undefined> {
  const { tab, keyword, filters, more } = query;
  const parameters = { id_user, search: keyword.toLowerCase(), ...(tab && { type: tab }) };
  if (tab !== 'people') {
    const response = await sendSearch(
      getAdvancedSearch,
      { ...parameters, start: 0, limit: tab ? LISTING_LIMIT : FIRST_LIMIT },
      { cancelToken },
    );
    if (!isAccepted(response)) return undefined;
    const { people = [], artist = [], listings = {} } = response.result ?? {};
    return { ...NOTHING_FOUND, people, artist, sections: sectionsOf(listings) };
  }
  let found = more ? before : NOTHING_FOUND;
  for (const show of more ? [more] : (['people', 'artist'] as const)) {
    const limit = more ? MORE_LIMIT : FIRST_LIMIT;
    const response = await sendSearch(
      getAdvancedSearch,
      { ...parameters, ...filters, show, start: found[show].length, limit },
      { cancelToken },
    );
    if (!isAccepted(response)) return undefined;
    const rows = response.result?.[show] ?? [];
    found = {
      ...found,
      [show]: uniqueBy([...found[show], ...rows], (row) => row.id_user),
      hasMore: { ...found.hasMore, [show]: rows.length >= limit },
    };
  }
  return found;
}

/** Loads the suggestions that a tab shows before the member types: people, and the first result of each category. */
export async function fetchSuggestions(type: TabType, id_user: Id) {
  const response = await sendRequest(getAdvancedSearch, { type, action: 'suggestion', offset: 0, limit: 4, id_user });
  return mapResult(response, (result): SearchResults => {
    const { people = [], artist = [], listings = {} } = result ?? {};
    const sections = Object.entries(listings).map(([id, data]) => {
      const known = SECTIONS.find(({ category }) => category === id);
      const heading = known?.suggestionHeading ?? known?.heading ?? titleCase(id);
      return { id, heading, chip: known?.chip ?? heading, data: data.slice(0, 1) };
    });
    return { ...NOTHING_FOUND, people, artist, sections };
  });
}
