import type { AdRecord } from '@/core/api/records/adRecord';
import { formatDate } from '@/core/util/dateText';

/** When a session begins, in the app's language; nothing while no date is set. */
export const sessionStart = ({ additional_data: { date } }: AdRecord, format: string): string => formatDate(date?.start, format);
