import { readId } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { ownListing } from '../publishing';
import { now } from '../seed/dates';
import { findListing, isIn, isJoined, serializeListing, listingsOf, newestFirst, professionsOf } from '../serializers/listing';
import { newestArtists } from '../serializers/person';
import type { Listing, State } from '../state';

import { auditionDetail } from './auditions';
import { collaborationDetail } from './collaborations';
import { albumDetail } from './learn';
import { newsDetail } from './news';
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

/** Fields that the API returns only for a single listing, by category. */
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

/** Returns the content of Home: a few items of each kind. */
function getAllAds(request: ApiRequest, state: State) {
  const rows = (listings: Listing[]) => request.page(listings).map((one) => serializeListing(state, one));
  const auditions = [...listingsOf(state, 'event'), ...listingsOf(state, 'submission')];
  return {
    category: CATEGORY_TILES,
    artist: request.page(newestArtists(state)).map(({ id_user, full_name, interest, profile_picture, created_at }) => ({
      id_user,
      full_name,
      interest,
      profile_picture,
      created_at,
    })),
    band: rows(listingsOf(state, 'band')),
    gamification: { title: 'Lucky Tovo', subtitle: 'Check-in tiap hari, kumpulkan poinnya' },
    vm_session: rows([...listingsOf(state, 'vm_session'), ...listingsOf(state, 'vm_session', 'expired')]),
    video: rows(listingsOf(state, 'video')),
    vc_album: rows(listingsOf(state, 'vc_album')),
    event_audition: rows(auditions.sort(newestFirst)),
    collaboration: rows(listingsOf(state, 'collaboration')),
    // Fills exactly two rows on Home.
    news_update: rows(listingsOf(state, 'news_update')).slice(0, 4),
  };
}

const CATEGORY_TILES = ['artist', 'vm_session', 'vm_learn', 'event_audition', 'collaboration', 'news_update'].map(
  (category_name) => ({
    category_name,
    image: `http://velumo.service/media/tiles/${category_name}.jpg`,
  }),
);

/** Requests that work for listings of every category. Each feature has its own file for its other requests. */
export const listings: Handlers = {
  'GET v1/ads': getAds,
  'GET v1/ads/detail': getDetail,
  'GET v2/ads': getAllAds,
  'POST v2/ads/remove_ads': (request, state) => {
    const listing = ownListing(request, state);
    listing.deleted_at = now();
    // Removes the owner's notifications about this listing, because they say that it is still published.
    state.notifications = state.notifications.filter(
      ({ id_user, activity }) => activity?.id_ads !== listing.id_ads || id_user !== listing.id_user,
    );
    return {};
  },
};
