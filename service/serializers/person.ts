import type { Id } from '@/core/util/read';

import { ApiError } from '../api';
import { cityOf } from '../seed/places';
import type { Member, State } from '../state';

export const findMember = (state: State, id: Id): Member | undefined =>
  id ? state.members.find((member) => member.id_user === id) : undefined;

/**
 * Returns the member who sends the request. Use `profileOf` for all other members, because the error "User not found" makes
 * the app check whether the signed-in member was deleted.
 */
export function memberOf(state: State, id: Id): Member {
  const member = findMember(state, id);
  if (!member) throw id ? new ApiError('User not found') : new ApiError('Sign in first');
  return member;
}

/** Returns the member whose data is requested. */
export function profileOf(state: State, id: Id): Member {
  const member = findMember(state, id);
  if (!member) throw new ApiError('Profil ini sudah tidak ada.');
  return member;
}

/** Returns the members who have completed their registration. Searches and suggestions contain only these members. */
export const visibleMembers = (state: State): Member[] => state.members.filter((member) => member.registration_step === 'finish');

const SUPPORT_MEMBER: Id = '800';

/** Returns all members who have a song, except the support account. The newest member comes first. */
export const newestArtists = (state: State) =>
  visibleMembers(state)
    .filter(
      ({ id_user }) =>
        id_user !== SUPPORT_MEMBER &&
        state.journeys.some((one) => one.id_user === id_user && one.type === 'song' && !one.deleted_at),
    )
    .sort((one, other) => other.created_at.localeCompare(one.created_at));

export const isFollowing = (state: State, follower: Id, followed: Id): boolean =>
  state.follows.some((follow) => follow.id_user === followed && follow.followed_by === follower);

export const followersOf = (state: State, id: Id): Id[] =>
  state.follows.filter((follow) => follow.id_user === id).map((follow) => follow.followed_by);

export const followingOf = (state: State, id: Id): Id[] =>
  state.follows.filter((follow) => follow.followed_by === id).map((follow) => follow.id_user);

export function locationOf({ id_city }: Member) {
  const city = cityOf(id_city);
  return city ? { ...city } : null;
}

/** Returns the fields that the app needs wherever it shows a member, for example as the author of a post. */
export const authorFields = (member: Member | undefined) => ({
  id_user: member?.id_user ?? '',
  full_name: member?.full_name ?? '',
  profile_picture: member?.profile_picture ?? '',
  job_title: member?.job_title ?? '',
  company: member?.company ?? '',
  company_name: member?.company ?? '',
  account_type: member?.account_type ?? 'user',
  verified_status: member?.verified_status ?? 'not verified',
});

/** Returns one row for a list of people. `viewer` is the id of the member who sees it. */
export function serializePerson(state: State, member: Member, viewer: Id) {
  const isFollowed = isFollowing(state, viewer, member.id_user);
  return {
    ...authorFields(member),
    city_name: cityOf(member.id_city)?.city_name ?? '',
    interest: member.interest,
    interest_name: member.interest[0] ?? '',
    followed_by_viewer: isFollowed ? '1' : '0',
    is_followed_by_viewer: isFollowed,
    total_followers: followersOf(state, member.id_user).length,
  };
}

export const peopleRows = (state: State, ids: readonly Id[], viewer: Id) =>
  ids.flatMap((id) => {
    const member = findMember(state, id);
    return member ? [serializePerson(state, member, viewer)] : [];
  });
