interface Pages {
  /** The page in front, from 0. */
  index: number;
  count: number;
}

/** In units a millisecond. */
const MIN_FLING_SPEED = 0.3;

/** How far pages follow a finger: at the first and at the last one they hold back. */
export function dampedOffset(offset: number, { index, count }: Pages): number {
  const isAtEnd = offset > 0 ? index === 0 : index >= count - 1;
  return isAtEnd ? offset / 3 : offset;
}

/** The page that is in front once the finger lets go: far enough or fast enough turns to the next one. */
export function pageAfterSwipe(offset: number, speed: number, width: number, { index, count }: Pages): number {
  const isSwiped = Math.abs(offset) > width / 4 || (Math.abs(speed) > MIN_FLING_SPEED && offset * speed > 0);
  const wanted = isSwiped ? index - Math.sign(offset) : index;
  return Math.min(Math.max(wanted, 0), count - 1);
}
