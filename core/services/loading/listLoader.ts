import { DEFAULT_PAGING } from '@/core/util/appConstants';
import type { Paging } from '@/core/util/appConstants';

/** The rows, loading state and errors of a paginated list. Pass this object to the `List` component as it is. */
export interface PagedRows<R> {
  /** `undefined` until the first response. */
  rows: readonly R[] | undefined;
  /** True if the first load has failed, so there are no rows to show. */
  hasFailed: boolean;
  /** True if the last reload has failed, so the rows may be outdated. */
  isStale?: boolean;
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

/** If the service sends the same page this many times in a row, it ignores the page parameters. The list then ends. */
const MAX_EQUAL_PAGES = 5;
/** The list also ends after this many pages in a row without a new record, so that it doesn't send requests forever. */
const MAX_KNOWN_PAGES = 20;

const EMPTY_PAGE = { rows: undefined, hasFailed: false, isLoadingMore: false, hasNextPageFailed: false } as const;

class ListLoader<R> {
  page: PagedRows<R>;
  _options: Options<R>;
  _limit: number;
  _nextLimit: number;
  /** The position in the service's list at which the next page starts. */
  _start = 0;
  _isEnd = false;
  _hadShortPage = false;
  /** The number of pages in a row that contained only known records. */
  _knownPages = 0;
  /** The number of equal pages in a row, and the keys of their records. */
  _equalPages = 0;
  _lastKeys = '';
  _isBusy = false;
  /**
   * True if the member has reached the end of the list during a reload. The next page is then loaded after the reload, because
   * the list reports its end only once.
   */
  _isNextPageDue = false;
  /** Increases with each reload, so that responses to earlier requests are ignored. */
  _requestId = 0;
  /** Increases when the app adds or removes a record. A request that is running at that time has to be repeated. */
  _localEdits = 0;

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
    // New records at the top may push the last rows out of the response. So request one more record than before: the list then
    // gets longer, reports its end again, and loads the next page.
    this._reload(Math.max(this._start + 1, this._limit));

  /**
   * Like `reloadAllPages`, but removes the rows if the request fails. Use this after a guest has signed in. The rows were
   * loaded for a guest, so they don't show what the member has already liked.
   */
  reloadForMember = async (): Promise<void> => {
    if (!(await this.reloadAllPages())) this._show({ ...EMPTY_PAGE, hasFailed: true });
  };

  async _reload(limit: number, keepsRows = () => false): Promise<boolean> {
    this._requestId += 1;
    const requestId = this._requestId;
    this._isBusy = true;
    this._isNextPageDue = false;
    this._show({ hasFailed: false, isStale: false, isLoadingMore: false, hasNextPageFailed: false });
    let received: readonly R[] | undefined;
    try {
      received = await this._fetch(requestId, () => ({ start: 0, limit }));
    } finally {
      if (requestId === this._requestId) {
        this._isBusy = false;
        if (!received) this._show({ hasFailed: !this.page.rows, isStale: !!this.page.rows });
        else if (!this.page.rows || !keepsRows()) this._setRows(received, [], limit);
      }
    }
    if (received && requestId === this._requestId && this._isNextPageDue) void this.loadMore();
    return received !== undefined || requestId !== this._requestId;
  }

  /**
   * Loads the next page. Does nothing while another page is loading. After the last page, it only sends a request if
   * `isRetry` is true.
   */
  loadMore = async (isRetry = false): Promise<void> => {
    const { rows } = this.page;
    if (!rows) return;
    this._isNextPageDue = this._isBusy;
    if (this._isBusy || (this._isEnd && !isRetry)) return;
    const requestId = this._requestId;
    this._isBusy = true;
    this._show({ isLoadingMore: true, hasNextPageFailed: false });
    let received: readonly R[] | undefined;
    try {
      received = await this._fetch(requestId, () => ({ start: this._start, limit: this._nextLimit }));
    } finally {
      if (requestId === this._requestId) {
        this._isBusy = false;
        if (received) this._setRows(received, this.page.rows ?? [], this._nextLimit);
        else this._show({ isLoadingMore: false, hasNextPageFailed: true });
      }
    }
    // If the page contained only records that are already shown, load one more page. Otherwise, the member would see no new
    // rows. Such pages are normal after new records were added at the top of the service's list.
    if (received && requestId === this._requestId && this._knownPages) await this.loadMore();
  };

  /** Changes one record. The other records stay the same objects, so only one row is re-rendered. */
  update = (key: string, change: (row: R) => R): void => {
    this._edit((rows) => rows.map((row) => (this._options.keyExtractor(row) === key ? change(row) : row)));
  };

  /** Removes a record from the list after the service has deleted it. */
  remove = (key: string): void => {
    const before = this.page.rows?.length ?? 0;
    this._edit((rows) => rows.filter((row) => this._options.keyExtractor(row) !== key));
    if ((this.page.rows?.length ?? 0) < before) this.recordEdit(-1);
  };

  /**
   * Call this if the service has added records (`by` is their number) or removed one (`by` is -1), but the shown rows weren't
   * loaded again. Without this, the next page would repeat or skip a record.
   */
  recordEdit = (by: number): void => {
    this._start = Math.max(0, this._start + by);
    this._localEdits += 1;
  };

  _edit(change: (rows: readonly R[]) => readonly R[]) {
    if (this.page.rows) this._show({ rows: change(this.page.rows) });
  }

  /**
   * Loads a page. Loads it again if the app has added or removed a record during the request. Without this, a record could
   * be missing from the list, or a deleted record could appear again.
   */
  async _fetch(requestId: number, getPaging: () => Paging): Promise<readonly R[] | undefined> {
    for (;;) {
      const localEdits = this._localEdits;
      const received = await this._options.load(getPaging());
      if (!received || requestId !== this._requestId || localEdits === this._localEdits) return received;
    }
  }

  _setRows(received: readonly R[], before: readonly R[], limit: number) {
    const { keyExtractor } = this._options;
    const knownKeys = new Set(before.map(keyExtractor));
    const newRows = received.filter((row) => !knownKeys.has(keyExtractor(row)) && knownKeys.add(keyExtractor(row)));
    this._start = (before.length ? this._start : 0) + received.length;
    this._knownPages = newRows.length ? 0 : this._knownPages + 1;
    const keys = received.map(keyExtractor).join();
    this._equalPages = this._knownPages && keys === this._lastKeys ? this._equalPages + 1 : 1;
    this._lastKeys = keys;
    this._hadShortPage = (before.length > 0 && this._hadShortPage) || received.length < limit;
    this._isEnd =
      received.length < (this._options.endsOnEmptyPage ? 1 : limit) ||
      this._equalPages >= MAX_EQUAL_PAGES ||
      this._knownPages >= MAX_KNOWN_PAGES;
    this._show({ rows: [...before, ...newRows], hasFailed: false, isLoadingMore: false, hasNextPageFailed: false });
  }

  _show(change: Partial<PagedRows<R>>) {
    this.page = { ...this.page, ...change };
    this._options.onChange(this.page);
  }
}

export type { ListLoader };

/** Creates a loader for a paginated list. It ignores outdated responses, and never skips or repeats a record. */
export const createListLoader = <R>(options: Options<R>): ListLoader<R> => new ListLoader(options);
