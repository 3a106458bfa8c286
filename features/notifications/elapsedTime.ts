import relativeTime from 'dayjs/plugin/relativeTime';

import { dayjs } from '@/core/util/dayjs';
import { upperFirst } from '@/core/util/upperFirst';

dayjs.extend(relativeTime);

/** "Beberapa detik lalu", "Sejam lalu", "3 hari lalu"; nothing for a date that can't be read. */
export function elapsedTime(timestamp: string): string {
  const moment = dayjs(timestamp || undefined);
  return timestamp && moment.isValid() ? `${upperFirst(moment.fromNow(true))} lalu` : '';
}
