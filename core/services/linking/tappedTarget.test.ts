import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

import { NavigationService } from '../navigationService';

import { getNotifMappingAction } from './routeMapping';
import { holdTappedTargets, openTapped, openWaitingTarget } from './tappedTarget';

jest.mock('./routeMapping', () => ({ getNotifMappingAction: jest.fn(async () => ({ to: 'ProfileScreenNoTab', payload: {} })) }));

const signIn = (id_user?: string) => appStore.dispatch(authDispatcher.setUserDetail({ id_user }));

test.each([
  ['a web page', 'guest', 'during the start', 'after the start'],
  ['a web page', 'guest', 'later', 'at once'],
  ['a web page', 'member', 'during the start', 'after the start'],
  ['a web page', 'member', 'later', 'at once'],
  ['a screen', 'guest', 'during the start', 'after the sign-in'],
  ['a screen', 'guest', 'later', 'after the sign-in'],
  ['a screen', 'member', 'during the start', 'after the start'],
  ['a screen', 'member', 'later', 'at once'],
])('%s that a %s has tapped %s opens %s', async (target, user, tapped, expected) => {
  const open = jest.spyOn(NavigationService, 'navigate').mockReset();
  const tap = () => {
    if (target === 'a web page')
      jest
        .mocked(getNotifMappingAction)
        .mockResolvedValueOnce({ direct: () => NavigationService.navigate('BrowserScreenNoTab') });
    return openTapped({ url: 'https://example.com' });
  };
  const openings: string[] = [];
  const record = (moment: string) => {
    if (open.mock.calls.length > openings.length) openings.push(moment);
  };

  signIn(user === 'member' ? '812' : undefined);
  holdTappedTargets();
  if (tapped === 'during the start') await tap();
  record('too early');
  openWaitingTarget();
  record('after the start');
  if (tapped === 'later') await tap();
  record('at once');
  signIn('812');
  openWaitingTarget();
  record('after the sign-in');
  expect(openings).toEqual([expected]);
});

test('the screen that a guest has tapped still opens after the sign-in if they have opened a web page since', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  signIn();
  await openTapped({ url: 'profile/813' });
  jest.mocked(getNotifMappingAction).mockResolvedValueOnce({ direct: () => undefined });
  await openTapped({ url: 'https://example.com' });
  signIn('812');
  openWaitingTarget();
  expect(navigate.mock.calls).toEqual([['ProfileScreenNoTab', {}]]);
});
