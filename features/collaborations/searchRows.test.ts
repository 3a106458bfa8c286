import { readCollabScreenData } from '@/core/api/records/collabScreenData';

import { foundIn, searchRows, withoutProject, withPage } from './searchRows';

const page = (...ids: number[]) => readCollabScreenData({ collaboration: ids.map((id) => ({ id_ads: id })) });

test('after projects were deleted, the next page can still be loaded and skips none', () => {
  const found = foundIn(page(1, 2, 3, 4, 5));
  expect(withoutProject(found, '9')).toBe(found);

  const left = withoutProject(found, '2');
  expect(left.collaboration.start).toBe(4);
  expect(withPage(left.collaboration, 'collaboration', page(6)).matches).toHaveLength(5);

  const none = ['1', '3', '4', '5'].reduce(withoutProject, left);
  expect(searchRows(none).map(({ type }) => type)).toEqual(['heading', 'more']);
});
