import type { Dayjs } from 'dayjs';

import { dayjs } from './dayjs';
import { readDateText } from './read';

export type DateInput = string | number | Date | null | undefined;

/** The word for an experience that hasn't ended. */
const NOW = 'Now';

/** Nothing for a date that is missing or can't be read. */
export const readDate = (date: DateInput): Dayjs | undefined => {
  // The library takes null for no date, and nothing at all for now.
  const moment = dayjs((typeof date === 'string' ? readDateText(date) : date) || null);
  return moment.isValid() ? moment : undefined;
};

/** Reads "MM/YYYY" and "DD/MM/YYYY" alike: the service holds both. */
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
 * Whole days until the date, by default until the end of its day: 0 on that day, below 0 from the next one on. Nothing for
 * a date that can't be read.
 */
export function daysRemaining(date: DateInput, toEndOfDay = true): number | undefined {
  const until = readDate(date);
  const days = toEndOfDay ? until?.startOf('day').diff(dayjs().startOf('day'), 'day') : until?.diff(dayjs(), 'day');
  // A few hours ago is 0, not -0.
  return days === 0 ? 0 : days;
}

const RECENT_DAYS = 3;

/** Whether something is new enough to say so; a date that can't be read is not. */
export const isRecent = (date: DateInput): boolean => (daysRemaining(date, false) ?? -Infinity) >= -RECENT_DAYS;

/** "05 Jan 2021", "05 Januari 2021", "05 Jan" */
export const toNormalDate = (date: DateInput, isLong = false, withYear = true): string =>
  readDate(date)?.format(`DD ${isLong ? 'MMMM' : 'MMM'}${withYear ? ' YYYY' : ''}`) ?? '';

/** "5 Januari 2021" */
export const toLongDate = (date: DateInput): string => readDate(date)?.format('D MMMM YYYY') ?? '';

/** "Maret 2021" for "03/2021" and "15/03/2021"; "Now" stays. */
export const toMonthDate = (month: string | null | undefined): string => formatMonth(month, 'MMMM YYYY');

/** "Mar 2021" for "03/2021"; "Now" stays. */
export const monthToMonthYear = (month: string | null | undefined): string => formatMonth(month, 'MMM YYYY');

/** When a chat was last written in: today, yesterday or a date; detailed also the hour. */
export function toDateHistory(date: DateInput, isDetailed = false): string {
  const moment = readDate(date);
  if (!moment) return '';
  if (moment.isSame(dayjs(), 'day')) return isDetailed ? moment.format('HH:mm') : 'Hari ini';
  if (moment.isSame(dayjs().subtract(1, 'day'), 'day')) return 'Kemarin';
  return moment.format(isDetailed ? 'DD/MM/YYYY' : 'MMM DD');
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** A unit is used up to so many seconds; with rounding, 90 minutes are already two hours. */
const AGES: readonly (readonly [upTo: number, unit: number, name: string])[] = [
  [45 * MINUTE, MINUTE, 'menit'],
  [22 * HOUR, HOUR, 'jam'],
  [26 * DAY, DAY, 'hari'],
  [320 * DAY, 30.44 * DAY, 'bulan'],
  [Infinity, 365 * DAY, 'tahun'],
];

/** "baru saja", "5 menit lalu", "1 jam lalu"; "dalam 1 jam" for what is still to come. */
export function toRelativeTime(date: DateInput): string {
  const seconds = readDate(date)?.diff(dayjs(), 'second');
  if (seconds === undefined) return '';
  const distance = Math.abs(seconds);
  if (distance < 45) return seconds > 0 ? 'dalam beberapa detik' : 'baru saja';
  const [, unit, name] = AGES.find(([upTo]) => distance < upTo) ?? [0, DAY, 'hari'];
  const age = `${Math.max(1, Math.round(distance / unit))} ${name}`;
  return seconds > 0 ? `dalam ${age}` : `${age} lalu`;
}

/** "baru saja", "5 menit", "sejam", where it is clear that it has been: a phone's clock may be slow. */
export const toAge = (date: DateInput): string =>
  toRelativeTime(date).replace(/^dalam | lalu$/, '').replace('beberapa detik', 'baru saja').replace(/^1 /, 'se');
