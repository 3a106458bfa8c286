import type { Id } from '@/core/util/read';

import type { Journey, State } from '../state';

import { authorFields, findMember, isFollowing } from './person';

export const likesOf = (state: State, kind: string, id: Id): Set<Id> => state.likes.get(`${kind}:${id}`) ?? new Set();

export const findJourney = (state: State, id: Id): Journey | undefined =>
  state.journeys.find((journey) => journey.id_journey === id && !journey.deleted_at);

/** Returns a portfolio item in the format of the API. `viewer` is the id of the member who sees the item. */
export function serializeJourney(state: State, journey: Journey, viewer: Id) {
  const { deleted_at, ...fields } = journey;
  const likes = likesOf(state, 'id_journey', journey.id_journey);
  const { full_name, profile_picture } = authorFields(findMember(state, journey.id_user));
  return {
    ...fields,
    full_name,
    profile_picture,
    additional_data: JSON.stringify(journey.additional_data),
    total_view: journey.id_journey.endsWith('1') ? String(journey.total_view) : journey.total_view,
    total_like: likes.size,
    is_liked_by_viewer: likes.has(viewer) ? 1 : 0,
    is_followed_by_viewer: isFollowing(state, viewer, journey.id_user) ? 1 : 0,
    ...(deleted_at && { deleted_at }),
  };
}

/** Returns a separate row for each picture. If an artwork has several pictures, their rows have the same `id_journey`. */
export const artworkRows = (state: State, items: readonly Journey[], viewer: Id) =>
  items.flatMap((one) => one.attachment.map((picture) => ({ ...serializeJourney(state, one, viewer), ...picture })));
