/*
 * Takes booking requests for venues. A request is compared with the saved registrations of the
 * same venue, and if its hours are free, it is stored with its whole form and the owner is
 * notified. Later requests read their hours from those stored forms.
 */
import { escapeHtml } from '@/core/util/escapeHtml';
import { readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { ApiError } from '../api';
import type { Handlers } from '../api';
import { boldName, notify } from '../notify';
import { now } from '../seed/dates';
import { findListing } from '../serializers/listing';
import { memberOf } from '../serializers/person';

type Hours = readonly [from: string, until: string];

/** The form allows an end that is before the start. So this sorts the two. */
const hoursOf = ({ start_date, end_date }: Fields): Hours => {
  // The sort compares text, so it gives the order in time only for dates in one format that runs
  // from the year down to the minute.
  const [from = '', until = ''] = [readText(start_date), readText(end_date)].sort();
  return [from, until];
};

/**
 * Both comparisons are strict, so bookings may touch: 10:00 to 12:00 and 12:00 to 14:00 don't
 * overlap.
 */
const isOverlapping = ([from, until]: Hours, [otherFrom, otherUntil]: Hours) => from < otherUntil && otherFrom < until;

export const venues: Handlers = {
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
    // The content is HTML because of the bold name, so the venue's title has to be escaped.
    notify(state, {
      id_user: venue.id_user,
      id_sender: id_user,
      content: `${boldName(state, id_user)} ingin menyewa ${escapeHtml(venue.title)}`,
      url: `venue/${venue.id_ads}`,
    });
    return {};
  },
};
