import { clampZoom, zoomAfterPinch, UNZOOMED } from './zoom';

const PAGE = { width: 400, height: 800 };
const NO_MOVEMENT = { x: 0, y: 0 };

test.each([
  ['at the centre zooms in around it', 2, NO_MOVEMENT, { scale: 2, x: 0, y: 0 }],
  ['at the right edge keeps that edge in place', 2, { x: 200, y: 0 }, { scale: 2, x: -200, y: 0 }],
  ['beyond the maximum stops at a scale of 4', 9, NO_MOVEMENT, { scale: 4, x: 0, y: 0 }],
  ['below the original size stops at a scale of 1', 0.5, { x: 100, y: 100 }, { scale: 1, x: 0, y: 0 }],
])('a pinch %s', (_name, growth, middle, zoom) => {
  const { scale, x, y } = clampZoom(zoomAfterPinch(UNZOOMED, growth, middle, NO_MOVEMENT), PAGE);
  expect({ scale, x: x + 0, y: y + 0 }).toEqual(zoom);
});

test('a zoomed page cannot be moved beyond its edges', () => {
  expect(clampZoom({ scale: 2, x: 999, y: -999 }, PAGE)).toEqual({ scale: 2, x: 200, y: -400 });
});
