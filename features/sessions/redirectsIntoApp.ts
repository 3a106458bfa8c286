import type { AdRecord } from '@/core/api/records/adRecord';

/**
 * Returns true if the session's `redirect` leads to the registration form in the app, in which members can use a voucher.
 * This is also the case if `redirect` contains no web page. Returns false if it leads to a web page, or if the session has
 * no `redirect`.
 */
export const redirectsIntoApp = ({ additional_data: { redirect } }: AdRecord): boolean =>
  redirect !== undefined && (!redirect.link || !['', 'false'].includes(redirect.internal_link));
