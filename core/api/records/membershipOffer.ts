import { listOf, readDateText, readFlag, readNumber, readText, readTexts, recordOf } from '@/core/util/read';

export interface OfferedPackage {
  package_name: string;
  benefit: readonly string[];
  is_best_deal: boolean;
}

/** The premium packages that a member can buy, and the member's current package. */
export interface MembershipOffer {
  benefit: readonly { image: string }[];
  package: readonly OfferedPackage[];
  /** The member's current package. */
  package_type: string;
  /** The day when the current package ends. Empty if it has no end. */
  valid_until: string;
}

/** The price of a package for a certain number of months. */
export interface MembershipDurationOption {
  /** For example "3 bulan" (3 months). The text always starts with the number of months. */
  duration: string;
  label: string;
  normal_price: number;
  discount_price: number;
  /** The discount as text, such as "20%". Can be empty. */
  discount: string;
  is_best_deal: boolean;
}

export interface MembershipDetail {
  package: readonly MembershipDurationOption[];
  /** Shown before every price. */
  currency: string;
}

const readPackage = recordOf<OfferedPackage>({ package_name: readText, benefit: readTexts, is_best_deal: readFlag });

export const readMembershipOffer = recordOf<MembershipOffer>({
  benefit: listOf(recordOf<{ image: string }>({ image: readText })),
  package: listOf(readPackage),
  package_type: readText,
  valid_until: readDateText,
});

const readDuration = recordOf<MembershipDurationOption>({
  duration: readText,
  label: readText,
  normal_price: readNumber,
  discount_price: readNumber,
  discount: readText,
  is_best_deal: readFlag,
});

const readDurations = listOf(readDuration);

export const readMembershipDetail = recordOf<MembershipDetail>({
  // Leave out options with the price 0, because they aren't for sale yet.
  package: (value) => readDurations(value).filter(({ normal_price: price }) => price > 0),
  currency: readText,
});
