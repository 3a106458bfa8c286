import { hexToRGB } from './hexToRGB';

test.each([
  ['#abc', 0.5, 'rgba(170,187,204,0.5)'],
  ['#ff651f', 1, 'rgba(255,101,31,1)'],
  ['#FF651F', 0.5, 'rgba(255,101,31,0.5)'],
  ['#ff651f77', 0.5, '#ff651f77'],
  ['red', 0.5, 'red'],
  ['rgba(255, 101, 31, 0.1)', 1, 'rgba(255, 101, 31, 0.1)'],
  ['', 1, ''],
])('%s with opacity %d becomes %s', (color, alpha, expected) => {
  expect(hexToRGB(color, alpha)).toBe(expected);
});
