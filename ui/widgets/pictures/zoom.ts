interface Point {
  x: number;
  y: number;
}

/** The zoom of a page in the `Pager`. `x` and `y` are how far the page's centre has moved from its normal position. */
export interface Zoom extends Point {
  scale: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_ZOOM = 4;

const clamp = (value: number, limit: number): number => Math.min(Math.max(value, -limit), limit);

/**
 * Returns the zoom after a pinch. The part of the page between the fingers stays between the fingers. `growth` is the
 * factor by which the distance between the fingers has changed. `middle` is the point between the fingers at the start,
 * relative to the centre of the page, and `move` is how far this point has moved since then.
 */
export function zoomAfterPinch({ scale, x, y }: Zoom, growth: number, middle: Point, move: Point): Zoom {
  const next = Math.min(Math.max(scale * growth, 1), MAX_ZOOM);
  const ratio = next / scale;
  return {
    scale: next,
    x: middle.x + move.x - (middle.x - x) * ratio,
    y: middle.y + move.y - (middle.y - y) * ratio,
  };
}

/** Limits the offset, so that the edges of the zoomed page never move into the visible area. */
export const clampZoom = ({ scale, x, y }: Zoom, { width, height }: { width: number; height: number }): Zoom => ({
  scale,
  x: clamp(x, (width * (scale - 1)) / 2),
  y: clamp(y, (height * (scale - 1)) / 2),
});
