/*
 * Answers requests about members: their profiles, passwords, follows, suggestions and schedules.
 * The handlers look up members in the shared state by the ids in the request, and give back plain
 * data from the serializers or throw an ApiError. Edits change the member and schedule objects in
 * the state itself, so later requests read the new values. A new follow and a schedule saved with
 * a broadcast also send notifications. The steps that make a profile complete are worked out on
 * each read and not stored.
 */
import { escapeHtml } from '@/core/util/escapeHtml';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { boldName, notify } from '../notify';
import {
  authorFields,
  findMember,
  followersOf,
  followingOf,
  isFollowing,
  locationOf,
  memberOf,
  peopleRows,
  profileOf,
  visibleMembers,
} from '../serializers/person';
import { userRecord } from '../serializers/userRecord';
import type { Member, Schedule, State } from '../state';
import { storeImage } from '../uploads';

import { matching } from './pickLists';

/** The first part of a profile's URL on each site. If a member enters only an account name, this part is put before it. */
const SITES: Record<string, string> = {
  facebook: 'https://www.facebook.com/',
  instagram: 'https://www.instagram.com/',
  twitter: 'https://www.twitter.com/',
};

/**
 * Merges the sent sites into those the member already has, so a site that isn't sent keeps its
 * address. If the parameter is missing or isn't an object, nothing changes.
 */
function setSocialMedia(member: Member, sent: unknown): void {
  if (typeof sent !== 'object' || sent === null) return;
  for (const [site, value] of Object.entries(sent)) {
    if (typeof value !== 'string') continue;
    // An empty text counts as an address and is stored as it is. This is how a member removes a
    // site; with a prefix, the empty value would become a link to the site's home page.
    const isAddress = value === '' || /^https?:\/\//.test(value);
    member.social_media = {
      ...member.social_media,
      [site]: isAddress ? value : `${SITES[site] ?? 'https://'}${value.replace(/^@/, '')}`,
    };
  }
}

/** Maps the parameters of a request to the fields of the member. If a parameter isn't sent, its field stays unchanged. */
const PROFILE_FIELDS = {
  full_name: 'full_name',
  job_title: 'job_title',
  company_name: 'company',
  id_city: 'id_city',
  about_me: 'about_me',
  gender: 'gender',
  birthdate: 'birthdate',
  phone: 'phone',
} as const;

/**
 * Serves the full profile form as well as edits of one part, such as the cover image. For this
 * reason, a field is written only if its parameter was sent, and the answer is the whole record
 * after the changes.
 */
function updateProfile(request: ApiRequest, state: State) {
  const member = memberOf(state, request.id('id_user'));
  // A request without full_name is fine, but an empty name is refused. The check comes before the
  // first write, so a refused request leaves the member unchanged.
  if (request.has('full_name') && !request.text('full_name')) throw new ApiError('Name is required');
  // The sent name and the field differ only for company_name, which is stored as company. An empty
  // text is also written, so clearing about_me makes the 'bio' step count as missing again.
  for (const [sent, field] of Object.entries(PROFILE_FIELDS)) {
    if (request.has(sent)) member[field] = request.text(sent);
  }
  if (request.has('interest_name')) member.interest = request.list('interest_name');
  if (request.has('private_gender')) member.private_gender = request.number('private_gender');
  // Titles and companies come as two lists that belong together by position, and they replace all
  // earlier jobs. Titles 'Drummer' and 'Teacher' with the one company 'Studio' give the second job
  // an empty company name. Companies sent without titles are ignored.
  if (request.has('another_job_title')) {
    const companies = request.list('another_company_name');
    member.job = request
      .list('another_job_title')
      .map((job_title, index) => ({ job_title, company_name: companies[index] ?? '' }));
  }
  setSocialMedia(member, request.parameters.social_media);
  // The website has its own parameter but is stored with the social sites. As this runs second, it
  // wins over a website inside social_media.
  if (request.has('website')) setSocialMedia(member, { website: request.text('website') });
  member.profile_picture = storeImage(state, request.text('profile_picture'), member.profile_picture);
  member.cover_image = storeImage(state, request.text('cover_image'), member.cover_image);
  return userRecord(state, member);
}

/**
 * The order matters: the label of the first step that isn't done is what the profile shows as the
 * next one. The length of this list is also the total of the progress, so a new step makes
 * finished profiles incomplete until members do it.
 */
const STEPS: [label: string, isDone: (member: Member) => boolean][] = [
  ['kota', (member) => member.id_city !== ''],
  ['bio', (member) => member.about_me !== ''],
  ['profesi', (member) => member.job_title !== ''],
  ['genre', (member) => member.interest.length > 0],
  ['media sosial', (member) => Object.values(member.social_media).some(Boolean)],
];

