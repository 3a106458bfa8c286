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
  /**
   * Called when the response to `reload` arrives. Return true to ignore the response and to keep the existing rows. For
   * example, the member may have started to read them.
   */
  keepsRows?: () => boolean;
}

/**
 * The maximum number of pages in a row without a new record. After that, the list ends, so that it doesn't send requests forever.
 */
const MAX_PAGES_WITHOUT_NEW_ROWS = 20;

const EMPTY_PAGE = { rows: undefined, hasFailed: false, isLoadingMore: false, hasNextPageFailed: false } as const;

interface RunningRequest {
  /** True if the app has added or removed a record since the request was sent. The request is then repeated. */
  isOutdated?: boolean;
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
  _isEnd = false;
  _hadShortPage = false;
  /** `undefined` while no request is running. A reload replaces the running request, whose response is then ignored. */
  _request?: RunningRequest;

  constructor(options: Options<R>) {
    this._options = options;
    this.page = { ...EMPTY_PAGE, rows: options.initialRows };
    this._limit = options.limit ?? DEFAULT_PAGING.limit;
    this._nextLimit = options.nextLimit ?? this._limit;
  }

  /** True after the last page was loaded. */
  get isAtEnd(): boolean {
    return this._isEnd;
  }

  /**
   * True if the list is probably complete, so that the content below it can be shown. A page with fewer rows than its limit
   * is usually the last one, even if `endsOnEmptyPage` is set.
   */
  get isProbablyAtEnd(): boolean {
    return this._isEnd || this._hadShortPage;
  }

  /**
   * Loads the first page. The existing rows stay visible until the response arrives. Resolves with false if the request
   * fails.
   */
  reload = (): Promise<boolean> => this._reload(this._limit, this._options.keepsRows);

  /** Like `reload`, but removes the existing rows at once. Use this after the member has changed a filter, for example. */
  reset = (): Promise<boolean> => {
    this.page = EMPTY_PAGE;
    return this.reload();
  };

  /** Like `reload`, but loads all pages that are shown, so that the member keeps their place in the list. */
  reloadAllPages = (): Promise<boolean> =>
    // New records at the top may push the last rows out of the response. So request one more record than before. The list then
    // gets longer, and `List` calls `onEndReached` again.
    this._reload(Math.max(this._start + 1, this._limit));

  async _reload(limit: number, keepsRows = () => false): Promise<boolean> {
    const request: RunningRequest = {};
    this._request = request;
    this._show({ hasFailed: false, isLoadingMore: false, hasNextPageFailed: false });
    const received = await this._fetch(request, () => ({ start: 0, limit }));
    if (request !== this._request) return true;
    this._request = undefined;
    if (!received) {
      this._show({ hasFailed: true });
      return false;
    }
    if (!this.page.rows || !keepsRows()) {
      this._start = 0;
      this._hadShortPage = false;
      this._addPage([], received, limit);
    }
    if (request.isNextPageDue) void this.loadMore();
    return true;
  }

  /**
   * Loads the next page. During a reload, only remembers to load this page after the reload. Does nothing while another page is
   * loading. After the last page, it only sends a request if `isRetry` is true.
   */
  loadMore = async (isRetry = false): Promise<void> => {
    if (this._request) this._request.isNextPageDue = true;
    if (this._request || !this.page.rows || (this._isEnd && !isRetry)) return;
    await this._loadNextPage();
  };

  /** `knownPages` contains the keys of the previous pages in a row without a new record, one text for each page. */
  async _loadNextPage(knownPages: readonly string[] = []): Promise<void> {
    const request: RunningRequest = {};
    this._request = request;
    this._show({ isLoadingMore: true, hasNextPageFailed: false });
    const received = await this._fetch(request, () => ({ start: this._start, limit: this._nextLimit }));
    if (request !== this._request) return;
    this._request = undefined;
    if (!received) return this._show({ isLoadingMore: false, hasNextPageFailed: true });
    const hasNewRows = this._addPage(this.page.rows ?? [], received, this._nextLimit);
    if (hasNewRows || this._isEnd) return;
    // The member sees no new rows, so load one more page. Pages without a new record are normal after the service has added
    // records at the top of its list. But if the service sends the same page again, it doesn't support the page parameters. So
    // end the list.
    const keys = received.map(this._options.keyExtractor).join();
    this._isEnd = knownPages.includes(keys) || knownPages.length >= MAX_PAGES_WITHOUT_NEW_ROWS;
    if (!this._isEnd) await this._loadNextPage([...knownPages, keys]);
  }

  /**
   * Loads a page. Loads it again if the app has added or removed a record during the request. Without this, a record could
   * be missing from the list, or a deleted record could appear again.
   */
  async _fetch(request: RunningRequest, getPaging: () => Paging): Promise<readonly R[] | undefined> {
    for (;;) {
      request.isOutdated = false;
      const received = await this._options.load(getPaging());
      if (!received || !request.isOutdated || request !== this._request) return received;
    }
  }

  /** Shows a page below the rows `before`. Returns false if it contains only records that are already in these rows. */
  _addPage(before: readonly R[], received: readonly R[], limit: number): boolean {
    const { keyExtractor, endsOnEmptyPage } = this._options;
    const knownKeys = new Set(before.map(keyExtractor));
    const newRows = received.filter((row) => !knownKeys.has(keyExtractor(row)) && knownKeys.add(keyExtractor(row)));
    this._start += received.length;
    this._hadShortPage ||= received.length < limit;
    this._isEnd = received.length < (endsOnEmptyPage ? 1 : limit);
    this._show({ rows: [...before, ...newRows], isLoadingMore: false });
    return newRows.length > 0;
  }

  /** Changes one record. The other records stay the same objects, so only one row is re-rendered. */
  update = (key: string, change: (row: R) => R): void => {
    const { rows } = this.page;
    if (rows) this._show({ rows: rows.map((row) => (this._options.keyExtractor(row) === key ? change(row) : row)) });
  };

  /** Removes a record from the list after the service has deleted it. */
  remove = (key: string): void => {
    const { rows } = this.page;
    const others = rows?.filter((row) => this._options.keyExtractor(row) !== key);
    if (!others || others.length === rows?.length) return;
    this._show({ rows: others });
    this.shiftNextPage(-1);
  };

  /**
   * Call this if the service has added records (`by` is their number) or removed one (`by` is -1), but the shown rows weren't
   * loaded again. Without this, the next page would repeat or skip a record.
   */
  shiftNextPage = (by: number): void => {
    this._start = Math.max(0, this._start + by);
    if (this._request) this._request.isOutdated = true;
  };

  _show(change: Partial<PagedRows<R>>) {
    this.page = { ...this.page, ...change };
    this._options.onChange(this.page);
  }
}

export type { ListLoader };

/** Creates a loader for a paginated list. It ignores outdated responses, and never shows a record twice. */
export const createListLoader = <R>(options: Options<R>): ListLoader<R> => new ListLoader(options);
