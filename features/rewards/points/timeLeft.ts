const SECOND_MS = 1000;
const MINUTE_S = 60;
const HOUR_S = 60 * MINUTE_S;
const DAY_S = 24 * HOUR_S;

/**
 * The difference between UTC and the time in Jakarta. The points programme always uses the time in Jakarta, even if the
 * phone is in another time zone.
 */
const JAKARTA_OFFSET_MS = 7 * HOUR_S * SECOND_MS;

/** Returns the time at which the next day begins in Jakarta. */
export function nextMidnight(now: number): number {
  const day = DAY_S * SECOND_MS;
  return (Math.floor((now + JAKARTA_OFFSET_MS) / day) + 1) * day - JAKARTA_OFFSET_MS;
}

/** Returns the time that is left until `end`. All fields are 0 if `end` has passed. */
export function timeLeft(now: number, end: number) {
  const remaining = Math.max(0, Math.ceil((end - now) / SECOND_MS)) || 0;
  return {
    days: Math.floor(remaining / DAY_S),
    hours: Math.floor((remaining % DAY_S) / HOUR_S),
    minutes: Math.floor((remaining % HOUR_S) / MINUTE_S),
    seconds: remaining % MINUTE_S,
  };
}

/**
 * Returns the time until `end` in its two largest units that aren't 0, with a leading space: " 2 Hari 5 Jam" (2 days, 5
 * hours). Returns an empty string if `end` has passed.
 */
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
