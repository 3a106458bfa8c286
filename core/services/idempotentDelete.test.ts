import { sendRequest } from '@/core/api/sendRequest';
import { isAccepted } from '@/core/api/envelope';

import { idempotentDelete } from './idempotentDelete';
import { findRecord } from './loading/findRecord';

const REFUSED = { code: 500, message: 'Data not found', result: undefined };
const others = Array.from({ length: 130 }, (_, number) => ({ id: `${number}` }));

test.each([
  ['is refused, and the list lacks it', REFUSED, others, true],
  ['is refused, and it is on the second page', REFUSED, [...others, { id: 'it' }], false],
  ['is refused, and the list too', REFUSED, undefined, false],
  ['gets no answer, and the list lacks it', undefined, others, true],
  ['gets no answer, and it is still there', undefined, [{ id: 'it' }], false],
  ['gets no answer, as the list', undefined, undefined, false],
])('a deletion that %s', async (_, response, records, isDone) => {
  const remove = idempotentDelete<string>(
    async () => {
      if (!response) throw new Error('timeout');
      return { status: 200, data: response };
    },
    (id) =>
      findRecord(id, {
        load: async ({ start, limit }) => (records ? { code: 200, result: records.slice(start, start + limit) } : { ...REFUSED, result: [] }),
        keyExtractor: (record) => record.id,
      }),
  );
  const told = await sendRequest(remove, 'it');
  expect(isAccepted(told)).toBe(isDone);
  if (!isDone) expect(told.message).toBe(response?.message);
});

test.each([
  ['nothing was lost', [], false],
  ["another one's answer was lost", ['other'], false],
  ['its own answer was lost', ['it'], true],
])('what may have run out is refused and gone, and %s', async (_, lost, isDone) => {
  let isOnline = false;
  const open = idempotentDelete<string>(
    async () => {
      if (!isOnline) throw new Error('timeout');
      return { status: 200, data: REFUSED };
    },
    async () => (isOnline ? null : undefined),
    { mayRunOut: true },
  );
  for (const id of lost) await sendRequest(open, id);
  isOnline = true;
  expect(isAccepted(await sendRequest(open, 'it'))).toBe(isDone);
});
