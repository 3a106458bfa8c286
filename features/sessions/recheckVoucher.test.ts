import { NO_RESPONSE } from '@/core/api/envelope';
import { readAdRecord } from '@/core/api/records/adRecord';
import { readVoucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';

import { recheckVoucher } from './recheckVoucher';

jest.mock('@/core/api/sendRequest');

const TICKET = { ...readVoucher({ voucher_code: 'VL611' })!, feature: 'ticket' };
const CHECKED = { ...TICKET, token_voucher: '611-812', amount_discount: 50 };

const ACCEPTED = { code: 200, status: 'success', result: { token_voucher: 'new', amount_discount: 100, feature: 'other' } };
const REFUSED = { code: 500, status: 'failed', message: 'Voucher cannot be used' };
const LOST = NO_RESPONSE;

test.each([
  [
    'an accepted voucher gets its new discount',
    TICKET,
    ACCEPTED,
    undefined,
    { voucher: { ...TICKET, token_voucher: 'new', amount_discount: 100 } },
  ],
  [
    'a refused voucher may have paid for the seat that the member already has',
    CHECKED,
    REFUSED,
    { user_joined: true },
    { problem: 'registered' },
  ],
  ['a refused voucher is invalid', TICKET, REFUSED, {}, { problem: 'refused' }],
  [
    'a refused voucher that was accepted before stays valid, without a discount',
    CHECKED,
    REFUSED,
    {},
    { voucher: { ...CHECKED, amount_discount: undefined } },
  ],
  ['a refused voucher may be valid if the session could not be loaded', CHECKED, REFUSED, undefined, { problem: 'unknown' }],
  ['a voucher without a response may be valid', TICKET, LOST, {}, { problem: 'unknown' }],
])('%s', async (_title, voucher, response, session, expected) => {
  jest.mocked(sendRequest).mockResolvedValue(response as never);
  const loadSession = async () => session && readAdRecord(session);
  expect(await recheckVoucher(voucher, { type: 'session_ads' }, loadSession)).toEqual(expected);
});
