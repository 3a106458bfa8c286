const DAY = 86400000;

/** Returns date and time with their time zone, because the service and the browser may be in different time zones. */
export const dateTimeText = (date: Date): string => date.toISOString();

/** Returns the date in Jakarta, where the community lives. The time zone of the machine doesn't matter. */
export const dateText = (date = new Date()): string => new Date(date.getTime() + (7 * DAY) / 24).toISOString().slice(0, 10);

export const now = (): string => dateTimeText(new Date());
export const inDays = (days: number): Date => new Date(Date.now() + days * DAY);
export const inHours = (hours: number): Date => new Date(Date.now() + (hours * DAY) / 24);

/** Returns the number of days until this date. The result is 0 on the day itself, and negative afterwards. */
export const daysUntil = (text: string): number => Math.round((Date.parse(text.slice(0, 10)) - Date.parse(dateText())) / DAY);

const AGES: [days: number, unit: string][] = [
  [365, 'tahun'],
  [30, 'bulan'],
  [1, 'hari'],
  [1 / 24, 'jam'],
  [1 / 1440, 'menit'],
];

/** Returns the time since a date, for example "3 hari lalu" (3 days ago). The API sends the age of a listing like this. */
export function ageText(text: string): string {
  const days = (Date.now() - new Date(text).getTime()) / DAY;
  const [length, unit] = AGES.find(([one]) => days >= one) ?? [];
  return length ? `${Math.floor(days / length)} ${unit} lalu` : 'baru saja';
}
