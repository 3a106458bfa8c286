import { splitByWords } from './splitByWords';

const marked = (text: string, words: string[]) =>
  splitByWords(text, words)
    .map((piece) => (piece.isMatch ? `[${piece.text}]` : piece.text))
    .join('');

test.each([
  ['Musik Jazz', ['jazz'], 'Musik [Jazz]'],
  ['Jazz, jazz', ['jazz'], '[Jazz], [jazz]'],
  ['Rock & Pop', ['pop', 'rock'], '[Rock] & [Pop]'],
  ['C++ (audio)', ['c++', '('], '[C++] [(]audio)'],
  ['Jakarta', [], 'Jakarta'],
  ['Jakarta', ['', ' '], 'Jakarta'],
  ['Jakarta', ['bandung'], 'Jakarta'],
])('"%s" with the words %j becomes "%s"', (text, words, expected) => {
  expect(marked(text, words)).toBe(expected);
});
