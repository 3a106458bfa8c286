const MARCH = new Date(2021, 2, 1);

/** The rewards of the referral programme changed in March 2021. */
export const isAfterFebruary2021 = (): boolean => new Date() >= MARCH;
