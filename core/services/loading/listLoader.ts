import { DEFAULT_PAGING } from '@/core/util/appConstants';
import type { Paging } from '@/core/util/appConstants';

/** The rows, loading state and errors of a paginated list. Pass this object to the `List` component as it is. */
export interface PagedRows<R> {
  /** `undefined` until the first response. */
  rows: readonly R[] | undefined;
  /** True if the last load or reload has failed. If there are rows, they may be outdated. */
  hasFailed: boolean;
  isLoadingMore: boolean;
  /** True if the next page couldn't be loaded. The rows haven't changed. */
  hasNextPageFailed: boolean;
}

interface Options<R> {
  /** Loads one page. Resolves with `undefined` if the service refuses the request or doesn't respond. */
  load: (paging: Paging) => Promise<readonly R[] | undefined>;
  keyExtractor: (row: R) => string;
  onChange: (page: PagedRows<R>) => void;
  /** The rows that are shown until the first response. For example, the rows from the last time the screen was open. */
  initialRows?: readonly R[];
  limit?: number;
  /** The size of all pages after the first one. Default: `limit`. */
  nextLimit?: number;
  /**
   * Set this if a page can have fewer rows than `limit` although more pages follow. Then only an empty page ends the list.
   */
  endsOnEmptyPage?: boolean;
}

/**
 * If the service has sent this many records twice, the list ends. Otherwise, it would never end if the service ignored the
 * parameter `start`.
 */
const MAX_REPEATED_RECORDS = 100;

const EMPTY_PAGE = { rows: undefined, hasFailed: false, isLoadingMore: false, hasNextPageFailed: false } as const;

interface RunningRequest {
  /**
   * True if the member has reached the end of the list since the request was sent. After a reload, the next page is then loaded,
   * because `List` calls `onEndReached` only once.
   */
  isNextPageDue?: boolean;
}

class ListLoader<R> {
  page: PagedRows<R>;
  _options: Options<R>;
  _limit: number;
  _nextLimit: number;
  /** The position in the service's list at which the next page starts. */
  _start = 0;
  /** True after the last page was loaded. */
  isAtEnd = false;
  /** `undefined` while no request is running. A reload replaces the running request, whose response is then ignored. */
  _request?: RunningRequest;

  constructor(options: Options<R>) {
    this._options = options;
    this.page = { ...EMPTY_PAGE, rows: options.initialRows };
    this._limit = options.limit ?? DEFAULT_PAGING.limit;
    this._nextLimit = options.nextLimit ?? this._limit;
  }

  /**
   * Loads the first page. The existing rows stay visible until the response arrives. Resolves with false if the request
   * fails.
   */
  reload = (): Promise<boolean> => this._reload(this._limit);

  /** Like `reload`, but removes the existing rows at once. Use this after the member has changed a filter, for example. */
  reset = (): Promise<boolean> => {
    this.page = EMPTY_PAGE;
    this.isAtEnd = false;
    return this.reload();
  };

  /** Like `reload`, but loads all pages that are shown, so that the member keeps their place in the list. */
  reloadAllPages = (): Promise<boolean> =>
    // New records at the top may push the last rows out of the response. So request one more record than before. The list then
    // gets longer, and `List` calls `onEndReached` again.
    this._reload(Math.max(this._start + 1, this._limit));

  async _reload(limit: number): Promise<boolean> {
    const request: RunningRequest = {};
    this._request = request;
    this._show({ hasFailed: false, isLoadingMore: false, hasNextPageFailed: false });
    const received = await this._options.load({ start: 0, limit });
    if (request !== this._request) return true;
    this._request = undefined;
    if (!received) {
      this._show({ hasFailed: true });
      return false;
    }
    // More pages may follow if the list has grown, or if this request was too small for all records that were loaded before.
    if (received.length > this._start || limit <= this._start) this.isAtEnd = false;
    this._start = 0;
    this._addPage([], received, limit);
    if (request.isNextPageDue) void this.loadMore();
    return true;
  }

  /** Loads the next page. During a reload, only remembers to load this page after the reload. */
  loadMore = async (): Promise<void> => {
    if (this._request) this._request.isNextPageDue = true;
    if (this._request || !this.page.rows || this.isAtEnd) return;
    const request: RunningRequest = {};
    this._request = request;
    this._show({ isLoadingMore: true, hasNextPageFailed: false });
    const received = await this._options.load({ start: this._start, limit: this._nextLimit });
    if (request !== this._request) return;
    this._request = undefined;
    if (!received) return this._show({ isLoadingMore: false, hasNextPageFailed: true });
    const { length: before } = this.page.rows;
    this._addPage(this.page.rows, received, this._nextLimit);
    // The service may have added many records at the top of its list. The next page then contains only known records.
    if (this.page.rows.length === before) await this.loadMore();
  };

  /** Shows a page below the rows `before`. If these rows already contain a record, replaces it with the new one. */
  _addPage(before: readonly R[], received: readonly R[], limit: number): void {
    const { keyExtractor, endsOnEmptyPage } = this._options;
    const rows = [...new Map([...before, ...received].map((row) => [keyExtractor(row), row])).values()];
    this._start += received.length;
    // If a complete list is loaded again, a short page is enough to know that it is still complete.
    const minLength = endsOnEmptyPage && !this.isAtEnd ? 1 : limit;
    this.isAtEnd = received.length < minLength || this._start > rows.length + MAX_REPEATED_RECORDS;
    this._show({ rows, isLoadingMore: false });
  }

  /** Changes one record. The other records stay the same objects, so only one row is re-rendered. */
  update = (key: string, change: (row: R) => R): void => {
    const { rows } = this.page;
    if (rows) this._show({ rows: rows.map((row) => (this._options.keyExtractor(row) === key ? change(row) : row)) });
  };

  _show(change: Partial<PagedRows<R>>) {
    this.page = { ...this.page, ...change };
    this._options.onChange(this.page);
  }
}

export type { ListLoader };

/** Creates a loader for a paginated list. It ignores outdated responses, and never shows a record twice. */
export const createListLoader = <R>(options: Options<R>): ListLoader<R> => new ListLoader(options);