function profileDetail(state: State, member: Member, viewer: string) {
  // A member who lacks only 'bio' and 'genre' gets completed 3 of 5 and the type 'bio'. If nothing
  // is missing, the type is an empty text and profile_completed is true.
  const missing = STEPS.filter(([, isDone]) => !isDone(member));
  const { instagram, twitter, youtube, facebook, website } = member.social_media;
  // The viewer matters only for followed_by_viewer; the rest is the same for everyone. The
  // total_listener value adds up the views of this member's journeys of type 'song', and other
  // types count as 0.
  return {
    id_user: member.id_user,
    full_name: member.full_name,
    job_title: member.job_title,
    company: member.company,
    about_me: member.about_me,
    profile_picture: member.profile_picture,
    cover_image: member.cover_image,
    verified_status: member.verified_status,
    account_type: member.account_type,
    profile_type: member.profile_type,
    free_trial: member.free_trial,
    profile_completed: missing.length === 0,
    profile_progress: {
      completed: STEPS.length - missing.length,
      total_progress: STEPS.length,
      type: missing[0]?.[0] ?? '',
      label: 'Profil lengkap lebih mudah ditemukan',
    },
    total_followers: followersOf(state, member.id_user).length,
    total_following: followingOf(state, member.id_user).length,
    total_listener: state.journeys.reduce(
      (sum, { id_user, type, total_view }) => sum + (id_user === member.id_user && type === 'song' ? total_view : 0),
      0,
    ),
    followed_by_viewer: isFollowing(state, viewer, member.id_user),
    location: locationOf(member),
    interest: member.interest,
    contact: { instagram, twitter, youtube, facebook, website, email: member.email },
  };
}

/**
 * Turns ids into rows for the viewer and returns one page of them. The name filter comes before
 * the paging; otherwise a page would hold only the matches that happen to be on it.
 */
function connections(request: ApiRequest, state: State, ids: string[]) {
  const rows = peopleRows(state, ids, request.id('id_viewer'));
  return request.page(request.text('name') ? matching(rows, request.text('name'), (row) => row.full_name) : rows);
}

/**
 * The name and picture are read from the member each time and not kept in the schedule, so a
 * changed profile also shows on older schedules.
 */
const serializeSchedule = (state: State, schedule: Schedule) => {
  const { full_name, profile_picture } = authorFields(findMember(state, schedule.id_user));
  return { ...schedule, full_name, profile_picture };
};

/**
 * Creates or edits, depending on the id_schedule in the request. Both paths share the checks of
 * the form and the broadcast to followers.
 */
function saveSchedule(request: ApiRequest, state: State) {
  const { id_user, account_type } = memberOf(state, request.id('id_user'));
  // Only creating needs a premium account. A member whose account is no longer premium can still
  // edit the schedules that exist.
  if (account_type !== 'premium' && !request.has('id_schedule')) throw new ApiError('This feature is for premium members');
  if (!request.text('event_name') || !request.text('event_date')) throw new ApiError('Please fill the form correctly');
  const fields = {
    event_name: request.text('event_name'),
    event_location: request.text('event_location'),
    event_date: request.text('event_date'),
    broadcast_notif: request.number('broadcast_notif'),
  };
  const id = request.id('id_schedule');
  // The owner is part of the search, so the id of another member's schedule counts as not found.
  let schedule = state.schedules.find((one) => one.id_schedule === id && one.id_user === id_user);
  // Without an id, finding nothing means that a new schedule is wanted. With an id, it is an
  // error, because a wrong id must not create a second schedule.
  if (id && !schedule) throw new ApiError('Schedule is not found');
  // An edit changes the stored object in place and keeps its id and owner. For a new schedule, the
  // assignment inside push sets the variable that the return below needs.
  if (schedule) Object.assign(schedule, fields);
  else state.schedules.push((schedule = { id_schedule: state.nextId(), id_user, ...fields }));
  if (fields.broadcast_notif) {
    // The event name is text that the member typed, so it is escaped before it becomes part of the
    // content.
    const content = `${boldName(state, id_user)} akan tampil di ${escapeHtml(fields.event_name)}`;
    // This also runs after an edit, so saving again with broadcast_notif set notifies the
    // followers again.
    for (const follower of followersOf(state, id_user)) {
      notify(state, { id_user: follower, id_sender: id_user, content, url: `profile/${id_user}` });
    }
  }
  return serializeSchedule(state, schedule);
}

