import type { AdRecord } from '@/core/api/records/adRecord';
import { NAVY_DARK } from '@/core/util/colors';

type Status = Pick<AdRecord, 'status'>;

const MANY_SEATS = 10;
const SHOWN_PROFESSIONS = 3;

/** The colours of the label of an event. The labels of other listings are red. */
export const EVENT_LABEL = { labelColor: ['rgb(20, 158, 142)', 'rgb(66, 223, 144)'], labelTextColor: NAVY_DARK } as const;

/**
 * Returns the label with the number of free seats. If the card should not show this label, returns an empty string.
 * `recordingLabel`, `daysLeftLabel` and `endedLabel` also return an empty string if the card should not show their label.
 */
export function seatsLabel({ status, available_seats: seats }: Pick<AdRecord, 'status' | 'available_seats'>): string {
  if (status === 'expired' || seats === undefined) return '';
  if (seats <= 0) return 'Full Booked';
  return `${seats > MANY_SEATS ? `${MANY_SEATS}+` : seats} kursi lagi`;
}

export const recordingLabel = ({ status }: Status): string => (status === 'expired' ? 'Podcast Tersedia' : '');

export function daysLeftLabel({ category, status, day_left: days }: Pick<AdRecord, 'category' | 'status' | 'day_left'>): string {
  if (category === 'event') return 'Events';
  if (status === 'expired' || days === undefined || days < 0) return '';
  return days === 0 ? 'Hari Terakhir' : `${days} hari lagi`;
}

export const endedLabel = ({ status }: Status): string => (status === 'expired' ? 'Telah Berakhir' : '');

/** Returns the names of up to three professions. If there are more, returns the first two names and "More". */
export function professionLabels(professions: AdRecord['additional_data']['profession'] = []): string[] {
  const names = professions.map(({ name }) => name).filter(Boolean);
  return names.length > SHOWN_PROFESSIONS ? [...names.slice(0, SHOWN_PROFESSIONS - 1), 'More'] : names;
}
