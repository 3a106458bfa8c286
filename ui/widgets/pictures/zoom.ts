interface Point {
  x: number;
  y: number;
}

/** How a page is drawn: `x` and `y` move its middle. */
export interface Zoom extends Point {
  scale: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_ZOOM = 4;

const within = (value: number, limit: number): number => Math.min(Math.max(value, -limit), limit);

/** What was between the fingers stays there; `middle` is seen from the middle of the page. */
export function pinched({ scale, x, y }: Zoom, growth: number, middle: Point, move: Point): Zoom {
  const next = Math.min(Math.max(scale * growth, 1), MAX_ZOOM);
  const ratio = next / scale;
  return {
    scale: next,
    x: middle.x + move.x - (middle.x - x) * ratio,
    y: middle.y + move.y - (middle.y - y) * ratio,
  };
}

/** No edge of the page comes into view. */
export const clampedZoom = ({ scale, x, y }: Zoom, { width, height }: { width: number; height: number }): Zoom => ({
  scale,
  x: within(x, (width * (scale - 1)) / 2),
  y: within(y, (height * (scale - 1)) / 2),
});
