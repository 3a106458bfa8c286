import type { Paging } from '@/core/util/appConstants';

import { createListLoader } from './listLoader';
import type { PagedRows } from './listLoader';

/** A service with a list of its own, whose answers come when the story says so. */
function stage(records: string[], limit = 3) {
  const waiting: { paging: Paging; answer: (rows: string[] | undefined) => void }[] = [];
  const asked: number[] = [];
  let page: PagedRows<string> | undefined;
  const loader = createListLoader<string>({
    limit,
    keyExtractor: (row) => row.toLowerCase(),
    load: (window) => {
      asked.push(window.start);
      return new Promise((answer) => waiting.push({ paging: window, answer }));
    },
    onChange: (next) => (page = next),
  });
  const tick = () => new Promise((done) => setImmediate(done));
  return {
    loader,
    asked,
    records,
    page: () => page,
    shown: () => page?.rows?.join(' '),
    /** Answers the oldest question that waits, or the one at `index`, from the list as it is now. */
    answer: async (index = 0) => {
      const [question] = waiting.splice(index, 1);
      question?.answer(records.slice(question.paging.start, question.paging.start + question.paging.limit));
      await tick();
    },
    fail: async () => {
      waiting.shift()?.answer(undefined);
      await tick();
    },
  };
}

type Stage = ReturnType<typeof stage>;

async function first({ loader, answer }: Stage) {
  void loader.reload();
  await answer();
}

const ALL = ['a', 'b', 'c', 'd', 'e', 'f', 'g'];

const stories: [string, (on: Stage) => Promise<unknown>, { shown?: string; asked: number[] }][] = [
  ['asks page after page up to the last', async (on) => {
    await first(on);
    for (let page = 0; page < 4; page += 1) {
      void on.loader.loadMore();
      await on.answer();
    }
  }, { shown: 'a b c d e f g', asked: [0, 3, 6] }],
  ['asks for one page at a time', async (on) => {
    await first(on);
    void on.loader.loadMore();
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'a b c d e f', asked: [0, 3] }],
  ['drops the answer to an older question', async (on) => {
    void on.loader.reload();
    on.records.unshift('new');
    void on.loader.reload();
    await on.answer(1);
    on.records.splice(0, 7);
    await on.answer();
  }, { shown: 'new a b', asked: [0, 0] }],
  ['drops a next page that a reload has overtaken', async (on) => {
    await first(on);
    void on.loader.loadMore();
    void on.loader.reload();
    await on.answer();
    await on.answer();
  }, { shown: 'a b c', asked: [0, 3, 0] }],
  ['shows no record twice when others were added in front', async (on) => {
    await first(on);
    on.records.unshift('new');
    void on.loader.loadMore();
    await on.answer();
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'a b c d e f g', asked: [0, 3, 6] }],
  ['goes on when a whole page was pushed down by new records', async (on) => {
    await first(on);
    on.records.unshift('1', '2', '3');
    void on.loader.loadMore();
    await on.answer();
    await on.answer();
  }, { shown: 'a b c d e f', asked: [0, 3, 6] }],
  ['skips nothing after a deletion', async (on) => {
    await first(on);
    on.records.splice(1, 1);
    on.loader.remove('b');
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'a c d e f', asked: [0, 2] }],
  ['asks again when a record was deleted meanwhile', async (on) => {
    await first(on);
    void on.loader.loadMore();
    on.records.splice(1, 1);
    on.loader.remove('b');
    await on.answer();
    await on.answer();
  }, { shown: 'a c d e f', asked: [0, 3, 2] }],
  ['changes nothing when the next page fails, and takes another try', async (on) => {
    await first(on);
    void on.loader.loadMore();
    await on.fail();
    expect(on.page()).toMatchObject({ rows: ['a', 'b', 'c'], isLoadingMore: false, isMoreFailed: true, isFailed: false });
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'a b c d e f', asked: [0, 3, 3] }],
  ['keeps what is shown when a reload fails', async (on) => {
    await first(on);
    const reloaded = on.loader.reload();
    await on.fail();
    expect(await reloaded).toBe(false);
    expect(on.page()?.isFailed).toBe(false);
  }, { shown: 'a b c', asked: [0, 0] }],
  ['puts new records on top and goes on below', async (on) => {
    await first(on);
    on.records.unshift('new');
    void on.loader.refresh();
    await on.answer();
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'new a b c d e f', asked: [0, 0, 4] }],
  ['begins anew when more is new than a page shows', async (on) => {
    await first(on);
    on.records.unshift('1', '2', '3', '4');
    void on.loader.refresh();
    await on.answer();
    void on.loader.loadMore();
    await on.answer();
  }, { shown: '1 2 3 4 a b', asked: [0, 0, 3] }],
  ['begins anew when a known record has gone, and skips none', async (on) => {
    await first(on);
    on.records.splice(1, 1);
    void on.loader.refresh();
    await on.answer();
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'a c d e f g', asked: [0, 0, 3] }],
  ['looks once more after the last record when it is told to', async (on) => {
    on.records.length = 2;
    await first(on);
    void on.loader.loadMore();
    on.records.push('late');
    void on.loader.loadMore(true);
    await on.answer();
  }, { shown: 'a b late', asked: [0, 2] }],
  ['says that the first load failed, and recovers', async (on) => {
    void on.loader.reload();
    await on.fail();
    expect(on.page()).toMatchObject({ rows: undefined, isFailed: true });
    await first(on);
    expect(on.page()?.isFailed).toBe(false);
  }, { shown: 'a b c', asked: [0, 0] }],
  ['shows nothing of the former question after a restart', async (on) => {
    await first(on);
    void on.loader.reset();
    expect(on.page()?.rows).toBeUndefined();
    await on.answer();
  }, { shown: 'a b c', asked: [0, 0] }],
  ['changes the one record and counts an own one', async (on) => {
    await first(on);
    on.loader.update('b', () => 'B');
    on.records.unshift('mine');
    on.loader.add('mine');
    void on.loader.loadMore();
    await on.answer();
  }, { shown: 'mine a B c d e f', asked: [0, 4] }],
];

test.each(stories)('%s', async (_story, play, expected) => {
  const on = stage([...ALL]);
  await play(on);
  expect({ shown: on.shown(), asked: on.asked }).toEqual(expected);
});

test('a service that ignores the window ends the list', async () => {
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

test('where a short page says nothing, only an empty one ends the list', async () => {
  const pages = [['a', 'b', 'c'], ['d'], []];
  const asked: number[] = [];
  const loader = createListLoader<string>({
    limit: 3,
    endsOnEmptyPage: true,
    keyExtractor: String,
    load: async ({ start }) => pages[asked.push(start) - 1],
    onChange: () => undefined,
  });
  await loader.reload();
  for (let page = 0; page < 4; page += 1) await loader.loadMore();
  expect(asked).toEqual([0, 3, 4]);
});
