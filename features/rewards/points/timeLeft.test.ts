import { nextMidnight, remainingText } from './timeLeft';

const at = (text: string) => new Date(text).getTime();

test.each([
  ['2026-12-25T16:59:59Z', '2026-12-25T17:00:00Z'],
  ['2026-12-25T17:00:00Z', '2026-12-26T17:00:00Z'],
  ['2026-12-25T23:30:00-05:00', '2026-12-26T17:00:00Z'],
])('at %s, the next day in Jakarta begins at %s', (now, midnight) => {
  expect(nextMidnight(at(now))).toBe(at(midnight));
});

test.each([
  ['2026-12-27T14:03:00Z', ' 2 Hari 5 Jam'],
  ['2027-02-03T12:00:00Z', ' 40 Hari 3 Jam'],
  ['2026-12-25T09:07:12Z', ' 7 Menit 12 Detik'],
  ['2026-12-26T09:00:30Z', ' 1 Hari 30 Detik'],
  ['2026-12-25T09:00:59Z', ' 59 Detik'],
  ['2026-12-25T08:00:00Z', ''],
])('formats the time that is left until %s as "%s"', (end, text) => {
  expect(remainingText(at('2026-12-25T09:00:00Z'), at(end))).toBe(text);
});
