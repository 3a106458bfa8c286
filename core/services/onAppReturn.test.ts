import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';

import { FEED_LIFETIME_MS, onAppReturn } from './onAppReturn';

jest.mock('@/core/platform/network');

const SHORT = 60_000;

/** In the list of events, a number is a time in milliseconds that passes before the next event. */
test.each([
  ['after each return', 0, ['background', SHORT, 'active', 'background', 'active'], 2],
  ['after a return and the following reconnection', 0, ['background', 'active', 'reconnect'], 2],
  ['after a reconnection, even if the listener was added after the return', 0, ['reconnect'], 1],
  ['not after a system dialog', 0, ['inactive', SHORT, 'active'], 0],
  ['not after a short absence, if only long ones count', FEED_LIFETIME_MS, ['background', SHORT, 'active', 'reconnect'], 0],
  ['after a long absence', FEED_LIFETIME_MS, ['inactive', 'background', FEED_LIFETIME_MS, 'active', 'reconnect'], 2],
  [
    'not after a reconnection that follows a system dialog, if only long absences count',
    FEED_LIFETIME_MS,
    ['background', FEED_LIFETIME_MS, 'active', SHORT, 'inactive', 'active', 'reconnect'],
    1,
  ],
] as const)('calls the listener %s', (_title, minAbsenceMs, events, callCount) => {
  jest.useFakeTimers();
  const added = jest.spyOn(AppState, 'addEventListener');
  const listener = jest.fn();
  onAppReturn(listener, minAbsenceMs);
  const [, onChange] = added.mock.lastCall ?? [];
  const [reconnect] = jest.mocked(onReconnect).mock.lastCall ?? [];
  for (const event of events) {
    if (typeof event === 'number') jest.advanceTimersByTime(event);
    else if (event === 'reconnect') reconnect?.();
    else onChange?.(event);
  }
  expect(listener).toHaveBeenCalledTimes(callCount);
});
