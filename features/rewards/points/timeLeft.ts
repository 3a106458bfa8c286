const SECOND = 1000;
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * The difference between UTC and the time in Jakarta. The points programme always uses the time in Jakarta, wherever the
 * phone is.
 */
const JAKARTA = 7 * HOUR * SECOND;

/** Returns the time at which the next day begins in Jakarta. */
export function nextMidnight(now: number): number {
  const day = DAY * SECOND;
  return (Math.floor((now + JAKARTA) / day) + 1) * day - JAKARTA;
}

/** Returns the time that is left until `end`. All fields are 0 if `end` has passed. */
export function timeLeft(now: number, end: number) {
  const remaining = Math.max(0, Math.ceil((end - now) / SECOND)) || 0;
  return {
    days: Math.floor(remaining / DAY),
    hours: Math.floor((remaining % DAY) / HOUR),
    minutes: Math.floor((remaining % HOUR) / MINUTE),
    seconds: remaining % MINUTE,
  };
}

/** Returns the two largest units that aren't 0, e.g. " 2 Hari 5 Jam". */
export function remainingText(now: number, end: number): string {
  const { days, hours, minutes, seconds } = timeLeft(now, end);
  const units = [
    [days, 'Hari'],
    [hours, 'Jam'],
    [minutes, 'Menit'],
    [seconds, 'Detik'],
  ] as const;
  return units
    .filter(([count]) => count > 0)
    .slice(0, 2)
    .map(([count, unit]) => ` ${count} ${unit}`)
    .join('');
}
