import { getWordAt } from './getWordAt';

test.each([
  ['halo dunia baru', 6, 'dunia'],
  ['halo dunia baru', 4, 'halo'],
  ['halo dunia', 10, 'dunia'],
  ['halo ', 5, 'halo'],
  ['', 0, ''],
  [' ', 0, ''],
])('in "%s", the word at position %d is "%s"', (text, position, word) => {
  expect(getWordAt(text, position)).toBe(word);
});
