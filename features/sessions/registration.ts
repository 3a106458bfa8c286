import type { AdRecord } from '@/core/api/records/adRecord';

/** Members register for it in the app, where a voucher counts, and not on somebody's own page. */
export const isRegisteredInApp = ({ additional_data: { redirect } }: AdRecord): boolean =>
  redirect !== undefined && !['', 'false'].includes(redirect.internal_link);
