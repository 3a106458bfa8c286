import { toMonthDate } from '@/core/util/dates';

/** Returns "Maret 2021" for "15/03/2021". "Now" isn't changed. */
export const fullDateToMonthDate = toMonthDate;
