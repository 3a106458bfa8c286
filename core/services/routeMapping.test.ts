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

it.each([
  ['the profile opens without the tab bar', { url: 'profile/812' }, 'ProfileScreenNoTab', { idUser: '812' }],
  ['a number and a flag are read from their text', { url: 'followers/ 812 /1' }, 'ProfileFollowScreen', { idUser: '812', initialTab: 1 }],
  ['missing segments stay empty', { url: 'followers/812' }, 'ProfileFollowScreen', { idUser: '812' }],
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

it.each([
  ['a function', 'ProfileForm', ['refreshProfile', '812'], {}],
  ['a list', 'GalleryScreen', ['images', 'https://example.com/a.jpg'], {}],
  ['a record', 'VoucherDetailScreen', ['voucher', '611'], {}],
  ['a route', 'ChatScreen', ['fromScreen', 'AuthNavigator'], {}],
  ['the address of the checkout', 'PaymentWebView', ['url', 'example.com'], {}],
  ['a word that the screen does not know', 'VmListScreen', ['category', 'everything'], {}],
  ['one of its words', 'VmListScreen', ['category', 'speaker'], { category: 'speaker' }],
  ['an unknown parameter', 'ProfileScreenNoTab', ['dispatch', '812'], {}],
  ['what every object has', 'ProfileScreenNoTab', ['toString', '812'], {}],
  ['its prototype', 'ProfileScreenNoTab', ['__proto__', '812'], {}],
  ['an empty text', 'ProfileScreenNoTab', ['idUser', ''], {}],
  ['an id where a member may come', 'WorkListScreen', ['user', '812'], { user: '812' }],
] as const)('text for %s', (_, screen, text, payload) => {
  const target = readTarget(screen, [text]);
  expect(target).toStrictEqual({ to: screen, payload });
  expect(Object.getPrototypeOf(target?.payload)).toBe(Object.prototype);
});

it.each([[{ 0: 'idUser' }], ['idUser'], [[['idUser'], { name: 'idUser' }, null]]])(
  'takes no parameter from the broken names %j',
  (payloadKey) => {
    const list = readNotifMapping({ profile: { screen: 'ProfileScreen', payloadKey } });
    expect(findRoute(list, { url: 'profile/812/813' })).toEqual({ to: 'ProfileScreenNoTab', payload: {} });
  },
);

it('opens a page without any mapping', async () => {
  expect(await getNotifMappingAction({ url_mobile: 'external_link', url: 'https://example.com' })).toEqual({
    direct: expect.any(Function),
  });
});
