import { recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { get, LIST, EXPECTS_REFUSAL, LONG_TIMEOUT, post } from '../endpoint';
import { mutation } from '../mutation';
import { readAdRecord, readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readExploreContent } from '../records/exploreContent';
import type { ExploreContent } from '../records/exploreContent';
import { readOptionalRecord } from '../records/sharedListing';

import type { UserParams, Page, ViewerParams } from './parameters';

export const getAllAds = get<Page, ExploreContent | undefined>('v2/ads', readExploreContent);

interface AdsList extends ViewerParams, Page {
  status?: string;
  category: string;
  session_type?: string;
  id_vc_album_category?: Id | readonly Id[];
  profession_name?: string;
  location_name?: string;
}
export const getAds = get<AdsList, readonly AdRecord[]>('/v1/ads', readAdRecords, LIST);

/**
 * If the service refuses the request because there are no announcements, the explore tab keeps the earlier ones. Only an
 * accepted, empty list removes them.
 */
export const getAnnouncements = get<Page, readonly AdRecord[]>('/v1/ads', readAdRecords, {
  query: { status: 'active', category: 'announcement' },
  list: 'refused',
});

/**
 * Throws an error if the response contains no listing, so that the screen offers a retry instead of showing an empty
 * listing.
 */
function readListing(result: unknown): AdRecord {
  const listing = readAdRecord(result);
  if (!listing.id_ads) throw new Error('The answer holds no listing');
  return listing;
}

export const getAdsDetail = get<UserParams & { id_ads: Id }, AdRecord>('/v1/ads/detail', readListing);

/** Loads the listing that the timeline promotes. The result is `undefined` if there is none. */
export const getTimelineAds = get<Record<string, never>, AdRecord | undefined>(
  '/v1/ads/artist_showcase',
  readOptionalRecord(readAdRecord),
  LIST,
);

interface News {
  latest_news: readonly AdRecord[];
  all_news: readonly AdRecord[];
}
const readNews = recordOf<News>({ latest_news: readAdRecords, all_news: readAdRecords });
export const getNews = get<Page, News>('v2/ads/news', readNews, LIST);

interface ArtistPage extends UserParams {
  artist_picture: string;
  banner_picture: string;
  title: string;
  genre: readonly string[];
  members: readonly string[];
  location_name: string;
  phone: string;
  description: string;
  social_media: readonly object[];
  songs: readonly Id[];
}
export const postPromoteBand = post<ArtistPage>('/v1/ads/promote_band', undefined, LONG_TIMEOUT);

export const postDeleteAds = mutation<UserParams & { id_ads: Id }>('/v2/ads/remove_ads');

interface BookingForm extends UserParams {
  id_ads: Id;
  full_name?: string;
  email?: string;
  phone: string;
  event_name: string;
  event_description: string;
  visitor_estimation: string;
  /** The format of `start_date` and `end_date` is "YYYY-MM-DD HH:mm:ss". */
  start_date: string;
  end_date: string;
}
export const postBooking = post<BookingForm>('/v1/booking/send', undefined, { ...LONG_TIMEOUT, ...EXPECTS_REFUSAL });
