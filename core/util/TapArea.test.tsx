import { fireEvent, render, screen } from '@testing-library/react-native';

import { TapArea } from './TapArea';

test.each([
  ['reports a tap without movement', [], 1],
  ['reports a tap with a small movement', [8], 1],
  ['ignores a drag', [40, 200], 0],
  ['ignores a drag that returns to its start', [40, 200, 2], 0],
])('%s', (_touch, positions, taps) => {
  const onTap = jest.fn();
  render(<TapArea onTap={onTap} />);
  const touch = (event: string, y: number) => fireEvent(screen.root, event, { nativeEvent: { pageX: 100, pageY: 300 + y } });
  touch('responderGrant', 0);
  positions.forEach((y) => touch('responderMove', y));
  touch('responderRelease', positions.at(-1) ?? 0);
  expect(onTap).toHaveBeenCalledTimes(taps);
});
