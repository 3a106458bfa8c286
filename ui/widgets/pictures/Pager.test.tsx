import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Pager } from './Pager';

const WIDTH = 400;

let time = 0;

/** Sends an event of the touch system. `fingers` contains the horizontal position of each finger on the screen. */
function touch(type: 'Grant' | 'Move' | 'Release', ...fingers: number[]) {
  time += 1;
  const touches = fingers.map((locationX) => ({ locationX, locationY: 0 }));
  const touchHistory = { touchBank: [], numberActiveTouches: 0, indexOfSingleActiveTouch: -1, mostRecentTimeStamp: time };
  fireEvent(screen.getByLabelText('Foto'), `responder${type}`, { nativeEvent: { touches }, touchHistory });
}

const pager = (index: number) => (
  <Pager
    zoomable
    accessibilityLabel="Foto"
    count={3}
    index={index}
    onIndexChange={() => undefined}
    renderPage={(page) => <Text>{page}</Text>}
  />
);

test.each([
  [
    'zooms in during a swipe',
    () => {
      touch('Grant', 300);
      touch('Move', 150);
      touch('Move', 150, 200);
      touch('Move', 50, 300);
    },
  ],
  [
    'taps a page that is still moving into view',
    () => {
      screen.rerender(pager(1));
      act(() => jest.advanceTimersByTime(50));
      touch('Grant', 200);
    },
  ],
])('no page stays half visible when the member %s', (_what, gesture) => {
  jest.useFakeTimers();
  render(pager(0));
  fireEvent(screen.getByLabelText('Foto'), 'layout', { nativeEvent: { layout: { width: WIDTH, height: 800 } } });
  gesture();
  touch('Release');
  act(() => jest.runAllTimers());
  const [, offset] = /"translateX":(-?[\d.]+)/.exec(JSON.stringify(screen.toJSON())) ?? [];
  expect(Math.abs(Number(offset) % WIDTH)).toBe(0);
});
