/*
 * Shows members the listings that they created or joined, and shows who wants to join a
 * collaboration. Everything is read from the state and nothing is changed. Requests to join come
 * from two places, the chat log and the registrations, and requestsFor brings them together. The
 * number in the list of created projects and the people in the collaboration view both come from
 * it, so they stay in step.
 */
import { readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { Handlers } from '../api';
import { findListing, serializeListing, newestFirst } from '../serializers/listing';
import { peopleRows } from '../serializers/person';
import type { State } from '../state';

/**
 * Returns the ids of the members who want to join a project. To join, a member writes to the owner in the chat, and the app
 * adds a log entry.
 */
const requestsFor = (state: State, id_ads: Id): Id[] => [
  ...new Set(state.logs.filter((log) => log.type === 'collaboration' && log.id_ads === id_ads).map((log) => log.id_user)),
  ...state.registrations.filter((one) => one.id_ads === id_ads).map((one) => one.id_user),
];

/** Requests for the listings that a member has created or joined. */
export const projects: Handlers = {
  'GET v1/project/created': (request, state) => {
    // Runs once for each category. Bands report their views, the other two the number of requests
    // to join. Sorting works on the filtered copy, so the order in the state doesn't change.
    const mine = (category: string) =>
      state.listings
        .filter((one) => one.category === category && one.id_user === request.id('id_user') && !one.deleted_at)
        .sort(newestFirst)
        .map(({ id_ads, title, image, created_at, status, total_view }) => ({
          id_ads,
          title,
          image,
          created_at,
          status,
          ...(category === 'band' ? { total_viewers: total_view } : { total_request: requestsFor(state, id_ads).length }),
        }));
    return { collaboration: mine('collaboration'), submission: mine('submission'), band: mine('band') };
  },
  'GET v1/project/joined': (request, state) =>
    state.registrations
      .filter((one) => one.id_user === request.id('id_user'))
      .flatMap(({ id_ads, created_at, form }) => {
        const listing = findListing(state, id_ads);
        // A registration gives no row if its listing can't be found or is a venue.
        if (!listing || listing.category === 'venue') return [];
        // The listing's fields are spread first, so the ones after them win. This makes created_at
        // the date of the registration and not that of the listing.
        const row = serializeListing(state, listing);
        // For a session, the status is that of the member's own registration, or 'confirm' if the
        // form has none. For other categories, it is the status of the listing.
        const isSession = listing.category === 'vm_session';
        return [
          {
            ...row,
            category: isSession ? 'velumeet' : listing.category,
            status: isSession ? (form.status ?? 'confirm') : listing.status,
            submission_by: readText(form.band_name),
            created_at,
          },
        ];
      }),
  'GET v1/project/collaboration': (request, state) => {
    const listing = findListing(state, request.id('id_ads'));
    if (!listing || listing.deleted_at) throw new ApiError('Ads is empty');
    // Only a negative day_left counts as ended. With 0, the text is still 'Aktif 0 hari lagi', so
    // the last day is active.
    const row = serializeListing(state, listing);
    return {
      title: listing.title,
      image: listing.image,
      active_duration: row.day_left < 0 ? 'Sudah berakhir' : `Aktif ${row.day_left} hari lagi`,
      list_user: peopleRows(state, requestsFor(state, listing.id_ads), ''),
    };
  },
};
