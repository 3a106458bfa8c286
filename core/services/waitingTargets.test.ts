import { NavigationService } from './navigationService';
import { holdTappedTargets, openTappedPage, openTappedScreen, openWaitingTargets } from './waitingTargets';

test.each([
  ['a web page', 'guest', 'during the start', 'after the start'],
  ['a web page', 'guest', 'later', 'at once'],
  ['a web page', 'member', 'during the start', 'after the start'],
  ['a web page', 'member', 'later', 'at once'],
  ['a screen', 'guest', 'during the start', 'after the sign-in'],
  ['a screen', 'guest', 'later', 'after the sign-in'],
  ['a screen', 'member', 'during the start', 'after the start'],
  ['a screen', 'member', 'later', 'at once'],
])('%s that a %s has tapped %s opens %s', (target, user, tapped, expected) => {
  const push = jest.spyOn(NavigationService, 'push').mockReset();
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReset();
  const tap = () => {
    if (target === 'a screen') openTappedScreen({ to: 'ProfileScreenNoTab', payload: {} });
    else openTappedPage('https://example.com');
  };
  const openings: string[] = [];
  const record = (moment: string) => {
    if (push.mock.calls.length + navigate.mock.calls.length > openings.length) openings.push(moment);
  };

  holdTappedTargets();
  if (tapped === 'during the start') tap();
  record('too early');
  openWaitingTargets(user === 'member');
  record('after the start');
  if (tapped === 'later') tap();
  record('at once');
  holdTappedTargets();
  openWaitingTargets(true);
  record('after the sign-in');
  expect(openings).toEqual([expected]);
});