export const profile: Handlers = {
  'GET v1/users': (request, state) => {
    // With show=all, the member is looked up with memberOf instead of profileOf, and userRecord
    // learns from its last argument that this is the member's own record.
    const isOwn = request.text('show') === 'all';
    return userRecord(state, (isOwn ? memberOf : profileOf)(state, request.id('id_user')), isOwn);
  },
  'GET v2/profile': (request, state) => profileDetail(state, profileOf(state, request.id('id_user')), request.id('id_viewer')),
  'GET v1/users/account_type': (request, state) =>
    request.list('id_user').flatMap((id) => {
      const member = findMember(state, id);
      // Unknown ids are left out, so the result can be shorter than the list that was sent.
      // Callers must match the rows by id_user and not by position.
      if (!member) return [];
      return [{ id_user: id, account_type: member.account_type, verified_status: member.verified_status }];
    }),
  'POST v1/users/change_headline': updateProfile,
  'POST v1/users/update_user': updateProfile,
  'POST v2/profile/edit': updateProfile,
  'POST v2/profile/change_cover_image': updateProfile,
  'POST v1/users/change_password': (request, state) => {
    const member = memberOf(state, request.id('id_user'));
    // A missing parameter counts as an empty text, and a number such as 123456 as its digits. If
    // the new password and its confirmation are both missing, they are equal, and the length check
    // refuses them.
    const password = String(request.parameters.new_password ?? '');
    if (member.password !== String(request.parameters.current_password ?? '')) throw new ApiError('Current password is wrong');
    if (password !== String(request.parameters.confirm_new_password ?? ''))
      throw new ApiError('Password confirmation does not match');
    if (password.length < 6) throw new ApiError('Password must be at least 6 characters long');
    member.password = password;
    return {};
  },

  'GET v1/connection/followers': (request, state) => {
    const id_user = request.id('id_user');
    // The rows describe the followers, but id_user has to be the followed member here. If member 8
    // follows member 5, the row gets id_user 5 and followed_by 8. The follower's own id is read
    // from the row before it is replaced.
    return connections(request, state, followersOf(state, id_user)).map((row) => ({ ...row, id_user, followed_by: row.id_user }));
  },
  'GET v1/connection/following': (request, state) => {
    const followed_by = request.id('followed_by');
    // These rows already describe the followed members, so their id_user stays and only
    // followed_by is added.
    return connections(request, state, followingOf(state, followed_by)).map((row) => ({ ...row, followed_by }));
  },
  'GET v1/connection/status_followed': (request, state) => ({
    status: isFollowing(state, request.id('followed_by'), request.id('id_user')) ? 'followed' : 'not followed',
  }),
  'POST v1/connection/follow_action': (request, state) => {
    const followed = profileOf(state, request.id('id_user'));
    const follower = memberOf(state, request.id('followed_by'));
    // This compares objects and not ids, so it relies on both lookups returning the member object
    // from the state itself.
    if (followed === follower) throw new ApiError('You cannot follow yourself');
    // A second follow adds neither an entry nor a notification, but the answer is still
    // 'followed'. A repeated request therefore does no harm.
    if (!isFollowing(state, follower.id_user, followed.id_user)) {
      // New follows go to the front, so the list runs from the newest to the oldest.
      state.follows.unshift({ id_user: followed.id_user, followed_by: follower.id_user });
      const content = `${boldName(state, follower.id_user)} mulai mengikutimu`;
      const url = `profile/${follower.id_user}`;
      notify(state, { id_user: followed.id_user, id_sender: follower.id_user, content, url }, 'followed_by_user');
    }
    return { status: 'followed' };
  },
  'POST v1/connection/unfollow_action': (request, state) => {
    // The parameters change roles here: id_user is the follower, while in follow_action it is the
    // member who is followed.
    const follower = memberOf(state, request.id('id_user'));
    const followed = request.id('id_user_following');
    // An entry stays unless both ids match. If there was no such follow, the list keeps its
    // content and the answer is the same.
    state.follows = state.follows.filter((one) => one.followed_by !== follower.id_user || one.id_user !== followed);
    return { status: 'not followed' };
  },
  'GET v1/search/suggestion': (request, state) => {
    const me = request.id('id_user');
    // Members don't get themselves or people they already follow as suggestions. The page is cut
    // before the rows are built, so rows are made only for the members on it.
    const others = visibleMembers(state).filter(({ id_user }) => id_user !== me && !isFollowing(state, me, id_user));
    return peopleRows(
      state,
      request.page(others).map((member) => member.id_user),
      me,
    );
  },
  'GET v1/notification/visited_profile': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const id = request.id('id_notif');
    // Without id_notif, the visits of all the member's notifications count. With it, only that one
    // is used, and only if it belongs to this member.
    const visits = state.notifications.filter((one) => one.id_user === id_user && (!id || one.id_notif === id));
    // Notifications of other kinds may have no visitors, so the default is an empty list. The Set
    // keeps a person who visited several times to one row.
    return peopleRows(state, [...new Set(visits.flatMap(({ visitors = [] }) => visitors))], id_user);
  },
  'GET v1/users/suggestion': (request, state) => {
    const found = matching(visibleMembers(state), request.text('full_name'), (member) => member.full_name);
    return request
      .page(found)
      .map(({ id_user, full_name, profile_picture }) => ({ id: id_user, name: full_name, avatar: profile_picture }));
  },

  'GET v1/schedule': (request, state) =>
    state.schedules
      .filter((one) => one.id_user === request.id('id_user'))
      .sort((one, other) => one.event_date.localeCompare(other.event_date))
      .map((one) => serializeSchedule(state, one)),
  'POST v1/schedule/create_schedule': saveSchedule,
  'POST v1/schedule/edit_schedule': saveSchedule,
  'POST v1/schedule/remove_schedule': (request, state) => {
    // Both the id and the owner must match. A request with someone else's schedule gets the same
    // error as one with an unknown id.
    const found = state.schedules.find(
      (one) => one.id_schedule === request.id('id_schedule') && one.id_user === request.id('id_user'),
    );
    if (!found) throw new ApiError('Schedule is not found');
    state.schedules = state.schedules.filter((one) => one !== found);
    return {};
  },
};
