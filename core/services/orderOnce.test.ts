import { getPaymentList } from '@/core/api/endpoints/membership';

import { orderOnce } from './orderOnce';

jest.mock('@/core/api/endpoints/membership', () => ({ getPaymentList: jest.fn() }));

const PLACED = { status: 200, data: { code: 200, result: { redirect_payment: 'new', payment_midtrans: 'new' } } };
const lost = async () => {
  throw new Error('No answer');
};

/** What the service lists at each question, newest first; nothing is a refusal. */
const listed = (...answers: (string[] | undefined)[]) =>
  answers.forEach((ids) =>
    jest.mocked(getPaymentList).mockResolvedValueOnce({
      status: 200,
      data: ids
        ? { code: 200, result: ids.map((order_id) => ({ order_id, payment_midtrans: order_id }) as never) }
        : { code: 500, message: 'Refused' },
    } as never),
  );

test.each([
  ['that has arrived is taken up', [['1'], ['2', '1']], '2'],
  ['that has not arrived is placed', [['1'], ['1']], 'new'],
  ['is placed again where nobody told what was there before', [undefined, ['1']], 'new'],
])('an order without an answer %s', async (_name, lists, opened) => {
  listed(...lists);
  const once = orderOnce('812');
  await expect(once(lost)({})).rejects.toThrow('No answer');
  const { data } = await once(async () => PLACED)({});
  expect(data.result).toMatchObject({ redirect_payment: opened });
});

test('an order that was answered is never taken for a later one', async () => {
  listed(['1'], ['2', '1'], ['2', '1']);
  const once = orderOnce('812');
  await once(async () => PLACED)({});
  await expect(once(lost)({})).rejects.toThrow('No answer');
  expect(await once(async () => PLACED)({})).toBe(PLACED);
});
