import { readMonth } from '@/core/util/dates';
import { dayjs } from '@/core/util/dayjs';

/** From when to when a member held a role, and what the two pickers allow. Months are "MM/YYYY". */
export interface Months {
  startDate: string;
  /** Also "Present", or "Now" as the service has it. */
  endDate: string;
  isCurrentlyHere: boolean;
  minEndDate?: string;
  maxStartDate?: string;
}

export const NO_MONTHS: Months = { startDate: '', endDate: '', isCurrentlyHere: false };

export const startingIn = (months: Months, month: string): Months => ({ ...months, startDate: month, minEndDate: month });

export const endingIn = (months: Months, month: string): Months => ({
  ...months,
  endDate: month,
  maxStartDate: month,
  isCurrentlyHere: false,
});

/** The tick of a role that the member still holds. */
export function withCurrent(months: Months): Months {
  if (months.isCurrentlyHere) return { ...months, isCurrentlyHere: false, endDate: '', maxStartDate: undefined };
  const now = dayjs().format('MM/YYYY');
  const isToCome = readMonth(months.startDate)?.isAfter(dayjs()) ?? false;
  return { ...months, isCurrentlyHere: true, endDate: 'Present', maxStartDate: now, startDate: isToCome ? now : months.startDate };
}
