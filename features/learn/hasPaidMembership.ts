import type { PremiumUserInfo } from '@/core/api/records/premiumUserInfo';

/**
 * For free members, `account_type` is "free" or "user" (see `UserRecord`). If it is empty, `package_type` is used instead, which
 * is "free" for these members.
 */
export const hasPaidMembership = ({ account_type: type, package_type: plan }: PremiumUserInfo): boolean =>
  !['free', 'user'].includes(type || plan);
