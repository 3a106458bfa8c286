import { get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readMembershipDetail, readMembershipOffer } from '../records/membershipOffer';
import type { MembershipDetail, MembershipOffer } from '../records/membershipOffer';
import { hasPaymentPage, readPaymentHistory, readPlacedOrder } from '../records/paymentOrder';
import type { PaymentHistoryItem, PlacedOrder } from '../records/paymentOrder';
import { readPremiumUserInfo } from '../records/premiumUserInfo';
import type { PremiumUserInfo } from '../records/premiumUserInfo';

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
export const postMembershipPlan = post<MembershipOrder, PlacedOrder>('/v1/payment/premium_user', readPlacedOrder, {
  ...LONG_TIMEOUT,
  provesSuccess: hasPaymentPage,
});
export const getPaymentList = get<UserParams, readonly PaymentHistoryItem[]>('v1/payment/list', readPaymentHistory, LIST);
export const postClaimFreeTrial = post<UserParams>('/v2/profile/set_trial');
