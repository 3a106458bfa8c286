const MARCH = new Date(2021, 2, 1);

/** The referral programme has had other rewards since March 2021. */
export const isAfterFebruary2021 = (): boolean => new Date() >= MARCH;
