/*
 * Selects listings from the state and converts them to the format of the API. serializeListing is
 * the centre: it adds details of the owner, comment counts and the fields of the category, and
 * turns additional_data into JSON text. The versions for shared posts and for a speaker's sessions
 * build on it. Nothing here changes the state.
 */
import { readFields, readList, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { ageText, dateText, daysUntil } from '../seed/dates';
import { cityOf } from '../seed/places';
import type { Listing, State } from '../state';

import { authorFields, findMember } from './person';

/**
 * Also finds deleted listings, unlike listingsOf. Callers that must not show them have to check
 * deleted_at.
 */
export const findListing = (state: State, id: Id): Listing | undefined => state.listings.find((listing) => listing.id_ads === id);

/**
 * Compares the times as text, which works as long as all use the same format with the year first.
 * For equal times, the higher id comes first, compared as a number so that 10 ranks above 9.
 */
export const newestFirst = (one: Listing, other: Listing): number =>
  other.created_at.localeCompare(one.created_at) || Number(other.id_ads) - Number(one.id_ads);

/**
 * Pass an empty status to get listings of every status. Listings with a platform are never
 * included, so the startup videos don't appear among the normal ones.
 */
export function listingsOf(state: State, category: string, status = 'active'): Listing[] {
  return state.listings
    .filter((one) => one.category === category && !one.deleted_at && (!status || one.status === status) && !one.platform)
    .sort(newestFirst);
}

export const nameIn = (listing: Listing, field: string): string => readText(readFields(listing.additional_data[field]).name);

/**
 * An empty city matches every listing. Otherwise a part of the name is enough, in upper or lower
 * case.
 */
export const isIn = (listing: Listing, city: string): boolean =>
  !city || nameIn(listing, 'location').toLowerCase().includes(city.toLowerCase());

/**
 * The names are in lower case, so compare them with text in lower case.
 */
export const professionsOf = (listing: Listing): string[] =>
  readList(listing.additional_data.profession, (item) => readText(readFields(item).name).toLowerCase());

/**
 * How long a listing without an end date stays open, in days after its creation.
 */
const DAYS_OPEN = 30;

const endOf = ({ additional_data }: Listing): string => readText(readFields(additional_data.date).end);

function dayLeft(listing: Listing): number {
  const end = endOf(listing);
  // A stored day_left comes first, even if it is 0. Next comes the end date, and then the creation
  // date: if daysUntil gives -12 for it, 18 days are left.
  return listing.day_left ?? (end ? daysUntil(end) : daysUntil(dateText(new Date(listing.created_at))) + DAYS_OPEN);
}

/**
 * The end date is checked separately because a stored day_left hides it in dayLeft. A listing with
 * day_left 5 and an end date in the past is therefore closed.
 */
export const isOpen = (listing: Listing): boolean =>
  listing.status === 'active' && dayLeft(listing) >= 0 && (!endOf(listing) || daysUntil(endOf(listing)) >= 0);

const speakersOf = (state: State, listing: Listing) =>
  listing.speakers.flatMap((id) => {
    // An id without a listing is skipped, so the result can be shorter than the list of ids.
    const speaker = findListing(state, id);
    if (!speaker) return [];
    return [
      { id_ads: id, title: speaker.title, image: speaker.image, job_title: String(speaker.additional_data.profession ?? '') },
    ];
  });

/** Members who haven't paid yet don't count as joined. */
export const isJoined = (state: State, listing: Listing, viewer: Id): boolean =>
  state.registrations.some((one) => one.id_ads === listing.id_ads && one.id_user === viewer && one.form.status !== 'pending');

/**
 * Includes sessions of any status, also expired ones. Callers filter them if necessary.
 */
const sessionsOf = (state: State, speaker: Listing): Listing[] =>
  state.listings.filter((one) => one.category === 'vm_session' && one.speakers.includes(speaker.id_ads));

function fieldsOfCategory(state: State, listing: Listing, viewer: Id) {
  switch (listing.category) {
    case 'vm_session': {
      // An album belongs to a session if both have the same first speaker. Further speakers don't
      // count.
      const album = state.listings.find((one) => one.category === 'vc_album' && one.speakers[0] === listing.speakers[0]);
      // The podcast is offered only after the session has expired. Until then, or without an
      // album, the app gets null and available_podcast is 0.
      const podcast = listing.status === 'expired' && album ? { id_ads: album.id_ads } : null;
      return {
        speaker: speakersOf(state, listing),
        available_seats: String(listing.seats),
        user_joined: isJoined(state, listing, viewer),
        is_session_request: state.logs.some(
          (log) => log.type === 'session_request' && log.id_ads === listing.id_ads && log.id_user === viewer,
        ),
        available_podcast: podcast ? 1 : 0,
        podcast,
      };
    }
    case 'vm_speaker':
      return {
        profession: listing.additional_data.profession,
        available_session: sessionsOf(state, listing).some((one) => one.status === 'active' && one.seats > 0),
      };
    case 'vc_album':
      return { speaker: speakersOf(state, listing) };
    default:
      return {};
  }
}

/**
 * Returns a listing with the fields that the app needs to show it in a list. The response for a single listing contains more
 * fields.
 */
export function serializeListing(state: State, listing: Listing, viewer: Id = '') {
  // Takes out the fields that must not be copied as they are. The ids of the speakers, the raw
  // seats and the platform stay internal, and fieldsOfCategory returns speakers and seats in
  // another form where the app needs them.
  const {
    additional_data,
    broken_data,
    speakers: _speakers,
    seats: _seats,
    platform: _platform,
    deleted_at,
    ...fields
  } = listing;
  const owner = findMember(state, listing.id_user);
  const { profile_picture, job_title, company } = authorFields(owner);
  // Replies count too, since they are stored in the same list as the comments.
  const comments = state.comments.filter((one) => one.related_to === 'id_ads' && one.id_related_to === listing.id_ads);
  // The order of the spreads matters: calculated values replace the stored ones, for example
  // is_premium as "1" or "0". If broken_data is set, it is sent unchanged in place of the JSON
  // text.
  return {
    ...fields,
    is_premium: listing.is_premium ? '1' : '0',
    updated_by: listing.created_by,
    day_left: dayLeft(listing),
    profile_picture,
    job_title,
    company,
    city_name: readText(readFields(additional_data.location).name, cityOf(owner?.id_city ?? '')?.city_name),
    time_ago: ageText(listing.created_at),
    total_comment: comments.length,
    ...(deleted_at && { deleted_at }),
    ...fieldsOfCategory(state, listing, viewer),
    additional_data: broken_data ?? JSON.stringify(additional_data),
  };
}

/**
 * Returns a listing in the format that is used when a member shares it in a post. In this format, the names of an album's
 * speakers are a single text.
 */
export function serializeSharedListing(state: State, listing: Listing, viewer: Id) {
  const names = speakersOf(state, listing).map((speaker) => speaker.title);
  // The speaker text must come after the serialized listing, because it replaces the array of
  // speakers there. Two speakers A and B become the title "A, B".
  return {
    ...serializeListing(state, listing, viewer),
    id: listing.id_ads,
    type: listing.category,
    ads_status: listing.status,
    ...(listing.category === 'vc_album' && { speaker: { title: names.join(', ') } }),
  };
}

export const sessionRowsOf = (state: State, speaker: Listing, viewer: Id) =>
  sessionsOf(state, speaker).map((one) => serializeListing(state, one, viewer));
