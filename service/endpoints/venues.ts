import { Refusal } from '../api';
import type { Handlers } from '../api';
import { boldName, notify } from '../notify';
import { now } from '../seed/dates';
import { findListing } from '../shapes/listing';
import { memberOf } from '../shapes/person';

export const venues: Handlers = {
  'POST v1/booking/send': (request, state) => {
    const venue = findListing(state, request.id('id_ads'));
    const { id_user } = memberOf(state, request.id('id_user'));
    if (venue?.category !== 'venue') throw new Refusal('Ads is empty');
    if (!request.text('event_name') || !request.text('start_date')) throw new Refusal('Please fill the form correctly');
    state.registrations.push({ id_ads: venue.id_ads, id_user, created_at: now(), form: { ...request.parameters } });
    notify(state, { id_user: venue.id_user, id_sender: id_user, content: `${boldName(state, id_user)} ingin menyewa ${venue.title}`, url: `venue/${venue.id_ads}` });
    return {};
  },
};
