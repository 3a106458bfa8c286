import type { PremiumUserInfo } from '@/core/api/records/premiumUserInfo';

/**
 * The service calls free members "free" or "user" (see `UserRecord`). If it sends no account type, the member's package decides.
 */
export const hasPaidMembership = ({ account_type: type, package_type: plan }: PremiumUserInfo): boolean =>
  !['free', 'user'].includes(type || plan);
