import type { AdRecord } from '@/core/api/records/adRecord';
import { daysRemaining, toNormalDate } from '@/core/util/dates';
import { upperFirst } from '@/core/util/upperFirst';

/** `day_left` comes from the service. It may contradict the end date, for example if the audition was closed early. */
type Audition = Pick<AdRecord, 'category' | 'day_left' | 'location' | 'additional_data'>;

const LAST_DAYS = 7;

export const isEvent = ({ category }: Pick<AdRecord, 'category'>): boolean => category === 'event';

/** Returns true if today is after the end date. Returns false if there is no end date. */
export const hasEnded = ({ additional_data: { date } }: Pick<AdRecord, 'additional_data'>): boolean =>
  (daysRemaining(date?.end, false) ?? 0) < 0;

export const canRegister = (ads: Audition): boolean => ads.day_left !== undefined && ads.day_left >= 0 && !hasEnded(ads);

const joinTexts = (texts: readonly (string | undefined)[], separator: string): string => texts.filter(Boolean).join(separator);

const eventDates = ({ additional_data: { date } }: Audition, isLong = false): string =>
  joinTexts([toNormalDate(date?.start, isLong), toNormalDate(date?.end, isLong)], ' - ');

/** Returns the label in the corner of the poster, for cards of current events and auditions. */
export function cardBadge(ads: Audition): string {
  const { day_left: days = -1 } = ads;
  if (days === 0 && hasEnded(ads)) return '';
  if (isEvent(ads)) return 'Events';
  if (days < 0 || days > LAST_DAYS) return '';
  return days === 0 ? 'Hari Terakhir' : `${days} hari lagi`;
}

/** Returns the text below the title of a card: the dates of an event, or the first benefit of an audition. */
export const cardLine = (ads: Audition): string =>
  isEvent(ads) ? eventDates(ads) : upperFirst(ads.additional_data.benefit?.[0] ?? '');

/** Returns the text below the title on the page of an event or audition. */
export function statusLine(ads: Audition): string {
  const { day_left: days, location, additional_data: additional } = ads;
  if (isEvent(ads)) return eventDates(ads, true);
  if (hasEnded(ads)) return 'Telah Berakhir';
  if (days !== undefined && days < 0) return 'Closed';
  if (days === 0) return 'Hari terakhir';
  return joinTexts([days ? `${days} hari lagi` : '', location?.city_name || additional.location?.name], ' ∙ ');
}

/** Returns the text at the top of the registration form. It is calculated from the end date only, without `day_left`. */
export function registrationLine({ additional_data: { date, location } }: Audition): string {
  const days = daysRemaining(date?.end);
  const deadline = days === undefined ? '' : days < 0 ? 'Telah Berakhir' : days === 0 ? 'Hari Terakhir' : `${days} hari lagi`;
  return joinTexts([deadline, location?.name], '  ·  ');
}
