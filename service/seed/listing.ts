import type { Fields, Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays } from './dates';

export interface Listing {
  id_ads: Id;
  id_user: Id;
  category: string;
  title: string;
  description: string;
  image: string;
  /** "active", "expired" or "review". Artist pages can also be "unpaid". */
  status: string;
  is_premium: boolean;
  created_by: string;
  created_at: string;
  updated_at: string;
  deleted_at: string;
  total_view: number;
  mins_read: string;
  /** The local service stores this as an object, but sends it as JSON text. */
  additional_data: Fields;
  /** If set, the API sends this damaged JSON text instead of `additional_data`. */
  broken_data?: string;
  /** Only set if the API must send a number of remaining days that doesn't match the end date. */
  day_left?: number;
  /** The `id_ads` of each speaker, because speakers are listings, too. Only sessions and albums have speakers. */
  speakers: Id[];
  seats: number;
  /** "1000zidaroz" for the videos of the programme for startups. Empty for all other listings. */
  platform: string;
}

const DEFAULT_OWNER: Id = '836';

export function createListing(fields: Partial<Listing> & Pick<Listing, 'id_ads' | 'category' | 'title'>): Listing {
  const created_at = fields.created_at ?? dateTimeText(new Date());
  return {
    id_user: DEFAULT_OWNER,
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

export const dateTimeInDays = (days: number): string => dateTimeText(inDays(days));
export const dateInDays = (days: number): string => dateText(inDays(days));
export const place = (name: string) => ({ name, link: `https://maps.example.com/?q=${encodeURIComponent(name)}` });
export const paragraphs = (...texts: string[]): string => texts.map((text) => `<p>${text}</p>`).join('');
