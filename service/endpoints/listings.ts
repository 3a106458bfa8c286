import { escapeHtml } from '@/core/util/escapeHtml';
import { readId, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { boldName, notify } from '../notify';
import { ownListing } from '../publishing';
import { now } from '../seed/dates';
import { findListing, isIn, isJoined, listingsOf, professionsOf, serializeListing } from '../serializers/listing';
import { memberOf } from '../serializers/person';
import type { Listing, State } from '../state';

import { auditionDetail } from './auditions';
import { collaborationDetail } from './collaborations';
import { newsDetail } from './explore';
import { albumDetail } from './learn';
import { speakerDetail } from './sessions';

function getAds(request: ApiRequest, state: State) {
  const categories = request.list('id_vc_album_category');
  const sessionType = request.text('session_type');
  const profession = request.text('profession_name').toLowerCase();
  const found = listingsOf(state, request.text('category'), request.text('status'))
    .filter((one) => categories.length === 0 || categories.includes(readId(one.additional_data.id_vc_album_category)))
    .filter((one) => !sessionType || one.additional_data.session_type === sessionType)
    .filter((one) => !profession || professionsOf(one).some((name) => name.includes(profession)))
    .filter((one) => isIn(one, request.text('location_name')));
  const page = request.page(found);
  if (page.length === 0) throw new ApiError('Ads is empty');
  return page.map((one) => serializeListing(state, one, request.id('id_viewer')));
}

/** The fields that `v1/ads/detail` returns in addition to those of `v1/ads`, by category. */
const DETAILS: Partial<Record<string, (state: State, listing: Listing, viewer: Id) => Fields>> = {
  submission: auditionDetail,
  collaboration: collaborationDetail,
  news_update: newsDetail,
  vm_speaker: speakerDetail,
  vc_album: albumDetail,
};

function getDetail(request: ApiRequest, state: State) {
  const viewer = request.id('id_user');
  const listing = findListing(state, request.id('id_ads'));
  if (!listing || listing.deleted_at) throw new ApiError('Ads is empty');
  listing.total_view += 1;
  return {
    ...serializeListing(state, listing, viewer),
    user_joined: isJoined(state, listing, viewer),
    ...DETAILS[listing.category]?.(state, listing, viewer),
  };
}

type Hours = readonly [from: string, until: string];

/** Returns the start and the end of a booking. The form allows an end before the start, so the two are sorted here. */
const hoursOf = ({ start_date, end_date }: Fields): Hours => {
  const [from = '', until = ''] = [readText(start_date), readText(end_date)].sort();
  return [from, until];
};

const isOverlapping = ([from, until]: Hours, [otherFrom, otherUntil]: Hours) => from < otherUntil && otherFrom < until;

/**
 * The endpoints that all categories of listings share, and the one for booking a venue. Other endpoints for a single
 * category are in separate files, for example `sessions.ts`.
 */
export const listings: Handlers = {
  'GET v1/ads': getAds,
  'GET v1/ads/detail': getDetail,
  'POST v2/ads/remove_ads': (request, state) => {
    const listing = ownListing(request, state);
    listing.deleted_at = now();
    // Remove the owner's notifications about this listing, because they say that the listing is still published.
    state.notifications = state.notifications.filter(
      ({ id_user, activity }) => activity?.id_ads !== listing.id_ads || id_user !== listing.id_user,
    );
    return {};
  },
  'POST v1/booking/send': (request, state) => {
    const venue = findListing(state, request.id('id_ads'));
    if (venue?.category !== 'venue') throw new ApiError('Ads is empty');
    if (!request.text('event_name') || !request.text('start_date')) throw new ApiError('Please fill the form correctly');
    const requested = hoursOf(request.parameters);
    const isTaken = state.registrations.some(
      ({ id_ads, form }) => id_ads === venue.id_ads && isOverlapping(hoursOf(form), requested),
    );
    if (isTaken) throw new ApiError('Venue is already booked');
    // Guests can book a venue, too. But if the request contains a member's id, that member must exist.
    const id_user = request.id('id_user') && memberOf(state, request.id('id_user')).id_user;
    state.registrations.push({ id_ads: venue.id_ads, id_user, created_at: now(), form: { ...request.parameters } });
    notify(state, {
      id_user: venue.id_user,
      id_sender: id_user,
      content: `${boldName(state, id_user)} ingin menyewa ${escapeHtml(venue.title)}`,
      url: `venue/${venue.id_ads}`,
    });
    return {};
  },
};
