const DAY = 86400000;

/** A moment, with its zone: machine and browser may stand in different ones. */
export const dateTimeText = (date: Date): string => date.toISOString();

/** The day in Jakarta, where the community lives, whatever the machine's time zone. */
export const dateText = (date = new Date()): string => new Date(date.getTime() + (7 * DAY) / 24).toISOString().slice(0, 10);

export const now = (): string => dateTimeText(new Date());
export const inDays = (days: number): Date => new Date(Date.now() + days * DAY);
export const inHours = (hours: number): Date => new Date(Date.now() + (hours * DAY) / 24);

/** Whole days until the end of that day; 0 on the day itself, negative once it is over. */
export const daysUntil = (text: string): number =>
  Math.round((Date.parse(text.slice(0, 10)) - Date.parse(dateText())) / DAY);

const AGES: [days: number, unit: string][] = [[365, 'tahun'], [30, 'bulan'], [1, 'hari'], [1 / 24, 'jam'], [1 / 1440, 'menit']];

/** "3 hari lalu", as list answers carry it ready-made. */
export function ageText(text: string): string {
  const days = (Date.now() - new Date(text).getTime()) / DAY;
  const [length, unit] = AGES.find(([one]) => days >= one) ?? [];
  return length ? `${Math.floor(days / length)} ${unit} lalu` : 'baru saja';
}
