import { NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';

import { createRecordLoader } from './recordLoader';

/** Creates a loader. The test responds to its requests by calling `respond`, in any order. */
function createTestLoader() {
  const waiting: ((respond: ApiResult<string | undefined>) => void)[] = [];
  const loader = createRecordLoader<string>({
    onChange: () => undefined,
    load: () => new Promise((resolve) => waiting.push(resolve)),
  });
  return { loader, respond: (requestIndex: number, given: ApiResult<string | undefined>) => waiting[requestIndex]?.(given) };
}

test('uses only the response to the latest request', async () => {
  const { loader, respond } = createTestLoader();
  const loads = [loader.load(), loader.load()];
  respond(1, { code: 200, result: 'new' });
  respond(0, { code: 200, result: 'old' });
  await Promise.all(loads);
  expect(loader.loaded).toEqual({ record: 'new' });
});

test.each<[string, ApiResult<undefined>, string]>([
  ['a missing response', NO_RESPONSE, 'none'],
  ['a refusal', { code: 500, message: 'Not now', result: undefined }, 'refused'],
  ['a record that no longer exists', { code: 200, result: undefined }, 'accepted'],
])('reports %s as a failure, and keeps the existing record', async (_what, given, outcome) => {
  const { loader, respond } = createTestLoader();
  const first = loader.load();
  respond(0, given);
  expect(await first).toBe(false);
  expect(loader.loaded.failure).toEqual({ outcome, message: given.message });

  const second = loader.load();
  expect(loader.loaded.failure).toBeUndefined();
  respond(1, { code: 200, result: 'here' });
  await second;
  const third = loader.load();
  respond(2, given);
  await third;
  expect(loader.loaded).toMatchObject({ record: 'here', failure: { outcome } });
});

test('removes a listing that was deleted after it had been loaded', async () => {
  const { loader, respond } = createTestLoader();
  const first = loader.load();
  respond(0, { code: 200, result: 'here' });
  await first;
  const second = loader.load();
  respond(1, { code: 500, message: 'Ads is empty', result: undefined });
  expect(await second).toBe(false);
  expect(loader.loaded).toEqual({ failure: { outcome: 'refused', message: 'Ads is empty' } });
});
