import { endAfter, formatDate, parseDate } from './dateText';

const day = new Date(2021, 2, 17);

it.each([
  [7, '07:30 pagi'],
  [12, '12:30 siang'],
  [16, '04:30 sore'],
  [19, '07:30 malam'],
])('formats %i:30 as "%s"', (hour, text) => {
  expect(formatDate(new Date(2021, 2, 17, hour, 30), 'hh:mm A')).toBe(text);
});

it.each([
  ['DD MMMM YYYY', '17 Maret 2021', day],
  ['DD/MM/YYYY', '17/03/2021', day],
  ['YYYY-MM-DD', '2021-03-17', day],
  ['MM/YYYY', '03/2021', new Date(2021, 2, 1)],
])('formats and parses dates in the format %s', (format, text, read) => {
  expect(formatDate(day, format)).toBe(text);
  expect(parseDate(text, format)).toEqual(read);
});

it.each([[''], [null], [undefined], ['kemarin']])('returns an empty text and no date for %p', (text) => {
  expect(formatDate(text, 'HH:mm')).toBe('');
  expect(parseDate(text, 'DD/MM/YYYY')).toBeUndefined();
});

it.each([
  ['05/01/2027', '31/12/2026', ''],
  ['31/12/2026', '05/01/2027', '05/01/2027'],
  ['05/01/2027', '05/01/2027', '05/01/2027'],
  ['05/01/2027', '', ''],
])('after the start has changed to "%s", the end "%s" becomes "%s"', (start, end, kept) => {
  expect(endAfter(start, end, 'DD/MM/YYYY')).toBe(kept);
});
