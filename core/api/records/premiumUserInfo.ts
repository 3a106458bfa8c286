import { listOf, readFlag, readText, recordOf } from '@/core/util/read';

/** Where a premium member puts the membership to use. */
export interface PremiumBenefitLink {
  title: string;
  background_img: string;
  /** `url` is "messaging", "promote_artist", "promote_collab" or "popup"; otherwise a web address. */
  internal_link: boolean;
  url: string;
  /** The web address is opened inside the app. */
  internal_browser: boolean;
}

/** What the member pays for. */
export interface PremiumUserInfo {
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
  valid_until: readText,
  benefit: listOf(readBenefit),
});
