import { allowRoutes, findRoute, getNotifMappingAction } from './routeMapping';

allowRoutes(['ProfileScreenNoTab', 'ProfileFollowScreen', 'VelumoLearnScreen', 'AdsDetailScreenNoTab', 'ExploreScreen']);

const mapping = {
  profile: { screen: 'ProfileScreen', payloadKey: ['idUser'] },
  followers: { screen: 'ProfileFollowScreen', payloadKey: ['idUser', 'tab'] },
  velumo_video: { screen: 'VelumoLearnScreen', payloadKey: [] },
  podcast: { screen: 'VelumoLearnScreen' },
  internal_link: { screen: 'AdsDetailScreenNoTab', payloadKey: ['id_ads'] },
  home: { screen: 'ExploreScreen', payloadKey: [] },
  other: { screen: 'OldProfileScreen', payloadKey: [] },
  admin: { screen: 'AuthNavigator', payloadKey: [] },
  broken: 'ProfileScreen',
};

it.each([
  ['the profile opens without the tab bar', { url: 'profile/812' }, 'ProfileScreenNoTab', { idUser: '812' }],
  ['missing segments stay empty', { url: 'followers/812' }, 'ProfileFollowScreen', { idUser: '812', tab: undefined }],
  ['further segments are left out', { url: 'profile/812/songs/7' }, 'ProfileScreenNoTab', { idUser: '812' }],
  ['videos open the second tab', { url: 'velumo_video/5' }, 'VelumoLearnScreen', { tabToShow: 1 }],
  ['anything else the first', { url: 'podcast/5' }, 'VelumoLearnScreen', { tabToShow: 0 }],
  ['the action key helps an unknown path', { url_mobile: 'internal_link', url: 'x/9' }, 'AdsDetailScreenNoTab', { id_ads: '9' }],
  ['also one that starts with a slash', { url_mobile: 'internal_link', url: '/9' }, 'AdsDetailScreenNoTab', { id_ads: '9' }],
  ['the first tab is a target, too', { url: 'home' }, 'ExploreScreen', {}],
])('%s', (_, request, to, payload) => {
  expect(findRoute(mapping, request)).toEqual({ to, payload });
});

it.each([
  ['nothing names it', { url: 'unknown/1', url_mobile: 'unknown' }],
  ['nothing is asked for', {}],
  ['the name belongs to every object', { url: 'constructor/1' }],
  ['only part of the name is ProfileScreen', { url: 'other/1' }],
  ['the route is none of the table', { url: 'admin/1' }],
  ['the entry is broken', { url: 'broken/1' }],
])('opens nothing when %s', (_, request) => {
  expect(findRoute(mapping, request)).toBeUndefined();
});

it('opens a page without any mapping', async () => {
  expect(await getNotifMappingAction({ url_mobile: 'external_link', url: 'https://example.com' })).toEqual({
    direct: expect.any(Function),
  });
});
