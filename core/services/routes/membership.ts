import type { postMembershipPlan } from '@/core/api/endpoints/membership';
import type { postJoinSession } from '@/core/api/endpoints/sessions';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { readNumber, readText } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

export type PaymentStatus = 'new' | 'renew' | 'upgrade';

interface PurchaseParams {
  selectedPackage?: PremiumPackage;
  /** Format: "DD/MM/YYYY". Default: today. */
  startDate?: string;
  paymentStatus?: PaymentStatus;
}

/** The membership package that the member buys on the payment website. */
export interface Purchase {
  voucher_code: string | null;
  /** The number of months. */
  quantity: number;
  /** The package's name in lower case. */
  type: string;
}

interface MembershipCheckout extends Purchase {
  paymentStatus: PaymentStatus;
}

/** An order without a payment method. The member chooses it on `PaymentMethodScreen`. */
type PaymentOrder =
  | { payment_type: 'membership'; body: Omit<Parameters<typeof postMembershipPlan>[0], 'id_user' | 'payment_channel'> }
  | { payment_type: 'join_session'; body: Omit<Parameters<typeof postJoinSession>[0], 'payment_channel'> };

export interface MembershipRoutes {
  PackageScreen: { selectedPackage?: PremiumPackage; onSelectedPackage?: (chosen: PremiumPackage) => void };
  PromoteUser1: undefined;
  PromoteUser2: { selectedPackage?: PremiumPackage } | undefined;
  PromoteUser3: PurchaseParams | undefined;
  PromoteUser4: { artistData?: MembershipCheckout };
  SubscriptionScreen: undefined;
  /**
   * `paymentSource` is the name of the screen that led the member to this offer. If it is missing, the app uses the name in
   * the Redux store.
   */
  MembershipScreen: { paymentSource?: string } | undefined;
  /**
   * `package` is the name of the package. `package_count` is the number of placeholder rows that are shown while the prices
   * are loading.
   */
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
  // `url` is left out on purpose. Otherwise, a link that opens the app could show any website as the payment page.
  PaymentWebView: {},
};
