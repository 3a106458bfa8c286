import { readUserRecord } from '@/core/api/records/userRecord';
import { objectMapper } from '@/core/util/objectMapper';

import { MAPPER_FOR_API, formValuesOf } from './profileFormMapper';

const EMPTY = { facebook: '', instagram: '', twitter: '', youtube: '', website: '' };

it.each([
  ['empty names if the member has no social media', undefined, EMPTY],
  ['empty names if all URLs are empty', { instagram: '' }, EMPTY],
  [
    'account names for Instagram, and whole URLs for YouTube and the web site',
    {
      instagram: 'https://www.instagram.com/ayu.larasati',
      youtube: 'https://www.youtube.com/@ayu',
      website: 'https://ayu.example',
    },
    { instagram: 'ayu.larasati', youtube: 'https://www.youtube.com/@ayu', website: 'https://ayu.example' },
  ],
  [
    'nothing for a stored value that is no URL',
    { twitter: 'ayu', website: 'https://ayu.example' },
    { youtube: '', website: 'https://ayu.example' },
  ],
])('sends %s', (_what, social_media, sent) => {
  const profile = formValuesOf(readUserRecord({ id_user: 1, social_media }));
  expect(objectMapper(profile, MAPPER_FOR_API).social_media).toEqual(sent);
});

it.each([
  ['instagram', '@ayu.larasati', 'ayu.larasati'],
  ['instagram', 'https://www.instagram.com/ayu.larasati/', 'ayu.larasati'],
  ['instagram', 'https://www.instagram.com/ayu.larasati?igsh=MzRl&utm_source=qr', 'ayu.larasati'],
  ['twitter', 'x.com/ayu ', 'ayu'],
  ['facebook', 'https://m.facebook.com/profile.php?id=1000', 'profile.php?id=1000'],
  ['facebook', 'ayu.larasati', 'ayu.larasati'],
])('finds the %s account in %s', (site, entered, name) => {
  const profile = formValuesOf(readUserRecord({ id_user: 1 }));
  const social_media = { ...profile.profileSocialMedia, [site]: entered };
  expect(objectMapper({ ...profile, profileSocialMedia: social_media }, MAPPER_FOR_API).social_media).toMatchObject({
    [site]: name,
  });
});

it('an empty record results in an empty form, and saving this form keeps the current picture', () => {
  const profile = formValuesOf(readUserRecord({ id_user: 1 }));
  expect(profile).toMatchObject({ profileName: '', profileCityName: '', profileInterests: [], profileAbout: '' });
  expect(objectMapper(profile, MAPPER_FOR_API)).toMatchObject({ profile_picture: '', about_me: '' });
});
