import { readMonth } from '@/core/util/dates';
import { dayjs } from '@/core/util/dayjs';

/**
 * The period in which a member has a role in music, and the limits for the two date pickers of this period. All dates have
 * the format "MM/YYYY".
 */
export interface Months {
  startDate: string;
  /** If the member still has the role, this isn't a month. It is "Now" if the service sent it, and "Present" otherwise. */
  endDate: string;
  isCurrentlyHere: boolean;
  minEndDate?: string;
  maxStartDate?: string;
}

export const NO_MONTHS: Months = { startDate: '', endDate: '', isCurrentlyHere: false };

export const withStartMonth = (months: Months, month: string): Months => ({ ...months, startDate: month, minEndDate: month });

export const withEndMonth = (months: Months, month: string): Months => ({
  ...months,
  endDate: month,
  maxStartDate: month,
  isCurrentlyHere: false,
});

/** Called when the member presses the checkbox "I currently work in this role". Returns the changed period. */
export function toggleCurrentRole(months: Months): Months {
  if (months.isCurrentlyHere) return { ...months, isCurrentlyHere: false, endDate: '', maxStartDate: undefined };
  const now = dayjs().format('MM/YYYY');
  const isInFuture = readMonth(months.startDate)?.isAfter(dayjs()) ?? false;
  return {
    ...months,
    isCurrentlyHere: true,
    endDate: 'Present',
    maxStartDate: now,
    startDate: isInFuture ? now : months.startDate,
  };
}
