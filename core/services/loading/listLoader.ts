import { DEFAULT_PAGING } from '@/core/util/appConstants';
import type { Paging } from '@/core/util/appConstants';

/** What a list that comes page by page shows; the kit's `List` takes it as it is. */
export interface PagedRows<R> {
  /** Missing until the first answer. */
  rows: readonly R[] | undefined;
  /** The first load failed, and there is nothing to show. */
  isFailed: boolean;
  /** The last reload failed: the service may have others by now. */
  isStale?: boolean;
  isLoadingMore: boolean;
  /** The next page failed; the rows are as they were. */
  isMoreFailed: boolean;
}

interface Options<R> {
  /** Asks for one page; `undefined` for a refusal or no answer. */
  load: (paging: Paging) => Promise<readonly R[] | undefined>;
  keyExtractor: (row: R) => string;
  onChange: (page: PagedRows<R>) => void;
  /** What is shown until the first answer, as from an earlier visit. */
  initialRows?: readonly R[];
  limit?: number;
  /** The size of every page after the first; otherwise all are alike. */
  nextLimit?: number;
  /** The service's pages may be short: only an empty one is the last. */
  endsOnEmptyPage?: boolean;
}

/** So many pages without a new record, and the service doesn't page at all. */
const MAX_REPEATED_PAGES = 4;

const NOTHING = { rows: undefined, isFailed: false, isLoadingMore: false, isMoreFailed: false } as const;

class ListLoader<R> {
  page: PagedRows<R>;
  _options: Options<R>;
  _limit: number;
  _nextLimit: number;
  /** How many records of the service's list the rows stand for. */
  _start = 0;
  _isEnd = false;
  _hadShortPage = false;
  _repeatedPages = 0;
  _isBusy = false;
  /** Counts the reloads: the answer to an older one is dropped. */
  _requestId = 0;
  /** Counts the rows that came or went by the member's own doing. */
  _localEdits = 0;

  constructor(options: Options<R>) {
    this._options = options;
    this.page = { ...NOTHING, rows: options.initialRows };
    this._limit = options.limit ?? DEFAULT_PAGING.limit;
    this._nextLimit = options.nextLimit ?? this._limit;
  }

  /** The last page has come. */
  get isAtEnd(): boolean {
    return this._isEnd;
  }

  /** The last page or a short one has come, which mostly is the same: what belongs after all records can follow. */
  get isProbablyAtEnd(): boolean {
    return this._isEnd || this._hadShortPage;
  }

  /** The first page, again or for the first time. What is shown stays until it has come. False when it failed. */
  reload = async (): Promise<boolean> => {
    this._requestId += 1;
    const requestId = this._requestId;
    this._isBusy = true;
    this._show({ isFailed: false, isStale: false, isLoadingMore: false, isMoreFailed: false });
    let received: readonly R[] | undefined;
    try {
      received = await this._fetch(requestId, () => ({ start: 0, limit: this._limit }));
    } finally {
      if (requestId === this._requestId) {
        this._isBusy = false;
        if (received) this._take(received, [], this._limit);
        else this._show({ isFailed: !this.page.rows, isStale: !!this.page.rows });
      }
    }
    return received !== undefined || requestId !== this._requestId;
  };

  /** The same for another question, a new filter say: the rows of the former one go at once. */
  reset = (): Promise<boolean> => {
    this.page = NOTHING;
    return this.reload();
  };

  /** What is new comes on top, and the rows below it stay. */
  refresh = async (): Promise<boolean> => {
    if (!this.page.rows) return this.reload();
    const requestId = this._requestId;
    const received = await this._fetch(requestId, () => ({ start: 0, limit: this._limit }));
    if (requestId !== this._requestId) return true;
    this._show({ isStale: !received });
    if (!received) return false;
    const { keyExtractor } = this._options;
    const newest = new Map(received.map((row) => [keyExtractor(row), row]));
    const { rows } = this.page;
    const knownKeys = new Set(rows.map(keyExtractor));
    const fresh = received.filter((row) => !knownKeys.has(keyExtractor(row)));
    const lastKey = [...newest.keys()].at(-1);
    const last = rows.findIndex((row) => keyExtractor(row) === lastKey);
    if (received.length < this._limit || last < 0 || fresh.length + last + 1 !== newest.size) {
      // The whole list, one with a gap between the new rows and the old, or one that has lost some: all begin anew.
      this._requestId += 1;
      this._isBusy = false;
      this._take(received, [], this._limit);
      return true;
    }
    this._show({ rows: [...fresh, ...rows.map((row) => newest.get(keyExtractor(row)) ?? row)] });
    if (fresh.length) this._recordEdit(fresh.length);
    return true;
  };

