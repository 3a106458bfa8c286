import type { AdRecord } from '@/core/api/records/adRecord';

/**
 * Returns true if members register for the session in the app, where they can use a voucher, and false if they register on
 * another web page.
 */
export const isRegisteredInApp = ({ additional_data: { redirect } }: AdRecord): boolean =>
  redirect !== undefined && !['', 'false'].includes(redirect.internal_link);
