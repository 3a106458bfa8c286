import type { Dayjs } from 'dayjs';

import { dayjs } from './dayjs';
import { readDateText } from './read';

export type DateValue = string | number | Date | null | undefined;

/** The stored end date of an experience that hasn't ended yet. */
const NOW = 'Now';

/** Matches dates with the day first, such as "05/12/2021". dayjs would read this one as 12 May. */
const DAY_FIRST = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})/;

/** Returns undefined if the date is missing or invalid. */
export const readDate = (date: DateValue): Dayjs | undefined => {
  // Replace a missing date with null, because dayjs treats undefined as the current time.
  const moment = dayjs((typeof date === 'string' ? readDateText(date).replace(DAY_FIRST, '$3-$2-$1') : date) || null);
  return moment.isValid() ? moment : undefined;
};

/** Reads both "MM/YYYY" and "DD/MM/YYYY", because the service stores months in both formats. */
export function readMonth(text: string): Dayjs | undefined {
  const parts = text.split('/').map(Number);
  const [month = 0, year = 0] = parts.slice(-2);
  const isMonth = parts.length <= 3 && month >= 1 && month <= 12 && year >= 1000 && year <= 9999;
  return isMonth ? dayjs(new Date(year, month - 1, 1)) : undefined;
}

const formatMonth = (text: string | null | undefined, format: string): string => {
  if (!text || text === NOW) return text ?? '';
  return readMonth(text)?.format(format) ?? '';
};

/**
 * Returns the number of whole days until the date, or undefined if the date is missing or invalid. By default, the time of
 * day is ignored, so the result is 0 during the whole day of the date, and -1 on the next day. If `toEndOfDay` is false, the
 * time of day matters, too.
 */
export function daysRemaining(date: DateValue, toEndOfDay = true): number | undefined {
  const until = readDate(date);
  const days = toEndOfDay ? until?.startOf('day').diff(dayjs().startOf('day'), 'day') : until?.diff(dayjs(), 'day');
  // For a date a few hours ago, the difference is -0. Return 0 instead.
  return days === 0 ? 0 : days;
}

const RECENT_DAYS = 3;

/** Returns true if the date is recent enough for a "new" badge, and false if the date is missing or invalid. */
export const isRecent = (date: DateValue): boolean => (daysRemaining(date, false) ?? -Infinity) >= -RECENT_DAYS;

/**
 * Returns a date such as "05 Jan 2021". If `isLong` is true, the result is "05 Januari 2021". If `withYear` is false, the
 * result is "05 Jan".
 */
export const toNormalDate = (date: DateValue, isLong = false, withYear = true): string =>
  readDate(date)?.format(`DD ${isLong ? 'MMMM' : 'MMM'}${withYear ? ' YYYY' : ''}`) ?? '';

/** Returns a date such as "5 Januari 2021". */
export const toLongDate = (date: DateValue): string => readDate(date)?.format('D MMMM YYYY') ?? '';

/** Returns "Maret 2021" for "03/2021" and "15/03/2021". Returns "Now" unchanged. */
export const toMonthDate = (month: string | null | undefined): string => formatMonth(month, 'MMMM YYYY');

/** Returns "Mar 2021" for "03/2021". Returns "Now" unchanged. */
export const monthToMonthYear = (month: string | null | undefined): string => formatMonth(month, 'MMM YYYY');

/**
 * Formats the date of a chat message for the heading above the messages of a day: "Hari ini" (today), "Kemarin" (yesterday)
 * or "Mar 02". With `isDetailed`, formats it for the list of chats: "09:05" for today, "Kemarin" or "02/03/2021".
 */
export function toDateHistory(date: DateValue, isDetailed = false): string {
  const moment = readDate(date);
  if (!moment) return '';
  if (moment.isSame(dayjs(), 'day')) return isDetailed ? moment.format('HH:mm') : 'Hari ini';
  if (moment.isSame(dayjs().subtract(1, 'day'), 'day')) return 'Kemarin';
  return moment.format(isDetailed ? 'DD/MM/YYYY' : 'MMM DD');
}

/**
 * Ages are measured from this day instead of today. dayjs counts calendar months, so an age of 320 days would otherwise be
 * "10 bulan" (10 months) on some days, and "setahun" (a year) on others.
 */
const REFERENCE_DAY = dayjs('2024-08-29');

/**
 * The service writes some times without a time zone, for example "2021-03-15 19:08:12". These are times in Jakarta. Only relative
 * times, such as "5 menit lalu", need the time zone. Other dates are shown as the service has written them.
 */
const WITHOUT_ZONE = /^(\d{4}-\d\d-\d\d) (\d\d:\d\d:\d\d)$/;

/** Returns dayjs's own text: "5 menit yang lalu" or "dalam 5 menit", or only "5 menit" with `withoutSuffix`. */
export function relativeText(date: DateValue, withoutSuffix = false): string {
  const moment = readDate(typeof date === 'string' ? date.replace(WITHOUT_ZONE, '$1T$2+07:00') : date);
  return moment ? REFERENCE_DAY.add(moment.diff()).from(REFERENCE_DAY, withoutSuffix) : '';
}

/**
 * Returns "baru saja" (just now) or "5 menit lalu" (5 minutes ago), and "dalam 1 jam" (in 1 hour) for a date in the future.
 */
export const toRelativeTime = (date: DateValue): string =>
  relativeText(date)
    // If the phone's clock is slow, the date of a new post seems to be a few seconds in the future.
    .replace(/^(dalam beberapa detik|beberapa detik yang lalu)$/, 'baru saja')
    .replace(' yang ', ' ')
    // In Indonesian, dayjs writes "sejam" (an hour) instead of "1 jam" (1 hour).
    .replace(/\bse/, '1 ');

/**
 * Returns an age without a word for past or future, such as "baru saja" (just now), "5 menit" or "sejam" (1 hour). So the
 * age of a new comment also looks right if the phone's clock is slow and the comment's date seems to be in the future.
 */
export const toAge = (date: DateValue): string => relativeText(date, true).replace('beberapa detik', 'baru saja');
