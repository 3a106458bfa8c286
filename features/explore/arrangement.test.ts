import { learnList } from './learnList';
import { _mapResponseCategory } from './mapResponseCategory';

test('arranges the tiles in columns of two, with the first half of the list in the upper row', () => {
  const columns = ['', 'A', 'ABCD', 'ABCDE', 'ABCDEF'].map((tiles) =>
    _mapResponseCategory([...tiles]).map((column) => column.join('')),
  );
  expect(columns).toEqual([[], ['A'], ['AC', 'BD'], ['AD', 'BE', 'C'], ['AD', 'BE', 'CF']]);
});

test('shows the other learning list if the chosen one is empty', () => {
  expect(learnList('podcast', { podcast: 0, video: 2 })).toBe('video');
  expect(learnList('video', { podcast: 2, video: 0 })).toBe('podcast');
  expect(learnList('video', { podcast: 2, video: 2 })).toBe('video');
});
