import type { PremiumPackage } from '@/core/api/records/settingValues';
import { upperFirst } from '@/core/util/upperFirst';

export const isMaestro = (name: string): boolean => name.toLowerCase() === 'maestro';

/** Returns e.g. "Pro Membership". The service may write the name as "PRO", "Pro" or "pro". */
export const membershipName = (name: string): string => `${upperFirst(name.toLowerCase())} Membership`;

export const findPackage = (packages: readonly PremiumPackage[], name: string): PremiumPackage | undefined =>
  packages.find((one) => one.package_name.toLowerCase() === name.toLowerCase());
