import { DEFAULT_PAGING } from '@/core/util/appConstants';
import type { Paging } from '@/core/util/appConstants';

/** What a list that comes page by page shows; the kit's `List` takes it as it is. */
export interface PagedRows<R> {
  /** Missing until the first answer. */
  rows: readonly R[] | undefined;
  /** The first load failed, and there is nothing to show. */
  isFailed: boolean;
  /** The last reload failed: the service may have others by now. */
  isOld?: boolean;
  isLoadingMore: boolean;
  /** The next page failed; the rows are as they were. */
  isMoreFailed: boolean;
}

interface Options<R> {
  /** Asks for one page; `undefined` for a refusal or no answer. */
  load: (paging: Paging) => Promise<readonly R[] | undefined>;
  keyOf: (row: R) => string;
  onChange: (page: PagedRows<R>) => void;
  /** What is shown until the first answer, as from an earlier visit. */
  known?: readonly R[];
  limit?: number;
  /** The size of every page after the first; otherwise all are alike. */
  nextLimit?: number;
  /** The service's pages may be short: only an empty one is the last. */
  endsEmpty?: boolean;
}

/** So many pages without a new record, and the service doesn't page at all. */
const STALE_PAGES = 4;

const NOTHING = { rows: undefined, isFailed: false, isLoadingMore: false, isMoreFailed: false } as const;

class Pager<R> {
  page: PagedRows<R>;
  _options: Options<R>;
  _limit: number;
  _nextLimit: number;
  /** How many records of the service's list the rows stand for. */
  _start = 0;
  _isEnd = false;
  _hadShortPage = false;
  _stale = 0;
  _isBusy = false;
  /** Counts the reloads: the answer to an older one is dropped. */
  _turn = 0;
  /** Counts the rows that came or went by the member's own doing. */
  _shifts = 0;

  constructor(options: Options<R>) {
    this._options = options;
    this.page = { ...NOTHING, rows: options.known };
    this._limit = options.limit ?? DEFAULT_PAGING.limit;
    this._nextLimit = options.nextLimit ?? this._limit;
  }

  /** The last page has come. */
  get isAtEnd(): boolean {
    return this._isEnd;
  }

  /** The last page or a short one has come, which mostly is the same: what belongs after all records can follow. */
  get seemsAtEnd(): boolean {
    return this._isEnd || this._hadShortPage;
  }

  /** The first page, again or for the first time. What is shown stays until it has come. False when it failed. */
  reload = async (): Promise<boolean> => {
    this._turn += 1;
    const turn = this._turn;
    this._isBusy = true;
    this._show({ isFailed: false, isOld: false, isLoadingMore: false, isMoreFailed: false });
    let received: readonly R[] | undefined;
    try {
      received = await this._ask(turn, () => ({ start: 0, limit: this._limit }));
    } finally {
      if (turn === this._turn) {
        this._isBusy = false;
        if (received) this._take(received, [], this._limit);
        else this._show({ isFailed: !this.page.rows, isOld: !!this.page.rows });
      }
    }
    return received !== undefined || turn !== this._turn;
  };

  /** The same for another question, a new filter say: the rows of the former one go at once. */
  restart = (): Promise<boolean> => {
    this.page = NOTHING;
    return this.reload();
  };

  /** What is new comes on top, and the rows below it stay. */
  refresh = async (): Promise<boolean> => {
    if (!this.page.rows) return this.reload();
    const turn = this._turn;
    const received = await this._ask(turn, () => ({ start: 0, limit: this._limit }));
    if (turn !== this._turn) return true;
    this._show({ isOld: !received });
    if (!received) return false;
    const { keyOf } = this._options;
    const newest = new Map(received.map((row) => [keyOf(row), row]));
    const { rows } = this.page;
    const known = new Set(rows.map(keyOf));
    const fresh = received.filter((row) => !known.has(keyOf(row)));
    const lastKey = [...newest.keys()].at(-1);
    const last = rows.findIndex((row) => keyOf(row) === lastKey);
    if (received.length < this._limit || last < 0 || fresh.length + last + 1 !== newest.size) {
      // The whole list, one with a gap between the new rows and the old, or one that has lost some: all begin anew.
      this._turn += 1;
      this._isBusy = false;
      this._take(received, [], this._limit);
      return true;
    }
    this._show({ rows: [...fresh, ...rows.map((row) => newest.get(keyOf(row)) ?? row)] });
    if (fresh.length) this._shift(fresh.length);
    return true;
  };

