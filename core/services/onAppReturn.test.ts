import { AppState } from 'react-native';

import { FEED_LIFETIME_MS, onAppReturn } from './onAppReturn';

const SHORT = 60_000;

/** In the list of events, a number is a time in milliseconds that passes before the next event. */
test.each([
  ['after each return', 0, ['background', SHORT, 'active', 'background', 'active'], 2],
  ['not after a system dialog', 0, ['inactive', SHORT, 'active'], 0],
  ['not after a short absence, if only long ones count', FEED_LIFETIME_MS, ['background', SHORT, 'active'], 0],
  ['after a long absence', FEED_LIFETIME_MS, ['inactive', 'background', FEED_LIFETIME_MS, 'active'], 1],
] as const)('calls the listener %s', (_title, minAbsenceMs, events, callCount) => {
  jest.useFakeTimers();
  const added = jest.spyOn(AppState, 'addEventListener');
  const listener = jest.fn();
  onAppReturn(listener, minAbsenceMs);
  const [, onChange] = added.mock.lastCall ?? [];
  for (const event of events) {
    if (typeof event === 'number') jest.setSystemTime(Date.now() + event);
    else onChange?.(event);
  }
  expect(listener).toHaveBeenCalledTimes(callCount);
});
