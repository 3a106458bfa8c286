import { get } from '../endpoint';
import { readSearchResult } from '../records/searchResult';
import type { SearchResult } from '../records/searchResult';

import type { UserParams, Page } from './parameters';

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
export const getAdvancedSearch = get<Search, SearchResult | undefined>('/v2/search', readSearchResult);
