import type { PremiumUserInfo } from '@/core/api/records/premiumUserInfo';

/**
 * The service calls free members "free" or "user" (see `UserRecord`). An empty account type also means that the member hasn't
 * paid.
 */
export const hasPaidMembership = ({ account_type: type }: PremiumUserInfo): boolean => !['', 'free', 'user'].includes(type);
