import { shareRequest } from './shareRequest';
import type { SharedItem } from './shareRequest';

const item = (type: SharedItem['type'], more: Partial<SharedItem> = {}) => ({
  id: '7',
  type,
  title: 'Bagikan',
  id_artist: '',
  id_episode: '',
  ...more,
});

test.each([
  ['a post by the id of its journey', shareRequest(item('timeline'), '99'), { id: '99', related_to: 'id_journey' }],
  ['a song by its own id', shareRequest(item('song')), { id: '7', related_to: 'id_journey' }],
  ['a member by the user id', shareRequest(item('profile', { id_artist: '7' })), { id: '7', related_to: 'id_user' }],
  ['a work by its own id', shareRequest(item('profile')), { id: '7', related_to: 'id_journey' }],
  ['a listing by its own id', shareRequest(item('explore')), { id: '7', related_to: 'id_ads' }],
  [
    "an episode by its album's id and its own id",
    shareRequest(item('explore', { id_episode: '3' })),
    { id: '7', related_to: 'id_ads', id_episode: '3' },
  ],
])('identifies %s', (_, request, expected) => expect(request).toEqual({ title: 'Bagikan', ...expected }));
