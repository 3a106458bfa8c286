import type { PremiumUserInfo } from '@/core/api/records/premiumUserInfo';

/** Free members go by two names, and whoever has none has paid for nothing. */
export const isPremiumMember = ({ account_type: type }: PremiumUserInfo): boolean => !['', 'free', 'user'].includes(type);
