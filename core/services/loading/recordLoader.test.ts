import { NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';

import { createRecordLoader } from './recordLoader';

/** Answers in the order in which the test gives them, not in that of the questions. */
function prepared() {
  const waiting: ((answer: ApiResult<string | undefined>) => void)[] = [];
  const loader = createRecordLoader<string>({ onChange: () => undefined, load: () => new Promise((resolve) => waiting.push(resolve)) });
  return { loader, answer: (requestId: number, given: ApiResult<string | undefined>) => waiting[requestId]?.(given) };
}

test('the latest question wins, however late its answer comes', async () => {
  const { loader, answer } = prepared();
  const loads = [loader.load(), loader.load()];
  answer(1, { code: 200, result: 'new' });
  answer(0, { code: 200, result: 'old' });
  await Promise.all(loads);
  expect(loader.loaded).toEqual({ record: 'new' });
});

test.each<[string, ApiResult<undefined>, string]>([
  ['no answer', NO_RESPONSE, 'none'],
  ['a refusal', { code: 500, message: 'Not now', result: undefined }, 'refused'],
  ['a record that is gone', { code: 200, result: undefined }, 'accepted'],
])('%s says so, and leaves what was there', async (_what, given, outcome) => {
  const { loader, answer } = prepared();
  const first = loader.load();
  answer(0, given);
  expect(await first).toBe(false);
  expect(loader.loaded.failure).toEqual({ outcome, message: given.message });

  const second = loader.load();
  expect(loader.loaded.failure).toBeUndefined();
  answer(1, { code: 200, result: 'here' });
  await second;
  const third = loader.load();
  answer(2, given);
  await third;
  expect(loader.loaded).toMatchObject({ record: 'here', failure: { outcome } });
});
