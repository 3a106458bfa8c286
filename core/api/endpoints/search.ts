import { get } from '../endpoint';
import type { Asker, Page } from './parameters';

interface Search extends Asker, Page {
  type?: string;
  show?: 'people' | 'artist';
  action?: 'suggestion';
  offset?: number;
  readonly [filter: string]: unknown;
}
/** Pass an `AbortController` as `cancelToken` to drop a search that was typed over. */
export const getAdvancedSearch = get<Search>('/v2/search');
