import type { postJoinSession } from '@/core/api/endpoints/learning';
import type { postMembershipPlan } from '@/core/api/endpoints/membership';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { readNumber, readText } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

export type PaymentStatus = 'new' | 'renew' | 'upgrade';

interface PurchaseParams {
  selectedPackage?: PremiumPackage;
  /** "DD/MM/YYYY"; today when it isn't given. */
  startDate?: string;
  paymentStatus?: PaymentStatus;
}

/** What the web checkout is asked to sell. */
export interface Purchase {
  voucher_code: string | null;
  /** Months. */
  quantity: number;
  /** The package's name in lower case. */
  type: string;
}

interface MembershipCheckout extends Purchase {
  paymentStatus: PaymentStatus;
}

/** An order that lacks only the way of paying. */
export type PaymentOrder =
  | { payment_type: 'membership'; body: Omit<Parameters<typeof postMembershipPlan>[0], 'id_user' | 'payment_channel'> }
  | { payment_type: 'join_session'; body: Omit<Parameters<typeof postJoinSession>[0], 'payment_channel'> };

export interface MembershipRoutes {
  PackageScreen: { selectedPackage?: PremiumPackage; onSelectedPackage?: (chosen: PremiumPackage) => void };
  PromoteUser1: undefined;
  PromoteUser2: { selectedPackage?: PremiumPackage } | undefined;
  PromoteUser3: PurchaseParams | undefined;
  PromoteUser4: { artistData?: MembershipCheckout };
  SubscriptionScreen: undefined;
  /** Where the purchase began; else the store knows. */
  MembershipScreen: { paymentSource?: string } | undefined;
  /** `package` is its name, `package_count` the number of rows that are drawn before they come. */
  MembershipDurationScreen: { package?: string; package_count?: number };
  PaymentMethodScreen: PaymentOrder | undefined;
  PaymentHistory: undefined;
  PaymentWebView: { url?: string };
}

export const membershipLinks: LinkParameters<MembershipRoutes> = {
  PackageScreen: {},
  PromoteUser1: {},
  PromoteUser2: {},
  PromoteUser3: { paymentStatus: oneOf('new', 'renew', 'upgrade') },
  PromoteUser4: {},
  SubscriptionScreen: {},
  MembershipScreen: { paymentSource: readText },
  MembershipDurationScreen: { package: readText, package_count: readNumber },
  PaymentMethodScreen: {},
  PaymentHistory: {},
  // No page but the service's own may pass for the checkout.
  PaymentWebView: {},
};
