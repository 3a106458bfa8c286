import { readNotifMapping } from '@/core/api/records/notifMapping';

import { findRoute, getNotifMappingAction, readTarget } from './routeMapping';

const mapping = readNotifMapping({
  profile: { screen: 'ProfileScreen', payloadKey: ['idUser'] },
  followers: { screen: 'ProfileFollowScreen', payloadKey: ['idUser', 'initialTab'] },
  velumo_video: { screen: 'VelumoLearnScreen', payloadKey: [] },
  podcast: { screen: 'VelumoLearnScreen' },
  internal_link: { screen: 'AdsDetailScreenNoTab', payloadKey: ['id_ads'] },
  home: { screen: 'ExploreScreen', payloadKey: [] },
  other: { screen: 'OldProfileScreen', payloadKey: [] },
  admin: { screen: 'AuthNavigator', payloadKey: [] },
  broken: 'ProfileScreen',
});

it('reads the mapping from JSON text, too', () => {
  expect(readNotifMapping(JSON.stringify(mapping))).toEqual(mapping);
});

it.each([
  ['opens the profile without the tab bar', { url: 'profile/812' }, 'ProfileScreenNoTab', { idUser: '812' }],
  ['converts text to an id and a number', { url: 'followers/ 812 /1' }, 'ProfileFollowScreen', { idUser: '812', initialTab: 1 }],
  ['leaves out parameters without a segment', { url: 'followers/812' }, 'ProfileFollowScreen', { idUser: '812' }],
  ['ignores additional segments', { url: 'profile/812/songs/7' }, 'ProfileScreenNoTab', { idUser: '812' }],
  ['opens the second tab for videos', { url: 'velumo_video/5' }, 'VelumoLearnScreen', { tabToShow: 1 }],
  ['opens the first tab for everything else', { url: 'podcast/5' }, 'VelumoLearnScreen', { tabToShow: 0 }],
  [
    'uses the action key if the path is unknown',
    { url_mobile: 'internal_link', url: 'x/9' },
    'AdsDetailScreenNoTab',
    { id_ads: '9' },
  ],
  [
    'uses the action key if the path starts with a slash',
    { url_mobile: 'internal_link', url: '/9' },
    'AdsDetailScreenNoTab',
    { id_ads: '9' },
  ],
  ['opens the first tab', { url: 'home' }, 'ExploreScreen', {}],
])('%s', (_, request, to, payload) => {
  expect(findRoute(mapping, request)).toEqual({ to, payload });
});

it.each([
  ['the mapping contains neither the path nor the action key', { url: 'unknown/1', url_mobile: 'unknown' }],
  ['the request is empty', {}],
  ['the path is the name of a built-in object property', { url: 'constructor/1' }],
  ['the screen\'s name only ends with "ProfileScreen"', { url: 'other/1' }],
  ["the route can't be opened from outside", { url: 'admin/1' }],
  ['the entry is invalid', { url: 'broken/1' }],
])('opens nothing when %s', (_, request) => {
  expect(findRoute(mapping, request)).toBeUndefined();
});

it.each([
  ['is ignored for a function', 'WorkListScreen', ['actionAdd', '812'], {}],
  ['is ignored for an array', 'GalleryScreen', ['images', 'https://example.com/a.jpg'], {}],
  ['is ignored for an object', 'VoucherDetailScreen', ['voucher', '611'], {}],
  ['is ignored for a route', 'ChatScreen', ['fromScreen', 'AuthNavigator'], {}],
  ['is ignored for the URL of the payment page', 'PaymentWebView', ['url', 'example.com'], {}],
  ['is ignored if the screen does not know the word', 'VmListScreen', ['category', 'everything'], {}],
  ['is used if the screen knows the word', 'VmListScreen', ['category', 'speaker'], { category: 'speaker' }],
  ['is used for an unknown category of missions', 'MissionScreen', ['category', 'weekly'], { category: 'weekly' }],
  ['is ignored for an unknown parameter', 'ProfileScreenNoTab', ['dispatch', '812'], {}],
  ['is ignored for a built-in object property', 'ProfileScreenNoTab', ['toString', '812'], {}],
  ['is ignored for the prototype', 'ProfileScreenNoTab', ['__proto__', '812'], {}],
  ['is ignored if it is empty', 'ProfileScreenNoTab', ['idUser', ''], {}],
  ['is used as an id if the parameter can also be a member', 'WorkListScreen', ['user', '812'], { user: '812' }],
] as const)('text from a link %s', (_, screen, text, payload) => {
  const target = readTarget(screen, [text]);
  expect(target).toStrictEqual({ to: screen, payload });
  expect(Object.getPrototypeOf(target?.payload)).toBe(Object.prototype);
});

it.each([
  ['CreateSubmissionInfoForm', 'CreateSubmissionDetailForm'],
  ['PromoteCollab2', 'PromoteCollab1'],
])('a link to %s, the second step of a form, opens the first step %s', (second, first) => {
  expect(readTarget(second)).toEqual({ to: first, payload: {} });
});

it.each([[{ name: 'idUser' }], ['idUser'], [[['idUser'], { name: 'idUser' }, null]]])(
  'ignores the invalid parameter names %j',
  (payloadKey) => {
    const list = readNotifMapping({ profile: { screen: 'ProfileScreen', payloadKey } });
    expect(findRoute(list, { url: 'profile/812/813' })).toEqual({ to: 'ProfileScreenNoTab', payload: {} });
  },
);

it('opens a web page without the route mapping', async () => {
  expect(await getNotifMappingAction({ url_mobile: 'external_link', url: 'https://example.com' })).toEqual({
    direct: expect.any(Function),
  });
});