  /** The next page; nothing while another one is on its way, or after the last, unless one looks there again. */
  loadMore = async (isAgain = false): Promise<void> => {
    const { rows } = this.page;
    if (!rows || this._isBusy || (this._isEnd && !isAgain)) return;
    const turn = this._turn;
    this._isBusy = true;
    this._show({ isLoadingMore: true, isMoreFailed: false });
    let received: readonly R[] | undefined;
    try {
      received = await this._ask(turn, () => ({ start: this._start, limit: this._nextLimit }));
    } finally {
      if (turn === this._turn) {
        this._isBusy = false;
        if (received) this._take(received, this.page.rows ?? [], this._nextLimit);
        else this._show({ isLoadingMore: false, isMoreFailed: true });
      }
    }
    // Records that were added in front have pushed known ones into this page; the list still has to grow.
    if (turn === this._turn && this._stale) await this.loadMore();
  };

  /** Changes one record; the others stay the same objects, so that only its row is drawn again. */
  update = (key: string, change: (row: R) => R): void => {
    this._edit((rows) => rows.map((row) => (this._options.keyOf(row) === key ? change(row) : row)));
  };

  /** A record that the member deleted, and the service with him. */
  remove = (key: string): void => {
    const before = this.page.rows?.length ?? 0;
    this._edit((rows) => rows.filter((row) => this._options.keyOf(row) !== key));
    if ((this.page.rows?.length ?? 0) < before) this._shift(-1);
  };

  /** A record that the member has just created. */
  add = (row: R): void => {
    this._edit((rows) => [row, ...rows]);
    this._shift(1);
  };

  _shift(by: number) {
    this._start = Math.max(0, this._start + by);
    this._shifts += 1;
  }

  _edit(change: (rows: readonly R[]) => readonly R[]) {
    if (this.page.rows) this._show({ rows: change(this.page.rows) });
  }

  /** An answer from before a deletion would skip a record, or bring the deleted one back: then it is asked again. */
  async _ask(turn: number, part: () => Paging): Promise<readonly R[] | undefined> {
    for (;;) {
      const shifts = this._shifts;
      const received = await this._options.load(part());
      if (!received || turn !== this._turn || shifts === this._shifts) return received;
    }
  }

  _take(received: readonly R[], before: readonly R[], limit: number) {
    const { keyOf } = this._options;
    const known = new Set(before.map(keyOf));
    const fresh = received.filter((row) => !known.has(keyOf(row)) && known.add(keyOf(row)));
    this._start = (before.length ? this._start : 0) + received.length;
    this._stale = fresh.length ? 0 : this._stale + 1;
    this._hadShortPage = (before.length > 0 && this._hadShortPage) || received.length < limit;
    this._isEnd = received.length < (this._options.endsEmpty ? 1 : limit) || this._stale === STALE_PAGES;
    this._show({ rows: [...before, ...fresh], isFailed: false, isLoadingMore: false, isMoreFailed: false });
  }

  _show(change: Partial<PagedRows<R>>) {
    this.page = { ...this.page, ...change };
    this._options.onChange(this.page);
  }
}

export type { Pager };

/** Loads a list page by page: the latest question wins, and no record comes twice or is skipped. */
export const paging = <R>(options: Options<R>): Pager<R> => new Pager(options);
