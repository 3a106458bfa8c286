import {
  daysRemaining,
  isRecent,
  monthToMonthYear,
  toAge,
  toDateHistory,
  toMonthDate,
  toNormalDate,
  toRelativeTime,
} from './dates';

const NOW = new Date(2021, 2, 15, 14, 30);
const SECOND = 1000;
const HOUR = 3600 * SECOND;
const DAY = 24 * HOUR;
const ago = (milliseconds: number) => new Date(NOW.getTime() - milliseconds);

beforeAll(() => {
  jest.useFakeTimers({ now: NOW });
});
afterAll(() => {
  jest.useRealTimers();
});

test.each([
  [-5 * SECOND, 'baru saja'],
  [20 * SECOND, 'baru saja'],
  [60 * SECOND, '1 menit lalu'],
  [5 * 60 * SECOND, '5 menit lalu'],
  [44 * 60 * SECOND, '44 menit lalu'],
  [44.5 * 60 * SECOND, '1 jam lalu'],
  [HOUR, '1 jam lalu'],
  [3 * HOUR, '3 jam lalu'],
  [30 * HOUR, '1 hari lalu'],
  [3 * DAY, '3 hari lalu'],
  [30 * DAY, '1 bulan lalu'],
  [319 * DAY, '10 bulan lalu'],
  [320 * DAY, '1 tahun lalu'],
  [547 * DAY, '1 tahun lalu'],
  [548 * DAY, '2 tahun lalu'],
  [-HOUR, 'dalam 1 jam'],
])('a date %d ms ago is shown as "%s"', (milliseconds, text) => {
  expect(toRelativeTime(ago(milliseconds))).toBe(text);
});

test('the time of a post is in the time zone of Jakarta, wherever the phone is', () => {
  const inJakarta = new Date(ago(5 * 60 * SECOND).getTime() + 7 * HOUR).toISOString().slice(0, 19).replace('T', ' ');
  expect(toRelativeTime(inJakarta)).toBe('5 menit lalu');
});

test('an age of one minute, hour or day is shown as a single word', () => {
  expect([-2 * SECOND, 20 * SECOND, 60 * SECOND, HOUR, 11 * HOUR, 30 * HOUR].map((age) => toAge(ago(age)))).toEqual([
    'baru saja',
    'baru saja',
    'semenit',
    'sejam',
    '11 jam',
    'sehari',
  ]);
});

test('remaining days are counted until the end of the day, or until the exact time', () => {
  expect(daysRemaining('2021-03-15')).toBe(0);
  expect(daysRemaining('2021-03-16 08:00:00')).toBe(1);
  expect(daysRemaining('2021-03-14 23:59:00')).toBe(-1);
  expect(daysRemaining('soon')).toBeUndefined();
  expect(daysRemaining('2021-03-14', false)).toBe(-1);
  expect(daysRemaining('2021-03-15 14:00:00', false)).toBe(0);
});

test('dates are formatted in Indonesian, and invalid dates as an empty text', () => {
  expect(toNormalDate('2021-01-05')).toBe('05 Jan 2021');
  expect(toNormalDate('2021-01-05', true)).toBe('05 Januari 2021');
  expect(toNormalDate('2021-01-05', false, false)).toBe('05 Jan');
  expect(toNormalDate('soon')).toBe('');
  expect(toNormalDate('0000-00-00 00:00:00')).toBe('');
  expect(toNormalDate(null)).toBe('');
});

test.each([
  ['05/12/2021', '05 Des 2021'],
  ['5/12/2021 19:30', '05 Des 2021'],
  ['25-12-2021', '25 Des 2021'],
])('reads "%s" with the day first', (date, text) => {
  expect(toNormalDate(date)).toBe(text);
});

test('months are formatted from MM/YYYY and DD/MM/YYYY', () => {
  expect(toMonthDate('03/2021')).toBe('Maret 2021');
  expect(toMonthDate('Now')).toBe('Now');
  expect(toMonthDate('15/08/2021')).toBe('Agustus 2021');
  expect(monthToMonthYear('05/2021')).toBe('Mei 2021');
  expect(monthToMonthYear('2021')).toBe('');
});

test('the date of a chat message is shown as today, yesterday or a date', () => {
  expect(toDateHistory('2021-03-15 09:05:00')).toBe('Hari ini');
  expect(toDateHistory('2021-03-15 09:05:00', true)).toBe('09:05');
  expect(toDateHistory('2021-03-14 23:59:00', true)).toBe('Kemarin');
  expect(toDateHistory('2021-03-02')).toBe('Mar 02');
  expect(toDateHistory('2021-03-02', true)).toBe('02/03/2021');
});

test('a date is recent until four whole days have passed', () => {
  const dates = [ago(0), ago(4 * DAY - 1), ago(4 * DAY), '', 'soon'];
  expect(dates.map(isRecent)).toEqual([true, true, false, false, false]);
});
