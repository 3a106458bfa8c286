import type { UserRecord } from '@/core/api/records/userRecord';
import { readNumber } from '@/core/util/read';

import { STEP } from './register/steps';

const CURRENT_VERSION = 3;

/** Returns the number of the page on which an unfinished registration continues. */
export function resumedStep({ registration_step, registration_version, email_status }: UserRecord, isByEmail: boolean): number {
  const reached = Math.trunc(readNumber(registration_step));
  // Members who began with an older version of the registration continue with the profile page, because that version had
  // other steps.
  if (readNumber(registration_version) !== CURRENT_VERSION) return STEP.profile;
  if (reached >= STEP.profile) return reached + 1;
  return isByEmail && email_status === 'waiting' ? STEP.verification : STEP.profile;
}
