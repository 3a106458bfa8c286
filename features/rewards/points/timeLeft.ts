const SECOND = 1000;
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** The programme lives by the time of Jakarta, wherever the phone is. */
const JAKARTA = 7 * HOUR * SECOND;

/** When the next day begins there. */
export function nextMidnight(now: number): number {
  const day = DAY * SECOND;
  return (Math.floor((now + JAKARTA) / day) + 1) * day - JAKARTA;
}

/** What is left until a moment, never below nothing. */
export function timeLeft(now: number, end: number) {
  const left = Math.max(0, Math.ceil((end - now) / SECOND)) || 0;
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: left % MINUTE,
  };
}

/** The two largest units that there are: " 2 Hari 5 Jam". */
export function remainingText(now: number, end: number): string {
  const { days, hours, minutes, seconds } = timeLeft(now, end);
  const units = [[days, 'Hari'], [hours, 'Jam'], [minutes, 'Menit'], [seconds, 'Detik']] as const;
  return units.filter(([count]) => count > 0).slice(0, 2).map(([count, unit]) => ` ${count} ${unit}`).join('');
}
