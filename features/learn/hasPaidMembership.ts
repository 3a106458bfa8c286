import type { PremiumUserInfo } from '@/core/api/records/premiumUserInfo';

export const hasPaidMembership = ({ account_type: type }: PremiumUserInfo): boolean => type !== 'free';
