import { shareRequest } from './shareRequest';
import type { SharedThing } from './shareRequest';

const thing = (type: SharedThing['type'], more: Partial<SharedThing> = {}) => ({
  id: '7', type, title: 'Bagikan', id_artist: '', id_episode: '', ...more,
});

test.each([
  ['a post by the id of its journey', shareRequest(thing('timeline'), '99'), { id: '99', related_to: 'id_journey' }],
  ['a song by its own id', shareRequest(thing('song')), { id: '7', related_to: 'id_journey' }],
  ['a member by the user id', shareRequest(thing('profile', { id_artist: '7' })), { id: '7', related_to: 'id_user' }],
  ['a work by its own id', shareRequest(thing('profile')), { id: '7', related_to: 'id_journey' }],
  ['a listing by its own id', shareRequest(thing('explore')), { id: '7', related_to: 'id_ads' }],
  ["an episode by its album's id and its own id", shareRequest(thing('explore', { id_episode: '3' })), { id: '7', related_to: 'id_ads', id_episode: '3' }],
])('identifies %s', (_, request, expected) => expect(request).toEqual({ title: 'Bagikan', ...expected }));