  /** The next page; nothing while another one is on its way, or after the last, unless one looks there again. */
  loadMore = async (isAgain = false): Promise<void> => {
    const { rows } = this.page;
    if (!rows || this._isBusy || (this._isEnd && !isAgain)) return;
    const requestId = this._requestId;
    this._isBusy = true;
    this._show({ isLoadingMore: true, isMoreFailed: false });
    let received: readonly R[] | undefined;
    try {
      received = await this._fetch(requestId, () => ({ start: this._start, limit: this._nextLimit }));
    } finally {
      if (requestId === this._requestId) {
        this._isBusy = false;
        if (received) this._take(received, this.page.rows ?? [], this._nextLimit);
        else this._show({ isLoadingMore: false, isMoreFailed: true });
      }
    }
    // Records that were added in front have pushed known ones into this page; the list still has to grow.
    if (requestId === this._requestId && this._repeatedPages) await this.loadMore();
  };

  /** Changes one record; the others stay the same objects, so that only its row is drawn again. */
  update = (key: string, change: (row: R) => R): void => {
    this._edit((rows) => rows.map((row) => (this._options.keyExtractor(row) === key ? change(row) : row)));
  };

  /** A record that the member deleted, and the service with him. */
  remove = (key: string): void => {
    const before = this.page.rows?.length ?? 0;
    this._edit((rows) => rows.filter((row) => this._options.keyExtractor(row) !== key));
    if ((this.page.rows?.length ?? 0) < before) this._recordEdit(-1);
  };

  /** A record that the member has just created. */
  add = (row: R): void => {
    this._edit((rows) => [row, ...rows]);
    this._recordEdit(1);
  };

  _recordEdit(by: number) {
    this._start = Math.max(0, this._start + by);
    this._localEdits += 1;
  }

  _edit(change: (rows: readonly R[]) => readonly R[]) {
    if (this.page.rows) this._show({ rows: change(this.page.rows) });
  }

  /** An answer from before a deletion would skip a record, or bring the deleted one back: then it is asked again. */
  async _fetch(requestId: number, part: () => Paging): Promise<readonly R[] | undefined> {
    for (;;) {
      const localEdits = this._localEdits;
      const received = await this._options.load(part());
      if (!received || requestId !== this._requestId || localEdits === this._localEdits) return received;
    }
  }

  _take(received: readonly R[], before: readonly R[], limit: number) {
    const { keyExtractor } = this._options;
    const knownKeys = new Set(before.map(keyExtractor));
    const fresh = received.filter((row) => !knownKeys.has(keyExtractor(row)) && knownKeys.add(keyExtractor(row)));
    this._start = (before.length ? this._start : 0) + received.length;
    this._repeatedPages = fresh.length ? 0 : this._repeatedPages + 1;
    this._hadShortPage = (before.length > 0 && this._hadShortPage) || received.length < limit;
    this._isEnd = received.length < (this._options.endsOnEmptyPage ? 1 : limit) || this._repeatedPages === MAX_REPEATED_PAGES;
    this._show({ rows: [...before, ...fresh], isFailed: false, isLoadingMore: false, isMoreFailed: false });
  }

  _show(change: Partial<PagedRows<R>>) {
    this.page = { ...this.page, ...change };
    this._options.onChange(this.page);
  }
}

export type { ListLoader };

/** Loads a list page by page: the latest question wins, and no record comes twice or is skipped. */
export const createListLoader = <R>(options: Options<R>): ListLoader<R> => new ListLoader(options);
