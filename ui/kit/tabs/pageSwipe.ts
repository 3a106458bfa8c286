interface Pages {
  /** Index of the visible page, starting at 0. */
  index: number;
  count: number;
}

/** The minimum speed at which even a short swipe opens another page, in dp per millisecond. */
const MIN_FLING_SPEED = 0.3;

/**
 * Returns how far the pages move when the finger has moved by `offset`. Before the first and after the last page, they move
 * only a third as far.
 */
export function dampedOffset(offset: number, { index, count }: Pages): number {
  const isAtEnd = offset > 0 ? index === 0 : index >= count - 1;
  return isAtEnd ? offset / 3 : offset;
}

/**
 * Returns the index of the page to show after a swipe. If the swipe was long or fast enough, that is the next or the
 * previous page.
 */
export function pageAfterSwipe(offset: number, speed: number, width: number, { index, count }: Pages): number {
  const isSwiped = Math.abs(offset) > width / 4 || (Math.abs(speed) > MIN_FLING_SPEED && offset * speed > 0);
  const wanted = isSwiped ? index - Math.sign(offset) : index;
  return Math.min(Math.max(wanted, 0), count - 1);
}
