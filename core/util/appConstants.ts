/** Where an unfinished registration of the second generation goes on, by its step. */
export const REGISTRATION_STEPS = {
  0: 'RegisterPersonalScreen',
  1: 'RegisterLocationJobScreen',
  2: 'RegisterPhotoScreen',
  3: 'RegisterGenreScreen',
  4: 'RegisterVerificationScreen',
} as const satisfies Readonly<Record<number, string>>;

/** The window of a list request. */
export interface Paging {
  /** How many records the list already shows. */
  start: number;
  limit: number;
}

export const DEFAULT_PAGING: Readonly<Paging> = { start: 0, limit: 100 };
export const FOLLOW_PAGING: Readonly<Paging> = { start: 0, limit: 15 };
