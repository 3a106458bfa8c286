import type { AdRecord } from '@/core/api/records/adRecord';
import { formatDate } from '@/core/util/dateText';

/** Returns the start time of a session in the app's language, or an empty string if the session has no date. */
export const sessionStart = ({ additional_data: { date } }: AdRecord, format: string): string => formatDate(date?.start, format);
