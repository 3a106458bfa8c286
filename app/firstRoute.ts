import type { UserRecord } from '@/core/api/records/userRecord';
import type { AuthRoute } from '@/core/services/routeParams';
import { REGISTRATION_STEPS } from '@/core/util/appConstants';

const LAST_STEP_BEFORE_VERIFICATION = 3;
const ROUTES: Readonly<Record<number, AuthRoute | undefined>> = REGISTRATION_STEPS;

/** Returns NaN for missing and empty values. `Number('')` would return 0, which is a valid step. */
const stepOf = (value: unknown): number => (value === undefined || value === null || value === '' ? NaN : Number(value));

/**
 * Returns the registration screen at which the member continues, or null if the registration is complete. `lastSkipped` is
 * the number of the last step that the member skipped. It is "finish" if they skipped the end of the registration, and null
 * if they skipped nothing.
 */
export function firstRoute(member: UserRecord, lastSkipped: string | null): AuthRoute | null {
  const reached = stepOf(member.registration_step);
  const skipped = lastSkipped ? stepOf(lastSkipped) : 0;
  if (Number.isNaN(reached) || Number.isNaN(skipped)) return null;
  if (reached > LAST_STEP_BEFORE_VERIFICATION && member.email_status === 'verified') return null;
  const next = skipped >= reached ? skipped + 1 : reached;
  return next === 0 ? null : (ROUTES[next] ?? null);
}
