import { learnList } from './learnList';
import { _mapResponseCategory } from './mapResponseCategory';

test('tiles stand in columns of two, the upper row first', () => {
  const columns = ['', 'A', 'ABCD', 'ABCDE', 'ABCDEF'].map((tiles) => _mapResponseCategory([...tiles]).map((column) => column.join('')));
  expect(columns).toEqual([[], ['A'], ['AC', 'BD'], ['AD', 'BE', 'C'], ['AD', 'BE', 'CF']]);
});

test('the learning section never shows an empty list while the other one has something', () => {
  expect(learnList('podcast', { podcast: 0, video: 2 })).toBe('video');
  expect(learnList('video', { podcast: 2, video: 0 })).toBe('podcast');
  expect(learnList('video', { podcast: 2, video: 2 })).toBe('video');
});
