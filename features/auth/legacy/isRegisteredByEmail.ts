import type { UserRecord } from '@/core/api/records/userRecord';

/**
 * Returns true if the member registered with an e-mail address. Members who registered with Facebook, Google or Apple don't
 * have to verify their address.
 */
export const isRegisteredByEmail = ({ registered_via: method }: UserRecord): boolean => method === 'email' || method === '';
