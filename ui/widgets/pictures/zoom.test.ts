import { clampedZoom, pinched, UNZOOMED } from './zoom';

const PAGE = { width: 400, height: 800 };
const STILL = { x: 0, y: 0 };

test.each([
  ['in the middle', 2, STILL, { scale: 2, x: 0, y: 0 }],
  ['at the right edge', 2, { x: 200, y: 0 }, { scale: 2, x: -200, y: 0 }],
  ['too far', 9, STILL, { scale: 4, x: 0, y: 0 }],
  ['smaller than the page', 0.5, { x: 100, y: 100 }, { scale: 1, x: 0, y: 0 }],
])('two fingers %s', (_name, growth, middle, zoom) => {
  const { scale, x, y } = clampedZoom(pinched(UNZOOMED, growth, middle, STILL), PAGE);
  expect({ scale, x: x + 0, y: y + 0 }).toEqual(zoom);
});

test('a zoomed page is never drawn away from its edge', () => {
  expect(clampedZoom({ scale: 2, x: 999, y: -999 }, PAGE)).toEqual({ scale: 2, x: 200, y: -400 });
});
