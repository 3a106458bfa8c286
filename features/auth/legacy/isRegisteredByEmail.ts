import type { UserRecord } from '@/core/api/records/userRecord';

/** Others came through a sign-in service, which has verified their address and given a picture. */
export const isRegisteredByEmail = ({ registered_via: way }: UserRecord): boolean => way === 'email' || way === '';
