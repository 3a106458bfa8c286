import relativeTime from 'dayjs/plugin/relativeTime';

import { readDate } from '@/core/util/dates';
import { dayjs } from '@/core/util/dayjs';
import { upperFirst } from '@/core/util/upperFirst';

dayjs.extend(relativeTime);

/** "Beberapa detik lalu", "Sejam lalu", "3 hari lalu"; nothing for a date that can't be read. */
export function elapsedTime(timestamp: string): string {
  const moment = readDate(timestamp);
  return moment ? `${upperFirst(moment.fromNow(true))} lalu` : '';
}
