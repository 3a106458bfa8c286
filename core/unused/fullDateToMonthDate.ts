import { toMonthDate } from '@/core/util/dates';

/** "Maret 2021" for "15/03/2021"; "Now" stays. */
export const fullDateToMonthDate = toMonthDate;
