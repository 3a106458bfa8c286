import { clientHttp } from '@/core/api/clientHttp';
import { readVoucher } from '@/core/api/records/voucher';

import { createVoucherCheck } from './createVoucherCheck';

test('a voucher from a reward keeps the type of this reward when it is checked', async () => {
  const result = { token_voucher: '611-812', amount_discount: 100 };
  jest.spyOn(clientHttp, 'get').mockResolvedValue({ status: 200, data: { code: 200, result } });
  const voucher = readVoucher({ voucher_code: 'VL611', feature: 'vl_connect' });
  const onChange = jest.fn();
  await createVoucherCheck(onChange, { code: 'VL611', isChecking: false, voucher }).check({ type: 'session_ads' });
  expect(onChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ voucher: expect.objectContaining({ ...result, feature: 'vl_connect' }) }),
  );
});
