import type { Id } from '@/core/util/read';

import { get, post } from '../endpoint';
import { readPremiumUserInfo } from '../records/premiumUserInfo';
import type { PremiumUserInfo } from '../records/premiumUserInfo';
import type { Asker } from './parameters';

export const getSubscriptionDetail = get<Asker, PremiumUserInfo>('/v1/users/premium_user_info', readPremiumUserInfo);
export const getMembershipScreen = get<Asker>('/v1/users/premium_membership');
export const getMembershipDetail = get<Asker & { package_name: string }>('/v1/users/premium_membership_detail');

interface MembershipOrder extends Asker {
  duration: string | number;
  package_type: string;
  token_voucher?: string;
  payment_channel: string;
}
export const postMembershipPlan = post<MembershipOrder>('/v1/payment/premium_user');
export const getPaymentList = get<Asker>('v1/payment/list');
export const postClaimFreeTrial = post<Asker>('/v2/profile/set_trial');

// Vouchers

interface VoucherCheck extends Asker {
  type: 'premium_user' | 'session_ads';
  voucher_code: string;
  premium_type?: string;
  package_duration?: string | number;
}
export const getSubscriptionVoucher = get<VoucherCheck>('/v1/voucher/detail');
export const getSingleVoucherDetail = get<VoucherCheck>('v1/voucher/detail');
export const getVoucherUser = get<Asker>('v1/voucher/user');
export const getVoucherDetail = get<Asker & { id_voucher_code?: Id; voucher_code?: string }>('/v1/voucher');
