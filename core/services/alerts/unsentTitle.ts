import { outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';

/**
 * The title of an alert about something that couldn't be sent. Use it if the member has already left the screen, because
 * they wouldn't know otherwise what the alert is about.
 */
export const unsentTitle = (what: string, response: ApiResult): string =>
  `${what} ${outcomeOf(response) === 'none' ? 'mungkin ' : ''}belum terkirim`;
