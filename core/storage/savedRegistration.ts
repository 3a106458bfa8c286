import { listOf, optional, readFlag, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** What the registration screen does; this much of it is kept on the device. */
export interface SavedRegisterBehaviour {
  /** The registration screen is in front: every change is saved. */
  readonly focused: boolean;
  /** 1 to `totalStep`; 0 until the screen has placed itself. */
  readonly step: number;
  readonly totalStep: number;
  readonly showPassword: boolean;
  /** A request of the current step is under way. */
  readonly performHttp: boolean;
  readonly ctaEnabled: boolean;
}

export interface SavedRegistrationData {
  /** Set once the account exists. */
  readonly id_user: Id | null;
  readonly email: string | null;
  /** Never kept: only a registration that goes on at once still has it. */
  readonly password?: string | null;
  readonly name: string | null;
  readonly id_city: Id | null;
  readonly city_name?: string;
  readonly profile_type: string | null;
  /** Base64, or an address where a picture couldn't be converted. */
  readonly profile_picture: string | null;
  readonly referral_code: string | null;
  readonly job_group_name: readonly string[] | null;
  readonly other_job_group_name?: string;
  readonly job_title: string | null;
  readonly company_name: string | null;
  readonly interest_name: readonly string[];
  readonly registered_via: string;
  readonly gender: string | null;
}

/** A registration as it is kept on the device. */
export interface SavedRegistration {
  readonly behaviour: SavedRegisterBehaviour;
  readonly data: SavedRegistrationData;
}

export const TOTAL_STEPS = 7;

const orNull =
  <T>(read: (value: unknown) => T) =>
  (value: unknown): T | null =>
    optional(read)(value) ?? null;

/** Where a registration whose page isn't known goes on: the account is there, and from here back leads out of it. */
const VERIFICATION = 2;

/** Reads what the device kept, which may be of an older app. */
export const readSavedRegistration = recordOf<SavedRegistration>({
  behaviour: recordOf<SavedRegisterBehaviour>({
    focused: readFlag,
    step: (value) => readNumber(value, VERIFICATION),
    totalStep: (value) => readNumber(value, TOTAL_STEPS),
    showPassword: readFlag,
    performHttp: readFlag,
    ctaEnabled: readFlag,
  }),
  data: recordOf<SavedRegistrationData>({
    id_user: orNull(readId),
    email: orNull(readText),
    password: () => undefined,
    name: orNull(readText),
    id_city: orNull(readId),
    city_name: optional(readText),
    profile_type: orNull(readText),
    profile_picture: orNull(readText),
    referral_code: orNull(readText),
    job_group_name: orNull(listOf(readText)),
    other_job_group_name: optional(readText),
    job_title: orNull(readText),
    company_name: orNull(readText),
    interest_name: listOf(readText),
    registered_via: readText,
    gender: orNull(readText),
  }),
});
