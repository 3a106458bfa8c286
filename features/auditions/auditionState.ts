import type { AdRecord } from '@/core/api/records/adRecord';
import { daysRemaining, toNormalDate } from '@/core/util/dates';
import { upperFirst } from '@/core/util/upperFirst';

/** What the screens say about an audition or an event. The service's count of days and the end date may disagree. */
type Audition = Pick<AdRecord, 'category' | 'day_left' | 'location' | 'additional_data'>;

const LAST_DAYS = 7;

export const isEvent = ({ category }: Pick<AdRecord, 'category'>): boolean => category === 'event';

/** A date alone means its first minute, so that a listing is over on the day after. Without a date it never is. */
export const hasEnded = ({ additional_data: { date } }: Pick<AdRecord, 'additional_data'>): boolean =>
  (daysRemaining(date?.end, false) ?? 0) < 0;

export const canRegister = (ads: Audition): boolean => ads.day_left !== undefined && ads.day_left >= 0 && !hasEnded(ads);

const joined = (parts: readonly (string | undefined)[], separator: string): string => parts.filter(Boolean).join(separator);

const eventDates = ({ additional_data: { date } }: Audition, isLong = false): string =>
  joined([toNormalDate(date?.start, isLong), toNormalDate(date?.end, isLong)], ' - ');

/** In the corner of a card's poster, among the current ones. */
export function cardBadge(ads: Audition): string {
  const { day_left: days = -1 } = ads;
  if (days === 0 && hasEnded(ads)) return '';
  if (isEvent(ads)) return 'Events';
  if (days < 0 || days > LAST_DAYS) return '';
  return days === 0 ? 'Hari Terakhir' : `${days} hari lagi`;
}

/** Under a card's title: when an event is, or the first that an audition offers. */
export const cardLine = (ads: Audition): string =>
  isEvent(ads) ? eventDates(ads) : upperFirst(ads.additional_data.benefit?.[0] ?? '');

/** Under the title of the listing's own page. */
export function statusLine(ads: Audition): string {
  const { day_left: days, location, additional_data: additional } = ads;
  if (isEvent(ads)) return eventDates(ads, true);
  if (hasEnded(ads)) return 'Telah Berakhir';
  if (days !== undefined && days < 0) return 'Closed';
  if (days === 0) return 'Hari terakhir';
  return joined([days ? `${days} hari lagi` : '', location?.city_name || additional.location?.name], ' ∙ ');
}

/** On the registration form, which counts to the end of the last day. */
export function registrationLine({ additional_data: { date, location } }: Audition): string {
  const days = daysRemaining(date?.end);
  const left = days === undefined ? '' : days < 0 ? 'Telah Berakhir' : days === 0 ? 'Hari Terakhir' : `${days} hari lagi`;
  return joined([left, location?.name], '  ·  ');
}
