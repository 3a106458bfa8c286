import { readDate } from './dates';
import type { DateValue } from './dates';
import { dayjs } from './dayjs';

/**
 * Formats a date in the phone's time zone, for example "17 Maret 2021" for the format "DD MMMM YYYY". Returns '' if the date
 * is missing or invalid.
 */
export const formatDate = (date: DateValue, format: string): string => readDate(date)?.format(format) ?? '';

/**
 * Returns undefined if the text isn't a date in the given format. Doesn't notice days that don't exist: "31/02/2021" becomes
 * 3 March.
 */
export function parseDate(text: string | null | undefined, format: string): Date | undefined {
  const date = text ? dayjs(text, format) : undefined;
  return date?.isValid() ? date.toDate() : undefined;
}

/**
 * Returns the end of a period, or '' if it is before the start. Call this when the member has changed the start, so that they
 * have to choose a new end.
 */
export const endAfter = (start: string, end: string, format: string): string =>
  Number(parseDate(end, format)) < Number(parseDate(start, format)) ? '' : end;
