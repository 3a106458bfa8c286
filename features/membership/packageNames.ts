import type { PremiumPackage } from '@/core/api/records/settingValues';
import { upperFirst } from '@/core/util/upperFirst';

export const isMaestro = (name: string): boolean => name.toLowerCase() === 'maestro';

/** "Pro Membership", however the service writes it. */
export const membershipName = (name: string): string => `${upperFirst(name.toLowerCase())} Membership`;

export const findPackage = (packages: readonly PremiumPackage[], name: string): PremiumPackage | undefined =>
  packages.find((one) => one.package_name.toLowerCase() === name.toLowerCase());
