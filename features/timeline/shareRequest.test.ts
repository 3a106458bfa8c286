import { shareRequest } from './shareRequest';
import type { SharedThing } from './shareRequest';

const thing = (type: SharedThing['type'], more: Partial<SharedThing> = {}) => ({
  id: '7', type, title: 'Bagikan', id_artist: '', id_episode: '', ...more,
});

test.each([
  ['a post by the journey behind it', shareRequest(thing('timeline'), '99'), { id: '99', related_to: 'id_journey' }],
  ['a song', shareRequest(thing('song')), { id: '7', related_to: 'id_journey' }],
  ['a member', shareRequest(thing('profile', { id_artist: '7' })), { id: '7', related_to: 'id_user' }],
  ['a work', shareRequest(thing('profile')), { id: '7', related_to: 'id_journey' }],
  ['a listing', shareRequest(thing('explore')), { id: '7', related_to: 'id_ads' }],
  ['an episode', shareRequest(thing('explore', { id_episode: '3' })), { id: '7', related_to: 'id_ads', id_episode: '3' }],
])('names %s', (_, request, expected) => expect(request).toEqual({ title: 'Bagikan', ...expected }));
