import { readCollabScreenData } from '@/core/api/records/collabScreenData';

import { resultsOf, searchRows, withoutProject, withPage } from './searchRows';

const page = (...ids: number[]) => readCollabScreenData({ collaboration: ids.map((id) => ({ id_ads: id })) });

test('after projects were deleted, the next page can still be loaded and skips no project', () => {
  const results = resultsOf(page(1, 2, 3, 4, 5));
  expect(withoutProject(results, '9')).toBe(results);

  const remaining = withoutProject(results, '2');
  expect(remaining.collaboration.start).toBe(4);
  expect(withPage(remaining.collaboration, 'collaboration', page(6)).matches).toHaveLength(5);

  const none = ['1', '3', '4', '5'].reduce(withoutProject, remaining);
  expect(searchRows(none).map(({ type }) => type)).toEqual(['heading', 'more']);
});
