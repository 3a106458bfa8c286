import type { Id } from '@/core/util/read';

import { get, LIST, EXPECTS_REFUSAL, LONG_TIMEOUT, post } from '../endpoint';
import { readAdRecord, readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';

import type { UserParams, Page, ViewerParams } from './parameters';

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
 * Throws an error if the response contains no listing, so that the screen offers a retry instead of showing an empty
 * listing.
 */
function readListing(result: unknown): AdRecord {
  const listing = readAdRecord(result);
  if (!listing.id_ads) throw new Error('The response contains no listing');
  return listing;
}

export const getAdsDetail = get<UserParams & { id_ads: Id }, AdRecord>('/v1/ads/detail', readListing);

export const postDeleteAds = post<UserParams & { id_ads: Id }>('/v2/ads/remove_ads');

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
