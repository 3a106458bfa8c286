import type { GalleryImage } from '@/core/services/routes/portfolio';

import { isOwnArtwork, withoutDeleted } from './ownArtwork';

const raka = { id_user: '812', profile_picture: '', full_name: '', job_title: '' };

test.each<[string, GalleryImage, string | undefined, boolean]>([
  ["the member's own artwork from the profile can be deleted", { id_journey: '1', owner: raka }, '812', true],
  ["the member's own artwork from the grid can be deleted", { id_journey: '1', id_user: '812' }, '812', true],
  ["another member's artwork can't be deleted", { id_journey: '1', owner: raka }, '813', false],
  ["a photo of a post can't be deleted", { owner: raka }, '812', false],
  ["a guest can't delete an artwork", { id_journey: '1' }, undefined, false],
])('%s', (_what, image, id_user, expected) => {
  expect(isOwnArtwork(image, { id_user })).toBe(expected);
});

test('removes all pictures of a deleted artwork and keeps photos without an id', () => {
  const [photo, first, second, other] = [{}, { id_journey: '1' }, { id_journey: '1' }, { id_journey: '2' }];
  expect(withoutDeleted([photo, first, second, other], ['1'])).toEqual([photo, other]);
});
