import { linkRequest } from './deepLinkService';

it.each([
  ['an opened link', { '+clicked_branch_link': true, $deeplink_path: 'profile/812' }, 'profile/812'],
  ['a link without a path', { '+clicked_branch_link': true }, ''],
  ['a start without a link', { '+clicked_branch_link': false, $deeplink_path: 'profile/812' }, undefined],
  ['parameters without `+clicked_branch_link`', { $deeplink_path: 'profile/812' }, undefined],
  ['no parameters', undefined, undefined],
])('finds the path of %s', (_, parameters, url) => {
  expect(linkRequest(parameters)?.url).toBe(url);
});
