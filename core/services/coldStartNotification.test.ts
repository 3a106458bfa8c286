import { holdTappedTargets, openTapped, openTappedTargets, reopenTappedTarget } from './coldStartNotification';
import { NavigationService } from './navigationService';
import { getNotifMappingAction } from './routeMapping';
import type { RouteTarget } from './routeMapping';

jest.mock('./routeMapping', () => ({ getNotifMappingAction: jest.fn(async () => ({ to: 'ProfileScreenNoTab', payload: {} })) }));

test.each([
  ['opens the target of a tap again if Android has removed the screens just after the tap', 2_000, 2],
  ['does not open an old target again if the member returns an hour after Android has removed the screens', 3_600_000, 1],
])('%s', async (_title, awayMs, count) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  openTappedTargets(true);
  await openTapped({ url: 'profile/813' });

  holdTappedTargets();
  now.mockReturnValue(awayMs);
  await reopenTappedTarget();
  openTappedTargets(true);
  expect(navigate).toHaveBeenCalledTimes(count);
});

test('opens only the notification that was tapped last, even if an older target is found later', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  await openTapped({ url: 'timeline/9001' });
  holdTappedTargets();
  let find = (): void => undefined;
  const older = new Promise<RouteTarget>((resolve) => {
    find = () => resolve({ to: 'FeedDetailScreen', payload: {} });
  });
  jest.mocked(getNotifMappingAction).mockReturnValueOnce(older);
  const reopening = reopenTappedTarget();
  await openTapped({ url: 'profile/813' });
  find();
  await reopening;
  navigate.mockReset();
  openTappedTargets(true);
  expect(navigate.mock.calls.map(([route]) => route)).toEqual(['ProfileScreenNoTab']);
});
