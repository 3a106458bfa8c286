import type { AdRecord } from '@/core/api/records/adRecord';
import { dayjs } from '@/core/util/dayjs';

/** When a session begins, in the app's language; nothing while no date is set. */
export function sessionStart({ additional_data: { date } }: AdRecord, format: string): string {
  const start = dayjs(date?.start || null);
  return start.isValid() ? start.format(format) : '';
}
