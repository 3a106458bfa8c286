import { KEY_TARGET_TO_REOPEN } from '@/core/storage/keys';
import { getLocalStorage } from '@/core/storage/localStorage';

import { NavigationService } from '../navigationService';

import { getNotifMappingAction } from './routeMapping';
import type { RouteTarget } from './routeMapping';
import {
  addPendingTap,
  forgetOpenedTarget,
  holdTappedTargets,
  openTapped,
  openWaitingTarget,
  restoreWaitingTap,
  saveTappedTarget,
} from './tappedTarget';

jest.mock('./routeMapping', () => ({ getNotifMappingAction: jest.fn(async () => ({ to: 'ProfileScreenNoTab', payload: {} })) }));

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
  const push = jest.spyOn(NavigationService, 'push').mockReset();
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  const tap = () => {
    if (target === 'a web page') jest.mocked(getNotifMappingAction).mockResolvedValueOnce({ direct: () => undefined });
    return openTapped({ url: 'https://example.com' });
  };
  const openings: string[] = [];
  const record = (moment: string) => {
    if (push.mock.calls.length + navigate.mock.calls.length > openings.length) openings.push(moment);
  };

  holdTappedTargets();
  if (tapped === 'during the start') await tap();
  record('too early');
  openWaitingTarget(user === 'member');
  record('after the start');
  if (tapped === 'later') await tap();
  record('at once');
  holdTappedTargets();
  openWaitingTarget(true);
  record('after the sign-in');
  expect(openings).toEqual([expected]);
});

test('the screen that a guest has tapped still opens after the sign-in if they have opened a web page since', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  openWaitingTarget(false);
  await openTapped({ url: 'profile/813' });
  jest.mocked(getNotifMappingAction).mockResolvedValueOnce({ direct: () => undefined });
  await openTapped({ url: 'https://example.com' });
  openWaitingTarget(true);
  expect(navigate.mock.calls).toEqual([['ProfileScreenNoTab', {}]]);
});

test.each([
  ['opens the target of a tap again if Android has removed the screens just after the tap', 2_000, 2],
  ['does not open an old target again if the member returns an hour after Android has removed the screens', 3_600_000, 1],
])('%s', async (_title, awayMs, count) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  openWaitingTarget(true);
  await openTapped({ url: 'profile/813' });

  holdTappedTargets();
  now.mockReturnValue(awayMs);
  restoreWaitingTap();
  openWaitingTarget(true);
  expect(navigate).toHaveBeenCalledTimes(count);
});

const older: RouteTarget = { to: 'FeedDetailScreen', payload: {} };
const newer: RouteTarget = { to: 'ProfileScreenNoTab', payload: {} };

test.each([
  ['the newer target if it is found last', 0, newer, newer],
  ['the newer target if it is found first', 1, newer, newer],
  ['the older target if the newer tap opens nothing', 0, undefined, older],
  ['the older target if it is found after the newer tap has opened nothing', 1, undefined, older],
])('after two quick taps, shows %s', async (_title, first, targetOfNewer, expected) => {
  openWaitingTarget(true);
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  const now = jest.spyOn(Date, 'now');
  const finishLookup: (() => void)[] = [];
  const taps = [older, targetOfNewer].map((target, index) => {
    // The phone's clock is set back between the two taps.
    now.mockReturnValue(10_000_000 - index);
    const lookup = new Promise<typeof target>((resolve) => (finishLookup[index] = () => resolve(target)));
    jest.mocked(getNotifMappingAction).mockReturnValueOnce(lookup);
    return openTapped({});
  });
  for (const index of [first, 1 - first]) {
    finishLookup[index]?.();
    await taps[index];
  }
  expect(navigate).toHaveBeenLastCalledWith(expected.to, expected.payload);
  forgetOpenedTarget();
});

test('saves the notification that was tapped last before a restart, even if its target is still being looked up', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(0);
  await openTapped({ url: 'timeline/9001' });
  let finishLookup = () => {};
  const lookup = new Promise<RouteTarget>((resolve) => (finishLookup = () => resolve(newer)));
  jest.mocked(getNotifMappingAction).mockReturnValueOnce(lookup);
  addPendingTap(openTapped({ url: 'profile/813' }));
  const saved = saveTappedTarget();
  finishLookup();
  await saved;
  expect(await getLocalStorage(KEY_TARGET_TO_REOPEN)).toBe('{"url":"profile/813"}');
});
