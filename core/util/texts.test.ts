import { bytesToSize } from './formatBytes';
import { getTime } from './getTime';
import { isEqualObject } from './isEqualObject';
import { jobTitleCase } from './jobTitleCase';
import { getGenre, getSpeaker, makeCommaSeparatedString } from './lists';
import { currencyFormatter, thousandSeparator } from './money';
import { isEmailValid, isValidPhoneNumber, isValidUrl, validateQuery } from './validators';

test('amounts are formatted with separators for thousands', () => {
  expect(thousandSeparator(1250000)).toBe('1.250.000');
  expect(thousandSeparator('Rp 1250000 / 30000', ',')).toBe('Rp 1,250,000 / 30,000');
  expect(thousandSeparator(0)).toBe('0');
  expect(thousandSeparator(999)).toBe('999');
  expect(thousandSeparator(null)).toBeUndefined();
  expect(currencyFormatter(34999.6)).toBe('35.000');
  expect(currencyFormatter('150000')).toBe('150.000');
  expect(currencyFormatter(undefined)).toBe('0');
});

test('job titles begin with capital letters, but keep abbreviations and signs', () => {
  const titles = ['MUSIC PRODUCER', 'sound engineer', 'DJ', 'EDM Producer', 'Singer/songwriter', 'PENGARANG LAGU ANAK-ANAK'];
  expect(titles.map(jobTitleCase)).toEqual([
    'Music Producer',
    'Sound Engineer',
    'DJ',
    'EDM Producer',
    'Singer/Songwriter',
    'Pengarang Lagu Anak-Anak',
  ]);
});

test('file sizes and song lengths are formatted', () => {
  expect([0, 500, 1536, 1024 * 1024].map(bytesToSize)).toEqual(['0 Byte', '500.00 Bytes', '1.50 kb', '1.00 mb']);
  expect([3725000, 65000, 0].map(getTime)).toEqual(['01:02:05', '01:05', '00:00']);
});

test('lists are joined into one text', () => {
  expect(makeCommaSeparatedString(['A', 'B', 'C'], true)).toBe('A, B, and C');
  expect(makeCommaSeparatedString(['A', 'B', 'C'])).toBe('A, B and C');
  expect(makeCommaSeparatedString(['A', 'B'], true)).toBe('A and B');
  expect(makeCommaSeparatedString(['A'])).toBe('A');
  expect(makeCommaSeparatedString([])).toBe('');
  expect(getGenre([{ name: 'Pop' }, 'Jazz'])).toBe('Pop, Jazz');
  expect(getSpeaker([{ title: 'Ayu' }, { title: 'Raka' }])).toBe('Ayu and Raka');
});

test('search texts, phone numbers, e-mail addresses and web addresses are validated', () => {
  expect([' ab ', 'abc', undefined].map(validateQuery)).toEqual([false, true, false]);
  expect(['081234567', '0812345678x'].map(isValidPhoneNumber)).toEqual([false, false]);
  expect(['+62 81234-5678', '(+62) 812-345-678', '(021) 765 4321'].map(isValidPhoneNumber)).toEqual([true, true, true]);
  expect(['Budi.S@mail.co.id', 'a@[10.0.0.1]', 'a b@c.id', 'a@b', 'a..b@c.id', '@c.id'].map(isEmailValid)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
  expect(['velumo.id/a', 'lihat https://abc.com', 'senja.community', 'halo'].map(isValidUrl)).toEqual([true, true, true, false]);
});

test('records are compared by their values, including nested ones', () => {
  const circle: Record<string, unknown> = { a: 1 };
  circle.self = circle;
  expect(isEqualObject({ a: [1, { b: 2 }], f: () => 1 }, { a: [1, { b: 2 }], f: () => 2 })).toBe(true);
  expect(isEqualObject({ a: 1 }, { a: '1' })).toBe(false);
  expect(isEqualObject({ a: undefined }, { b: undefined })).toBe(false);
  expect(isEqualObject({ at: new Date(1) }, { at: new Date(2) })).toBe(false);
  expect(isEqualObject({ at: new Date(1) }, { at: new Date(1) })).toBe(true);
  expect(isEqualObject(circle, { a: 1, self: circle })).toBe(true);
});
