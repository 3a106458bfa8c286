/*
 * Checks that a session voucher is refused for a membership and that the voucher list keeps the
 * discount to itself.
 */
import { get, startService } from '../testService';

startService();

test('a voucher from the member’s package is valid for a session, and only its check returns the discount', async () => {
  const check = (type: string) => get(`/v1/voucher/detail?id_user=812&voucher_code=VL612&type=${type}`);
  // The token joins the voucher's id and the member's id. A membership would add its type and
  // months.
  expect((await check('session_ads')).body.result).toMatchObject({ amount_discount: 25, token_voucher: '612-812' });
  expect((await check('premium_user')).body.code).toBe(500);
  const [voucher] = (await get('/v1/voucher?id_user=812&id_voucher_code=612')).body.result as object[];
  expect(Object.keys(voucher ?? {}).sort()).toEqual(['id_voucher_code', 'settings', 'voucher_category', 'voucher_code']);
});
