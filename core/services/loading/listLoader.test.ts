import type { Paging } from '@/core/util/appConstants';

import { createListLoader } from './listLoader';
import type { PagedRows } from './listLoader';

/** A fake service with a list of records. Each test decides when the service responds. */
function setUp(records: string[], limit = 3) {
  const waiting: { paging: Paging; respond: (rows: string[] | undefined) => void }[] = [];
  const starts: number[] = [];
  let page: PagedRows<string> | undefined;
  const loader = createListLoader<string>({
    limit,
    keyExtractor: (row) => row.toLowerCase(),
    load: (window) => {
      starts.push(window.start);
      return new Promise((respond) => waiting.push({ paging: window, respond }));
    },
    onChange: (next) => (page = next),
  });
  const tick = () => new Promise((done) => setImmediate(done));
  return {
    loader,
    starts,
    records,
    page: () => page,
    shown: () => page?.rows?.join(' '),
    /** Responds to the oldest open request, or to the one at `index`, with the current records. */
    respond: async (index = 0) => {
      const [request] = waiting.splice(index, 1);
      request?.respond(records.slice(request.paging.start, request.paging.start + request.paging.limit));
      await tick();
    },
    fail: async () => {
      waiting.shift()?.respond(undefined);
      await tick();
    },
  };
}

type Setup = ReturnType<typeof setUp>;

async function loadFirstPage({ loader, respond }: Setup) {
  void loader.reload();
  await respond();
}

const ALL = ['a', 'b', 'c', 'd', 'e', 'f', 'g'];

const cases: [string, (list: Setup) => Promise<unknown>, { shown?: string; starts: number[] }][] = [
  [
    'loads all pages up to the last one',
    async (list) => {
      await loadFirstPage(list);
      for (let page = 0; page < 4; page += 1) {
        void list.loader.loadMore();
        await list.respond();
      }
    },
    { shown: 'a b c d e f g', starts: [0, 3, 6] },
  ],
  [
    'loads only one page at a time',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.loadMore();
      void list.loader.loadMore();
      await list.respond();
    },
    { shown: 'a b c d e f', starts: [0, 3] },
  ],
  [
    'ignores the response to an older request',
    async (list) => {
      void list.loader.reload();
      list.records.unshift('new');
      void list.loader.reload();
      await list.respond(1);
      list.records.splice(0, 7);
      await list.respond();
    },
    { shown: 'new a b', starts: [0, 0] },
  ],
  [
    'ignores the next page if the list was reloaded in the meantime',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.loadMore();
      void list.loader.reload();
      await list.respond();
      await list.respond();
    },
    { shown: 'a b c', starts: [0, 3, 0] },
  ],
  [
    'loads the next page after a reload if the member has reached the end in the meantime',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.reload();
      void list.loader.loadMore();
      await list.respond();
      await list.respond();
    },
    { shown: 'a b c d e f', starts: [0, 0, 3] },
  ],
  [
    'loads all pages again',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.loadMore();
      await list.respond();
      void list.loader.reloadAllPages();
      await list.respond();
    },
    { shown: 'a b c d e f g', starts: [0, 3, 0] },
  ],
  [
    'shows no record twice if others were added at the top',
    async (list) => {
      await loadFirstPage(list);
      list.records.unshift('new');
      void list.loader.loadMore();
      await list.respond();
      void list.loader.loadMore();
      await list.respond();
    },
    { shown: 'a b c d e f g', starts: [0, 3, 6] },
  ],
  [
    'loads another page if a page contains only known records',
    async (list) => {
      await loadFirstPage(list);
      list.records.unshift('1', '2', '3');
      void list.loader.loadMore();
      await list.respond();
      await list.respond();
    },
    { shown: 'a b c d e f', starts: [0, 3, 6] },
  ],
  [
    'continues after many pages that contain only known records',
    async (list) => {
      list.records.push(...'hijklmnopqrstuv');
      for (let page = 0; page < 6; page += 1) {
        void (page ? list.loader.loadMore() : list.loader.reload());
        await list.respond();
      }
      list.records.unshift(...'1234567890ABCDEFGH');
      void list.loader.loadMore();
      for (let page = 0; page < 7; page += 1) await list.respond();
    },
    { shown: 'a b c d e f g h i j k l m n o p q r s t u', starts: [0, 3, 6, 9, 12, 15, 18, 21, 24, 27, 30, 33, 36] },
  ],
  [
    'stops after a failed request, even if the page before contained only known records',
    async (list) => {
      await loadFirstPage(list);
      list.records.unshift('1', '2', '3');
      void list.loader.loadMore();
      await list.respond();
      await list.fail();
    },
    { shown: 'a b c', starts: [0, 3, 6] },
  ],
  [
    'keeps the rows if the next page fails, and allows a retry',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.loadMore();
      await list.fail();
      expect(list.page()).toMatchObject({
        rows: ['a', 'b', 'c'],
        isLoadingMore: false,
        hasNextPageFailed: true,
        hasFailed: false,
      });
      void list.loader.loadMore();
      await list.respond();
    },
    { shown: 'a b c d e f', starts: [0, 3, 3] },
  ],
  [
    'keeps the rows if a reload fails',
    async (list) => {
      await loadFirstPage(list);
      const reloaded = list.loader.reload();
      await list.fail();
      expect(await reloaded).toBe(false);
      expect(list.page()?.hasFailed).toBe(true);
    },
    { shown: 'a b c', starts: [0, 0] },
  ],
  [
    'adds new records at the top and continues below',
    async (list) => {
      await loadFirstPage(list);
      list.records.unshift('new');
      void list.loader.reloadAllPages();
      await list.respond();
      void list.loader.loadMore();
      await list.respond();
    },
    { shown: 'new a b c d e f', starts: [0, 0, 4] },
  ],
  [
    'replaces all rows if there are more new records than fit on a page',
    async (list) => {
      await loadFirstPage(list);
      list.records.unshift('1', '2', '3', '4');
      void list.loader.reloadAllPages();
      await list.respond();
      void list.loader.loadMore();
      await list.respond();
    },
    { shown: '1 2 3 4 a b c', starts: [0, 0, 4] },
  ],
  [
    'replaces all rows if a known record has disappeared',
    async (list) => {
      await loadFirstPage(list);
      list.records.splice(1, 1);
      void list.loader.reloadAllPages();
      await list.respond();
      void list.loader.loadMore();
      await list.respond();
    },
    { shown: 'a c d e f g', starts: [0, 0, 4] },
  ],
  [
    'loads all pages again if a known record has disappeared, so that the member keeps their place',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.loadMore();
      await list.respond();
      list.records.splice(1, 1);
      void list.loader.reloadAllPages();
      await list.respond();
    },
    { shown: 'a c d e f g', starts: [0, 3, 0] },
  ],
  [
    'keeps the last rows at the end of the list if records were added at the top',
    async (list) => {
      list.records.length = 5;
      await loadFirstPage(list);
      void list.loader.loadMore();
      await list.respond();
      list.records.unshift('new');
      void list.loader.reloadAllPages();
      await list.respond();
    },
    { shown: 'new a b c d e', starts: [0, 3, 0] },
  ],
  [
    'shows the response to the latest reload of all pages if two overlap',
    async (list) => {
      list.records.length = 2;
      await loadFirstPage(list);
      void list.loader.reloadAllPages();
      void list.loader.reloadAllPages();
      await list.respond();
      list.records.unshift('new');
      await list.respond();
    },
    { shown: 'new a b', starts: [0, 0, 0] },
  ],
  [
    'reports that the first load has failed, and allows a retry',
    async (list) => {
      void list.loader.reload();
      await list.fail();
      expect(list.page()).toMatchObject({ rows: undefined, hasFailed: true });
      await loadFirstPage(list);
      expect(list.page()?.hasFailed).toBe(false);
    },
    { shown: 'a b c', starts: [0, 0] },
  ],
  [
    'removes the old rows after a reset',
    async (list) => {
      await loadFirstPage(list);
      void list.loader.reset();
      expect(list.page()?.rows).toBeUndefined();
      await list.respond();
    },
    { shown: 'a b c', starts: [0, 0] },
  ],
  [
    'changes a single record',
    async (list) => {
      await loadFirstPage(list);
      list.loader.update('b', () => 'B');
    },
    { shown: 'a B c', starts: [0] },
  ],
];

