const DAY = 86400000;

const two = (number: number): string => String(number).padStart(2, '0');

/** A moment, with its zone: machine and browser may stand in different ones. */
export const dateTimeText = (date: Date): string => date.toISOString();

export const dateText = (date: Date): string =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** The day in Jakarta, by which the rewards programme counts whatever the machine's time zone. */
export const jakartaDay = (date = new Date()): string => new Date(date.getTime() + (7 * DAY) / 24).toISOString().slice(0, 10);

export const now = (): string => dateTimeText(new Date());
export const inDays = (days: number): Date => new Date(Date.now() + days * DAY);
export const inHours = (hours: number): Date => new Date(Date.now() + (hours * DAY) / 24);

/** Whole days until the end of that day; 0 on the day itself, negative once it is over. */
export function daysUntil(text: string): number {
  const [year = 0, month = 1, day = 1] = text.slice(0, 10).split('-').map(Number);
  const today = new Date();
  return Math.round((Date.UTC(year, month - 1, day) - Date.UTC(today.getFullYear(), today.getMonth(), today.getDate())) / DAY);
}

const AGES: [days: number, unit: string][] = [[365, 'tahun'], [30, 'bulan'], [1, 'hari'], [1 / 24, 'jam'], [1 / 1440, 'menit']];

/** "3 hari lalu", as list answers carry it ready-made. */
export function ageText(text: string): string {
  const days = (Date.now() - new Date(text).getTime()) / DAY;
  const [length, unit] = AGES.find(([one]) => days >= one) ?? [];
  return length ? `${Math.floor(days / length)} ${unit} lalu` : 'baru saja';
}
