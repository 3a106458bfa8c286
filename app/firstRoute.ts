import type { UserRecord } from '@/core/api/records/userRecord';
import type { AuthRoute } from '@/core/services/routeParams';
import { REGISTRATION_STEPS } from '@/core/util/appConstants';

const VERIFIED_FROM = 3;
const ROUTES: Readonly<Record<number, AuthRoute | undefined>> = REGISTRATION_STEPS;

/** Number() takes an empty text for 0, which would be a step. */
const stepOf = (value: unknown): number => (value === undefined || value === null || value === '' ? NaN : Number(value));

/**
 * The registration step at which a member goes on, or null when they are done with it.
 * `lastSkipped` is what is stored of the step they skipped last: nothing, a number, or "finish".
 */
export function firstRoute(member: UserRecord, lastSkipped: string | null): AuthRoute | null {
  const reached = stepOf(member.registration_step);
  const skipped = lastSkipped ? stepOf(lastSkipped) : 0;
  if (Number.isNaN(reached) || Number.isNaN(skipped)) return null;
  if (reached > VERIFIED_FROM && member.email_status === 'verified') return null;
  const next = skipped >= reached ? skipped + 1 : reached;
  return next === 0 ? null : (ROUTES[next] ?? null);
}
