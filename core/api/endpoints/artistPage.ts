/*
 * Covers both directions of artist promotion: one call submits an artist page, the other loads the
 * page that the timeline promotes. The form goes out as a JSON body, and its accepted `result`
 * stays `unknown` because it has no reader.
 */
import type { Id } from '@/core/util/read';

import { get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readAdRecord } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readOptionalRecord } from '../records/sharedListing';

import type { UserParams } from './parameters';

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
/**
 * `undefined` fills the place of the reader, so that `LONG_TIMEOUT` arrives as the third argument.
 */
export const postPromoteBand = post<ArtistPage>('/v1/ads/promote_band', undefined, LONG_TIMEOUT);

/** Loads the artist page that the timeline promotes. The result is `undefined` if there is none. */
export const getTimelineAds = get<Record<string, never>, AdRecord | undefined>(
  '/v1/ads/artist_showcase',
  readOptionalRecord(readAdRecord),
  LIST,
);
