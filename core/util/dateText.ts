import { readDate } from './dates';
import type { DateInput } from './dates';
import { dayjs } from './dayjs';

/** "17 Maret 2021" for "DD MMMM YYYY", in the phone's own time; nothing for a date that is missing or can't be read. */
export const formatDate = (date: DateInput, format: string): string => readDate(date)?.format(format) ?? '';

/** Nothing for a text that isn't a date of that format. */
export function parseDate(text: string | null | undefined, format: string): Date | undefined {
  const date = text ? dayjs(text, format) : undefined;
  return date?.isValid() ? date.toDate() : undefined;
}
