/*
 * Records what members do, and answers the list of recently opened artists from these records.
 * Entries are added through addLog, which puts the newest first, and the list of recent artists
 * relies on that order. Logging interest in a collaboration also notifies the owner of the
 * listing, and logging a journey view raises its counter.
 */
import { escapeHtml } from '@/core/util/escapeHtml';
import { readFields, readId, readJson, readText } from '@/core/util/read';

import type { ApiRequest, Handler, Handlers } from '../api';
import { boldName, notify } from '../notify';
import { now } from '../seed/dates';
import { findJourney } from '../serializers/journey';
import { findListing } from '../serializers/listing';
import { serializePerson, findMember } from '../serializers/person';
import type { State } from '../state';

function addLog(request: ApiRequest, state: State, type: string): void {
  // The value may be JSON text or a plain value. Without one, a copy of all parameters is stored
  // instead, so that the entry still shows what was sent.
  const value = readJson(request.parameters.value) ?? request.parameters.value ?? { ...request.parameters };
  state.logs.unshift({
    id_log_activity: state.nextId(),
    type,
    id_user: request.id('id_viewer') || request.id('id_user'),
    id_ads: request.id('id_ads') || readId(readFields(value).id_ads),
    value,
    created_at: now(),
  });
}

const log =
  (type: string): Handler =>
  (request, state) => {
    addLog(request, state, type);
    return {};
  };

export const logs: Handlers = {
  'POST v1/log/activity': (request, state) => {
    // The type is read from the query, not from the merged parameters.
    const type = readText(request.query.type);
    addLog(request, state, type);
    if (type === 'view_journey') {
      const journey = findJourney(state, request.id('id_journey'));
      if (journey) journey.total_view += 1;
    }
    return {};
  },
  'POST v1/log/collaboration': (request, state) => {
    const id_user = request.id('id_user');
    const listing = findListing(state, request.id('id_ads'));
    // This must run before addLog. Otherwise the new entry would itself count as an earlier one,
    // and the owner would never be notified.
    const isKnown = state.logs.some(
      (one) => one.type === 'collaboration' && one.id_ads === listing?.id_ads && one.id_user === id_user,
    );
    addLog(request, state, 'collaboration');
    if (listing && !isKnown) {
      // The content is markup, so the title is escaped before it is inserted.
      const content = `${boldName(state, id_user)} ingin bergabung di ${escapeHtml(listing.title)}`;
      notify(state, { id_user: listing.id_user, id_sender: id_user, content, url: `project_request/${listing.id_ads}` });
    }
    return {};
  },
  'POST v1/log/premium_screen': log('premium_screen'),
  'POST v1/log/velumo_play': log('velumo_play'),
  /** Returns the artists whose profiles a member has recently opened from the search. Each artist is included only once. */
  'GET v1/log/log_activity': (request, state) => {
    const viewer = request.id('id_viewer');
    const seen = new Set<string>();
    const found = state.logs.filter(({ type, id_user, value }) => {
      // The id inside the value is the artist who was opened, while the id_user of the entry is
      // the member who opened the profile.
      const artist = readId(readFields(value).id_user);
      if (type !== request.text('type') || id_user !== viewer || seen.has(artist)) return false;
      // Since the newest entries come first, the latest visit is the one that is kept. Visits to
      // artists 5, 7 and 5 give two rows.
      seen.add(artist);
      return true;
    });
    return request.page(found).flatMap(({ id_log_activity, value }) => {
      const artist = findMember(state, readId(readFields(value).id_user));
      // Artists who are no longer found are left out after paging, so a page can have fewer rows
      // than requested.
      return artist ? [{ id_log_activity, ...serializePerson(state, artist, viewer) }] : [];
    });
  },
  'POST v1/log/remove_activity': (request, state) => {
    // If no entry has this id, the filter below keeps everything and the request still succeeds.
    const removed = state.logs.find((one) => one.id_log_activity === request.id('id_log_activity'));
    const artistOf = (value: unknown): string => readId(readFields(value).id_user);
    // The log has one entry for each time the member has opened the artist's profile. Remove all of these entries. If one
    // remained, the artist would still be in the list of recent artists.
    state.logs = state.logs.filter(
      (one) =>
        !removed ||
        one.type !== removed.type ||
        one.id_user !== removed.id_user ||
        artistOf(one.value) !== artistOf(removed.value),
    );
    return {};
  },
};
