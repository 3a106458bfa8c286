import { elapsedTime } from './elapsedTime';

const MINUTE = 60_000;
const ago = (minutes: number) => new Date(Date.now() - minutes * MINUTE).toISOString();

it.each([
  [ago(0), 'Beberapa detik lalu'],
  [ago(60), 'Sejam lalu'],
  [ago(5), '5 menit lalu'],
  ['', ''],
  ['soon', ''],
])('formats the time since "%s" as "%s"', (timestamp, text) => {
  expect(elapsedTime(timestamp)).toBe(text);
});
