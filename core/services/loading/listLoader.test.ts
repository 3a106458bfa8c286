import type { Paging } from '@/core/util/appConstants';

import { createListLoader } from './listLoader';
import type { PagedRows } from './listLoader';

/** A fake service with a list of records. Each test decides when the service responds. */
function stage(records: string[], limit = 3) {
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
      const [question] = waiting.splice(index, 1);
      question?.respond(records.slice(question.paging.start, question.paging.start + question.paging.limit));
      await tick();
    },
    fail: async () => {
      waiting.shift()?.respond(undefined);
      await tick();
    },
  };
}

type Stage = ReturnType<typeof stage>;

async function first({ loader, respond }: Stage) {
  void loader.reload();
  await respond();
}

const ALL = ['a', 'b', 'c', 'd', 'e', 'f', 'g'];

const stories: [string, (on: Stage) => Promise<unknown>, { shown?: string; starts: number[] }][] = [
  [
    'loads all pages up to the last one',
    async (on) => {
      await first(on);
      for (let page = 0; page < 4; page += 1) {
        void on.loader.loadMore();
        await on.respond();
      }
    },
    { shown: 'a b c d e f g', starts: [0, 3, 6] },
  ],
  [
    'loads only one page at a time',
    async (on) => {
      await first(on);
      void on.loader.loadMore();
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'a b c d e f', starts: [0, 3] },
  ],
  [
    'ignores the response to an older request',
    async (on) => {
      void on.loader.reload();
      on.records.unshift('new');
      void on.loader.reload();
      await on.respond(1);
      on.records.splice(0, 7);
      await on.respond();
    },
    { shown: 'new a b', starts: [0, 0] },
  ],
  [
    'ignores the next page if the list was reloaded in the meantime',
    async (on) => {
      await first(on);
      void on.loader.loadMore();
      void on.loader.reload();
      await on.respond();
      await on.respond();
    },
    { shown: 'a b c', starts: [0, 3, 0] },
  ],
  [
    'shows no record twice if others were added at the top',
    async (on) => {
      await first(on);
      on.records.unshift('new');
      void on.loader.loadMore();
      await on.respond();
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'a b c d e f g', starts: [0, 3, 6] },
  ],
  [
    'loads another page if a page contains only known records',
    async (on) => {
      await first(on);
      on.records.unshift('1', '2', '3');
      void on.loader.loadMore();
      await on.respond();
      await on.respond();
    },
    { shown: 'a b c d e f', starts: [0, 3, 6] },
  ],
  [
    'skips no record after a deletion',
    async (on) => {
      await first(on);
      on.records.splice(1, 1);
      on.loader.remove('b');
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'a c d e f', starts: [0, 2] },
  ],
  [
    'loads a page again if a record was deleted in the meantime',
    async (on) => {
      await first(on);
      void on.loader.loadMore();
      on.records.splice(1, 1);
      on.loader.remove('b');
      await on.respond();
      await on.respond();
    },
    { shown: 'a c d e f', starts: [0, 3, 2] },
  ],
  [
    'keeps the rows if the next page fails, and allows a retry',
    async (on) => {
      await first(on);
      void on.loader.loadMore();
      await on.fail();
      expect(on.page()).toMatchObject({ rows: ['a', 'b', 'c'], isLoadingMore: false, isMoreFailed: true, isFailed: false });
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'a b c d e f', starts: [0, 3, 3] },
  ],
  [
    'keeps the rows if a reload fails',
    async (on) => {
      await first(on);
      const reloaded = on.loader.reload();
      await on.fail();
      expect(await reloaded).toBe(false);
      expect(on.page()?.isFailed).toBe(false);
    },
    { shown: 'a b c', starts: [0, 0] },
  ],
  [
    'adds new records at the top and continues below',
    async (on) => {
      await first(on);
      on.records.unshift('new');
      void on.loader.refresh();
      await on.respond();
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'new a b c d e f', starts: [0, 0, 4] },
  ],
  [
    'replaces all rows if there are more new records than fit on a page',
    async (on) => {
      await first(on);
      on.records.unshift('1', '2', '3', '4');
      void on.loader.refresh();
      await on.respond();
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: '1 2 3 4 a b', starts: [0, 0, 3] },
  ],
  [
    'replaces all rows if a known record has disappeared',
    async (on) => {
      await first(on);
      on.records.splice(1, 1);
      void on.loader.refresh();
      await on.respond();
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'a c d e f g', starts: [0, 0, 3] },
  ],
  [
    'loads again after the last page if `isRetry` is true',
    async (on) => {
      on.records.length = 2;
      await first(on);
      void on.loader.loadMore();
      on.records.push('late');
      void on.loader.loadMore(true);
      await on.respond();
    },
    { shown: 'a b late', starts: [0, 2] },
  ],
  [
    'reports that the first load has failed, and allows a retry',
    async (on) => {
      void on.loader.reload();
      await on.fail();
      expect(on.page()).toMatchObject({ rows: undefined, isFailed: true });
      await first(on);
      expect(on.page()?.isFailed).toBe(false);
    },
    { shown: 'a b c', starts: [0, 0] },
  ],
  [
    'removes the old rows after a reset',
    async (on) => {
      await first(on);
      void on.loader.reset();
      expect(on.page()?.rows).toBeUndefined();
      await on.respond();
    },
    { shown: 'a b c', starts: [0, 0] },
  ],
  [
    'changes a single record, and continues at the right place after adding one',
    async (on) => {
      await first(on);
      on.loader.update('b', () => 'B');
      on.records.unshift('mine');
      on.loader.add('mine');
      void on.loader.loadMore();
      await on.respond();
    },
    { shown: 'mine a B c d e f', starts: [0, 4] },
  ],
];

test.each(stories)('%s', async (_story, play, expected) => {
  const on = stage([...ALL]);
  await play(on);
  expect({ shown: on.shown(), starts: on.starts }).toEqual(expected);
});

test('ends the list if the service ignores the page parameters', async () => {
  let requests = 0;
  let shown = 0;
  const loader = createListLoader({
    limit: 2,
    keyExtractor: String,
    load: async () => {
      requests += 1;
      return [1, 2];
    },
    onChange: ({ rows }) => (shown = rows?.length ?? 0),
  });
  await loader.reload();
  await loader.loadMore();
  await loader.loadMore();
  expect({ requests, shown }).toEqual({ requests: 5, shown: 2 });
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
