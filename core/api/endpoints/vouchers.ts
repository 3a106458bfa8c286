import type { Id } from '@/core/util/read';

import { EXPECTS_REFUSAL, get, LIST } from '../endpoint';
import type { EndpointOptions } from '../endpoint';
import { readVoucher, readVouchers } from '../records/voucher';
import type { Voucher } from '../records/voucher';

import type { UserParams } from './parameters';

interface VoucherCheck extends UserParams {
  type: 'premium_user' | 'session_ads';
  voucher_code: string;
  premium_type?: string;
  package_duration?: string | number;
}
const CHECK: EndpointOptions = { ...EXPECTS_REFUSAL, provesSuccess: ({ status }) => status === 'success' };
/**
 * `getSubscriptionVoucher` and `getSingleVoucherDetail` both check a voucher code. If the code is valid, the result contains
 * its discount in percent and its token.
 */
export const getSubscriptionVoucher = get<VoucherCheck, Voucher | undefined>('/v1/voucher/detail', readVoucher, CHECK);
export const getSingleVoucherDetail = get<VoucherCheck, Voucher | undefined>('v1/voucher/detail', readVoucher, CHECK);
export const getVoucherUser = get<UserParams, readonly Voucher[]>('v1/voucher/user', readVouchers, LIST);
export const getVoucherDetail = get<UserParams & { id_voucher_code?: Id; voucher_code?: string }, Voucher | undefined>(
  '/v1/voucher',
  readVoucher,
);
