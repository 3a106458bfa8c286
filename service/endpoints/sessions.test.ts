import { readFields, readText } from '@/core/util/read';

import { sendRequest, get, post, startService } from '../testService';

startService();

const JOIN = '/v2/ads/join_session';
const session = async (id: string) => readFields((await get(`/v1/ads/detail?id_ads=${id}&id_user=812`)).body.result);

test('an unpaid seat can be booked again, and is released when the payment fails', async () => {
  const entry = { id_user: '812', id_ads: '2701', payment_channel: 'gopay' };
  await post(JOIN, entry);
  const { redirect_payment: page } = readFields((await post(JOIN, entry)).body.result);
  expect(await session('2701')).toMatchObject({ user_joined: false, available_seats: '10' });
  const { pathname, search } = new URL(readText(page));
  await sendRequest('POST', pathname + search, 'result=failed', { 'Content-Type': 'application/x-www-form-urlencoded' });
  expect(await session('2701')).toMatchObject({ user_joined: false, available_seats: '11' });

  const paid = readFields((await post(JOIN, entry)).body.result);
  const gateway = new URL(readText(paid.redirect_payment));
  await sendRequest('POST', gateway.pathname + gateway.search, 'result=paid', {
    'Content-Type': 'application/x-www-form-urlencoded',
  });
  expect(await session('2701')).toMatchObject({ user_joined: true, available_seats: '10' });
  expect((await post(JOIN, entry)).body).toMatchObject({ message: 'You have already joined this session' });
});

test('a voucher from the member’s package is valid for a session, and only its check returns the discount', async () => {
  const check = (type: string) => get(`/v1/voucher/detail?id_user=812&voucher_code=VL612&type=${type}`);
  expect((await check('session_ads')).body.result).toMatchObject({ amount_discount: 25, token_voucher: '612-812' });
  expect((await check('premium_user')).body.code).toBe(500);
  const [voucher] = (await get('/v1/voucher?id_user=812&id_voucher_code=612')).body.result as object[];
  expect(Object.keys(voucher ?? {}).sort()).toEqual(['id_voucher_code', 'settings', 'voucher_category', 'voucher_code']);
});
