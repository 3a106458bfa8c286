import type { GalleryImage } from '@/core/services/routes/portfolioRoutes';

import { isOwnArtwork, withoutDeleted } from './ownArtwork';

const raka = { id_user: '812', profile_picture: '', full_name: '', job_title: '' };

test.each<[string, GalleryImage, string | undefined, boolean]>([
  ['an artwork of the profile', { id_journey: '1', owner: raka }, '812', true],
  ['one that the grid has loaded', { id_journey: '1', id_user: '812' }, '812', true],
  ["another member's", { id_journey: '1', owner: raka }, '813', false],
  ['a photo of a post', { owner: raka }, '812', false],
  ['what a guest sees', { id_journey: '1' }, undefined, false],
])('%s can be deleted only by its owner', (_what, image, id_user, expected) => {
  expect(isOwnArtwork(image, { id_user })).toBe(expected);
});

test('all pictures of a deleted artwork go, and photos without an id stay', () => {
  const [photo, first, second, other] = [{}, { id_journey: '1' }, { id_journey: '1' }, { id_journey: '2' }];
  expect(withoutDeleted([photo, first, second, other], ['1'])).toEqual([photo, other]);
});
