import { listOf, readFlag, readNumber, readText, readTexts, recordOf } from '@/core/util/read';

export interface OfferedPackage {
  package_name: string;
  benefit: readonly string[];
  is_best_deal: boolean;
}

/** The premium membership as it is offered, beside what the member has. */
export interface MembershipOffer {
  benefit: readonly { image: string }[];
  package: readonly OfferedPackage[];
  /** The member's own package. */
  package_type: string;
  /** Empty when it has no end. */
  valid_until: string;
}

/** A package for some months. */
export interface MembershipDurationOption {
  /** Begins with the number of months. */
  duration: string;
  label: string;
  normal_price: number;
  discount_price: number;
  /** What one saves, as it is shown; may be empty. */
  discount: string;
  is_best_deal: boolean;
}

export interface MembershipDetail {
  package: readonly MembershipDurationOption[];
  /** Stands before every amount. */
  currency: string;
}

const readPackage = recordOf<OfferedPackage>({ package_name: readText, benefit: readTexts, is_best_deal: readFlag });

export const readMembershipOffer = recordOf<MembershipOffer>({
  benefit: listOf(recordOf<{ image: string }>({ image: readText })),
  package: listOf(readPackage),
  package_type: readText,
  valid_until: readText,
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
  // What has no price yet isn't for sale.
  package: (value) => readDurations(value).filter(({ normal_price: price }) => price > 0),
  currency: readText,
});
