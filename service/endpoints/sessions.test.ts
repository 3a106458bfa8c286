/*
 * Books a seat in a live session through the HTTP service and follows the seat count through a
 * repeated booking, a failed payment and a successful one. The steps share one session and one
 * member, so each expectation builds on the requests before it.
 */
import { readFields, readText } from '@/core/util/read';

import { sendRequest, get, post, startService } from '../testService';

startService();

const JOIN = '/v2/ads/join_session';
const session = async (id: string) => readFields((await get(`/v1/ads/detail?id_ads=${id}&id_user=812`)).body.result);

test('an unpaid seat can be booked again, and is released when the payment fails', async () => {
  const entry = { id_user: '812', id_ads: '2701', payment_channel: 'gopay' };
  await post(JOIN, entry);
  // The second booking first gives back the seat of the first. So the count is 10 here and not 9,
  // and the failed payment below raises it to 11.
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
