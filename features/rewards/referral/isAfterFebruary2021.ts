const MARCH = new Date(2021, 2, 1);

/** The referral programme has other rewards since then. */
export const isAfterFebruary2021 = (): boolean => new Date() >= MARCH;
