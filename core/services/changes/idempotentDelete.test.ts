import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';

import { findRecord } from '../loading/findRecord';

import { idempotentDelete } from './idempotentDelete';

const REFUSED = { code: 500, message: 'Data not found', result: undefined };
const others = Array.from({ length: 130 }, (_, number) => ({ id: `${number}` }));

test.each([
  ['is refused, but the record is no longer in the list', REFUSED, others, true],
  ['is refused, and the record is on the second page of the list', REFUSED, [...others, { id: 'it' }], false],
  ['is refused, and so is the list', REFUSED, undefined, false],
  ['gets no response, but the record is no longer in the list', undefined, others, true],
  ['gets no response, and the record is still in the list', undefined, [{ id: 'it' }], false],
  ['gets no response, and neither does the list', undefined, undefined, false],
])('reports the right result of a deletion that %s', async (_, response, records, isDone) => {
  const remove = idempotentDelete<string>(
    async () => {
      if (!response) throw new Error('timeout');
      return { status: 200, data: response };
    },
    (id) =>
      findRecord(id, {
        // This service refuses to send an empty page.
        load: async ({ start, limit }) => {
          const result = records?.slice(start, start + limit) ?? [];
          return result.length ? { code: 200, result } : { ...REFUSED, result };
        },
        keyExtractor: (record) => record.id,
        endsOnEmptyPage: true,
      }),
  );
  const result = await sendRequest(remove, 'it');
  expect(isAccepted(result)).toBe(isDone);
  if (!isDone) expect(result.message).toBe(response?.message);
});

test.each([
  ['refused if no response was lost before', [], false],
  ['refused if only the response for another record was lost before', ['other'], false],
  ['accepted if the response for this record was lost before', ['it'], true],
])('with `mayRunOut`, a refused request for a record that no longer exists counts as %s', async (_, lost, isDone) => {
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
