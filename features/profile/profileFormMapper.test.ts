import { readUserRecord } from '@/core/api/records/userRecord';
import { objectMapper } from '@/core/util/objectMapper';

import { MAPPER_FOR_API, profileOf } from './profileFormMapper';

const EMPTY = { facebook: '', instagram: '', twitter: '', youtube: '', website: '' };

it.each([
  ['no addresses', undefined, EMPTY],
  ['only empty ones', { instagram: '' }, EMPTY],
  [
    'names behind addresses, and links as they are',
    { instagram: 'https://www.instagram.com/ayu.larasati', youtube: 'https://www.youtube.com/@ayu', website: 'https://ayu.example' },
    { instagram: 'ayu.larasati', youtube: 'https://www.youtube.com/@ayu', website: 'https://ayu.example' },
  ],
  ['a name that no address holds, which stays out', { twitter: 'ayu', website: 'https://ayu.example' }, { youtube: '', website: 'https://ayu.example' }],
])('social media of a member with %s', (_what, social_media, sent) => {
  const profile = profileOf(readUserRecord({ id_user: 1, social_media }));
  expect(objectMapper(profile, MAPPER_FOR_API).social_media).toEqual(sent);
});

it('a record with nothing in it fills a form that leaves the picture as it is', () => {
  const profile = profileOf(readUserRecord({ id_user: 1 }));
  expect(profile).toMatchObject({ profileName: '', profileCityName: '', profileInterests: [], profileAbout: '' });
  expect(objectMapper(profile, MAPPER_FOR_API)).toMatchObject({ profile_picture: '', about_me: '' });
});
