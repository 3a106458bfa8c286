/*
 * Lists, creates, edits and removes the events that members plan. The schedules live in the shared
 * state without their owner's name or picture, which are added on the way out. Creating and
 * editing run through the same function, which can also notify the followers. Editing and removing
 * look for a schedule by its id and its owner together.
 */
import { escapeHtml } from '@/core/util/escapeHtml';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { boldName, notify } from '../notify';
import { authorFields, findMember, followersOf, memberOf } from '../serializers/person';
import type { Schedule, State } from '../state';

/**
 * Copies the schedule, so the added name and picture never get into the state.
 */
const serializeSchedule = (state: State, schedule: Schedule) => {
  const { full_name, profile_picture } = authorFields(findMember(state, schedule.id_user));
  return { ...schedule, full_name, profile_picture };
};

function saveSchedule(request: ApiRequest, state: State) {
  const { id_user, account_type } = memberOf(state, request.id('id_user'));
  // An edit skips the premium check, as only a request without id_schedule is for a new event.
  if (account_type !== 'premium' && !request.has('id_schedule')) throw new ApiError('This feature is for premium members');
  if (!request.text('event_name') || !request.text('event_date')) throw new ApiError('Please fill the form correctly');
  const fields = {
    event_name: request.text('event_name'),
    event_location: request.text('event_location'),
    event_date: request.text('event_date'),
    broadcast_notif: request.number('broadcast_notif'),
  };
  const id = request.id('id_schedule');
  let schedule = state.schedules.find((one) => one.id_schedule === id && one.id_user === id_user);
  // Stops an edit with a wrong id from falling through to the branch that creates a schedule.
  if (id && !schedule) throw new ApiError('Schedule is not found');
  if (schedule) Object.assign(schedule, fields);
  else state.schedules.push((schedule = { id_schedule: state.nextId(), id_user, ...fields }));
  // With 0, the schedule is saved without telling anyone. Otherwise each follower gets a
  // notification that leads to the owner's profile.
  if (fields.broadcast_notif) {
    const content = `${boldName(state, id_user)} akan tampil di ${escapeHtml(fields.event_name)}`;
    for (const follower of followersOf(state, id_user)) {
      notify(state, { id_user: follower, id_sender: id_user, content, url: `profile/${id_user}` });
    }
  }
  return serializeSchedule(state, schedule);
}

export const schedule: Handlers = {
  'GET v1/schedule': (request, state) =>
    state.schedules
      .filter((one) => one.id_user === request.id('id_user'))
      .sort((one, other) => one.event_date.localeCompare(other.event_date))
      .map((one) => serializeSchedule(state, one)),
  'POST v1/schedule/create_schedule': saveSchedule,
  'POST v1/schedule/edit_schedule': saveSchedule,
  'POST v1/schedule/remove_schedule': (request, state) => {
    // Finds the object first, so the filter below can drop exactly this one and a request that
    // matches nothing gets an error.
    const found = state.schedules.find(
      (one) => one.id_schedule === request.id('id_schedule') && one.id_user === request.id('id_user'),
    );
    if (!found) throw new ApiError('Schedule is not found');
    state.schedules = state.schedules.filter((one) => one !== found);
    return {};
  },
};
