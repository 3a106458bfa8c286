/**
 * Maps each step of the older registration (version 2) to its screen. If a member hasn't finished the registration, the app
 * opens the screen of their next step when it starts.
 */
export const REGISTRATION_STEPS = {
  0: 'RegisterPersonalScreen',
  1: 'RegisterLocationJobScreen',
  2: 'RegisterPhotoScreen',
  3: 'RegisterGenreScreen',
  4: 'RegisterVerificationScreen',
} as const satisfies Readonly<Record<number, string>>;

/** A range of records in a list request. */
export interface Paging {
  /** Number of records to skip, usually the number that the list already shows. */
  start: number;
  limit: number;
}

export const DEFAULT_PAGING: Readonly<Paging> = { start: 0, limit: 100 };
export const FOLLOW_PAGING: Readonly<Paging> = { start: 0, limit: 15 };