test.each(cases)('%s', async (_title, play, expected) => {
  const list = setUp([...ALL]);
  await play(list);
  expect({ shown: list.shown(), starts: list.starts }).toEqual(expected);
});

test('ends the list if the service ignores the page parameters', async () => {
  const pages: number[] = [];
  const records = Array.from({ length: 60 }, (_, id) => String(id));
  const loader = createListLoader({
    limit: records.length,
    keyExtractor: String,
    load: async ({ start }) => {
      pages.push(start);
      return records;
    },
    onChange: () => undefined,
  });
  await loader.reload();
  await loader.loadMore();
  await loader.loadMore();
  expect({ pages, shown: loader.page.rows }).toEqual({ pages: [0, 60, 120], shown: records });
});

test('with `endsOnEmptyPage`, only an empty page ends the list', async () => {
  const pages = [['a', 'b', 'c'], ['d'], []];
  const starts: number[] = [];
  const loader = createListLoader<string>({
    limit: 3,
    endsOnEmptyPage: true,
    keyExtractor: String,
    load: async ({ start }) => pages[starts.push(start) - 1],
    onChange: () => undefined,
  });
  await loader.reload();
  for (let page = 0; page < 4; page += 1) await loader.loadMore();
  expect(starts).toEqual([0, 3, 4]);
});

test('with `endsOnEmptyPage`, a list that was complete loads its next page after it has grown', async () => {
  const pages = [[], ['a', 'b'], ['c']];
  const loader = createListLoader<string>({
    limit: 3,
    endsOnEmptyPage: true,
    keyExtractor: String,
    load: async () => pages.shift(),
    onChange: () => undefined,
  });
  await loader.reload();
  await loader.reload();
  await loader.loadMore();
  expect(loader.page.rows).toEqual(['a', 'b', 'c']);
});

test('with `endsOnEmptyPage`, a complete list is still complete after all pages were loaded again', async () => {
  let records = ['a', 'b', 'c', 'd'];
  const ends: boolean[] = [];
  const loader = createListLoader<string>({
    limit: 3,
    endsOnEmptyPage: true,
    keyExtractor: String,
    load: async ({ start, limit }) => records.slice(start, start + limit),
    onChange: () => ends.push(loader.isAtEnd),
  });
  await loader.reload();
  await loader.loadMore();
  await loader.loadMore();
  ends.length = 0;
  await loader.reloadAllPages();
  expect(ends).toEqual([true, true]);
  // These loads may return only a part of the list.
  records = ['a', 'b', 'c', 'd', 'e', 'f'];
  await loader.reloadAllPages();
  expect(loader.isAtEnd).toBe(false);
  await loader.loadMore();
  await loader.loadMore();
  await loader.reload();
  expect(loader.isAtEnd).toBe(false);
});
