import type { Fields, Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays } from './dates';

export interface Listing {
  id_ads: Id;
  id_user: Id;
  category: string;
  title: string;
  description: string;
  image: string;
  /** "active" or "expired". */
  status: string;
  is_premium: boolean;
  created_by: string;
  created_at: string;
  updated_at: string;
  deleted_at: string;
  total_view: number;
  mins_read: string;
  /** Sent as JSON text. */
  additional_data: Fields;
  /** Sent in its place: a record that was damaged on our side. */
  broken_data?: string;
  /** Given where it doesn't follow the end date. */
  day_left?: number;
  /** Listing ids of a session's or album's speakers. */
  speakers: Id[];
  seats: number;
  /** Which corner of the app a video is made for. */
  platform: string;
}

const SERVICE_MEMBER: Id = '836';

export function createListing(fields: Partial<Listing> & Pick<Listing, 'id_ads' | 'category' | 'title'>): Listing {
  const created_at = fields.created_at ?? dateTimeText(new Date());
  return {
    id_user: SERVICE_MEMBER,
    description: '',
    image: '',
    status: 'active',
    is_premium: false,
    created_by: 'Velumo',
    created_at,
    updated_at: created_at,
    deleted_at: '',
    total_view: 0,
    mins_read: '',
    additional_data: {},
    speakers: [],
    seats: 0,
    platform: '',
    ...fields,
  };
}

export const at = (days: number): string => dateTimeText(inDays(days));
export const day = (days: number): string => dateText(inDays(days));
export const place = (name: string) => ({ name, link: `https://maps.example.com/?q=${encodeURIComponent(name)}` });
export const paragraphs = (...texts: string[]): string => texts.map((text) => `<p>${text}</p>`).join('');
