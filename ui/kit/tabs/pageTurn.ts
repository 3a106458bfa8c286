interface Pages {
  /** The page in front, from 0. */
  index: number;
  count: number;
}

/** In units a millisecond. */
const FAST = 0.3;

/** How far pages follow a finger: at the first and at the last one they hold back. */
export function followed(way: number, { index, count }: Pages): number {
  const isAtEnd = way > 0 ? index === 0 : index >= count - 1;
  return isAtEnd ? way / 3 : way;
}

/** The page that is in front once the finger lets go: far enough or fast enough turns to the next one. */
export function turnedTo(way: number, speed: number, width: number, { index, count }: Pages): number {
  const isTurned = Math.abs(way) > width / 4 || (Math.abs(speed) > FAST && way * speed > 0);
  const wanted = isTurned ? index - Math.sign(way) : index;
  return Math.min(Math.max(wanted, 0), count - 1);
}
