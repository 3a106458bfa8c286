import type { Id } from '@/core/util/read';

import { get, EXPECTS_REFUSAL, LONG_TIMEOUT, post } from '../endpoint';
import { readMembershipDetail, readMembershipOffer } from '../records/membershipOffer';
import type { MembershipDetail, MembershipOffer } from '../records/membershipOffer';
import { readPaymentHistory, readPlacedOrder } from '../records/paymentOrder';
import type { PaymentHistoryItem, PlacedOrder } from '../records/paymentOrder';
import { readPremiumUserInfo } from '../records/premiumUserInfo';
import type { PremiumUserInfo } from '../records/premiumUserInfo';
import { readVoucher, readVouchers } from '../records/voucher';
import type { Voucher } from '../records/voucher';

import type { UserParams } from './parameters';

export const getSubscriptionDetail = get<UserParams, PremiumUserInfo>('/v1/users/premium_user_info', readPremiumUserInfo);
export const getMembershipScreen = get<UserParams, MembershipOffer>('/v1/users/premium_membership', readMembershipOffer);
export const getMembershipDetail = get<UserParams & { package_name: string }, MembershipDetail>(
  '/v1/users/premium_membership_detail',
  readMembershipDetail,
);

interface MembershipOrder extends UserParams {
  duration: string | number;
  package_type: string;
  token_voucher?: string | null;
  /** `null` if a voucher covers the whole price. */
  payment_channel: string | null;
}
export const postMembershipPlan = post<MembershipOrder, PlacedOrder>('/v1/payment/premium_user', readPlacedOrder, LONG_TIMEOUT);
export const getPaymentList = get<UserParams, readonly PaymentHistoryItem[]>('v1/payment/list', readPaymentHistory);
export const postClaimFreeTrial = post<UserParams>('/v2/profile/set_trial');

// Vouchers

interface VoucherCheck extends UserParams {
  type: 'premium_user' | 'session_ads';
  voucher_code: string;
  premium_type?: string;
  package_duration?: string | number;
}
/**
 * `getSubscriptionVoucher` and `getSingleVoucherDetail` both check a voucher code. If the code is valid, the result contains
 * its discount in percent and its token.
 */
export const getSubscriptionVoucher = get<VoucherCheck, Voucher | undefined>('/v1/voucher/detail', readVoucher, EXPECTS_REFUSAL);
export const getSingleVoucherDetail = get<VoucherCheck, Voucher | undefined>('v1/voucher/detail', readVoucher, EXPECTS_REFUSAL);
export const getVoucherUser = get<UserParams, readonly Voucher[]>('v1/voucher/user', readVouchers);
export const getVoucherDetail = get<UserParams & { id_voucher_code?: Id; voucher_code?: string }, Voucher | undefined>(
  '/v1/voucher',
  readVoucher,
);
