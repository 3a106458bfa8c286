import { listOf, optional, readFlag, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** The stored state of the registration screen. The member's input is in `SavedRegistrationData`. */
export interface SavedRegisterBehaviour {
  /** True while the registration screen is in front. While this is false, changes aren't stored on the device. */
  readonly focused: boolean;
  /** The current step, from 1 to `totalStep`. It's 0 until the screen has set its first step. */
  readonly step: number;
  readonly totalStep: number;
  readonly showPassword: boolean;
  /** True while a request of the current step is running. */
  readonly performHttp: boolean;
  readonly ctaEnabled: boolean;
}

export interface SavedRegistrationData {
  /** Only set after the account has been created. */
  readonly id_user: Id | null;
  readonly email: string | null;
  /** Never stored on the device. Only set if the registration continues without a restart of the app. */
  readonly password?: string | null;
  readonly name: string | null;
  readonly id_city: Id | null;
  readonly city_name?: string;
  readonly profile_type: string | null;
  /**
   * A data URL or plain Base64 text. When a member resumes the registration, the app downloads their earlier picture. If the
   * download fails, this is the picture's web address.
   */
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

/** A registration as it's stored on the device. */
export interface SavedRegistration {
  readonly behaviour: SavedRegisterBehaviour;
  readonly data: SavedRegistrationData;
}

export const TOTAL_STEPS = 7;

const orNull =
  <T>(read: (value: unknown) => T) =>
  (value: unknown): T | null =>
    optional(read)(value) ?? null;

/**
 * If the step of a stored registration is missing or invalid, the registration continues at this step. It is the first one
 * after the creation of the account, and its back button lets the member leave the registration.
 */
const VERIFICATION = 2;

/** Reads a stored registration, which may have been written by an older version of the app. */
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
