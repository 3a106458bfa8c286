import { listOf, readDateText, readFlag, readText, recordOf } from '@/core/util/read';

/** A benefit of the premium membership, with a link for using it. */
export interface PremiumBenefitLink {
  title: string;
  background_img: string;
  /** If true, `url` is "messaging", "promote_artist", "promote_collab" or "popup". If false, `url` is a web address. */
  internal_link: boolean;
  url: string;
  /**
   * If true, the web address always opens inside the app. If false, some sites open outside the app (see `isExternalUrl`).
   */
  internal_browser: boolean;
}

/** The signed-in member's current membership. */
export interface PremiumUserInfo {
  /** "free" for a member without a paid package. For such a member, `account_type` in `UserRecord` is "user" instead. */
  account_type: string;
  /** "free", "basic", "pro" or "maestro" */
  package_type: string;
  valid_until: string;
  benefit: readonly PremiumBenefitLink[];
}

const readBenefit = recordOf<PremiumBenefitLink>({
  title: readText,
  background_img: readText,
  internal_link: readFlag,
  url: readText,
  internal_browser: readFlag,
});

export const readPremiumUserInfo = recordOf<PremiumUserInfo>({
  account_type: (value) => readText(value).toLowerCase(),
  package_type: (value) => readText(value).toLowerCase() || 'free',
  valid_until: readDateText,
  benefit: listOf(readBenefit),
});

/**
 * Returns true if the member has a paid package. For free members, `account_type` is "free" or "user". If `account_type` is
 * empty, `package_type` is checked instead, which is "free" for free members.
 */
export const hasPaidMembership = ({ account_type: type, package_type: plan }: PremiumUserInfo): boolean =>
  !['free', 'user'].includes(type || plan);
