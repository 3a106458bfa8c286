import { parseDate } from '@/core/util/dateText';
import { readList, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { addComment, removeComment, toggleLike } from '../comments';
import { ownListing, publish } from '../publishing';
import { dateText, now } from '../seed/dates';
import { POST_DURATIONS } from '../seed/settings';
import { findListing, isIn, listingsOf, nameIn, newestFirst, professionsOf, serializeListing } from '../serializers/listing';
import { findMember, memberOf, peopleRows, visibleMembers } from '../serializers/person';
import { serializeComment } from '../serializers/post';
import type { Listing, State } from '../state';
import { storeImage } from '../uploads';

export function collaborationDetail(state: State, listing: Listing, viewer: Id): Fields {
  const comments = state.comments.filter(
    (one) => one.related_to === 'id_ads' && one.id_related_to === listing.id_ads && !one.id_parent,
  );
  return {
    location: { city_name: nameIn(listing, 'location') },
    company: findMember(state, listing.id_user)?.company ?? '',
    comment: comments.map((comment) => serializeComment(state, comment, viewer)),
  };
}

const cityOfMember = (state: State, id: Id): string => peopleRows(state, [id], '')[0]?.city_name ?? '';

function getCollaborations(request: ApiRequest, state: State) {
  const me = findMember(state, request.id('id_user'));
  const show = request.text('show') || 'all';
  const search = request.text('search').toLowerCase();
  const city = request.text('location_name');
  const filter = request.text('filter');
  const has = (...texts: string[]): boolean => !search || texts.some((text) => text.toLowerCase().includes(search));
  const ownCity = cityOfMember(state, me?.id_user ?? '');
  const projects = listingsOf(state, 'collaboration')
    .filter((one) => has(one.title, one.created_by, ...professionsOf(one)) && isIn(one, city))
    .filter((one) => filter !== 'location' || isIn(one, ownCity))
    .filter((one) => filter !== 'profession' || professionsOf(one).includes((me?.job_title ?? '').toLowerCase()));
  if (request.text('sort_by') === 'popular') projects.sort((one, other) => other.total_view - one.total_view);
  const people = peopleRows(
    state,
    visibleMembers(state)
      .filter((member) => member !== me && member.job_title)
      .map((member) => member.id_user),
    '',
  ).filter((row) => has(row.full_name, row.job_title) && (!city || row.city_name.toLowerCase() === city.toLowerCase()));
  const isHome = !request.has('limit');
  return {
    about: { title: 'Collaboration', subtitle: 'Temukan teman untuk berkarya bersama' },
    ...(show !== 'collaboration' && { collaborator: request.page(people).slice(0, isHome ? 5 : undefined) }),
    ...(show !== 'collaborator' && {
      collaboration: request
        .page(projects)
        .slice(0, isHome ? 10 : undefined)
        .map((one) => serializeListing(state, one)),
    }),
  };
}

function saveCollaboration(request: ApiRequest, state: State) {
  const member = memberOf(state, request.id('id_user'));
  const before = request.id('id_ads') ? ownListing(request, state) : undefined;
  if (!request.text('title')) throw new ApiError('Title is required');
  const post_duration = request.text('post_duration') || readText(before?.additional_data.post_duration);
  const isPremiumOnly = POST_DURATIONS.some((one) => one.duration === post_duration.toLowerCase() && one.is_premium);
  if (!before && isPremiumOnly && member.account_type !== 'premium') throw new ApiError('Only for premium members');
  // The app has two forms for a new project. Only the newer one sends a duration, and only the older one sends a start date.
  const length = Number.parseInt(post_duration, 10) || 14;
  const start = parseDate(request.text('startDate'), 'DD MMMM YYYY') ?? new Date();
  const end = new Date(start.getTime() + length * 86400000);
  const fields = {
    title: request.text('title'),
    description: request.text('description'),
    image: storeImage(state, request.text('banner_picture'), before?.image),
    updated_at: now(),
    additional_data: {
      profession: readList(request.parameters.profession, (item) => (typeof item === 'string' ? { name: item } : item)),
      location: { name: request.text('location_name') },
      specification: request.text('spesification'),
      ...(post_duration && { post_duration }),
      collaboration_reference: request.text('collaboration_reference'),
      date: before?.additional_data.date ?? { start: dateText(start), end: dateText(end) },
    },
  };
  if (before) return serializeListing(state, Object.assign(before, fields), member.id_user);
  return publish(state, member.id_user, { category: 'collaboration', ...fields }, 'Project kolaborasimu sudah tayang', 'Aktif');
}

/**
 * Returns the ids of the members who want to join a project. To join, a member writes to the owner in the chat. The app
 * reports this with `POST v1/log/collaboration`.
 */
const requestsFor = (state: State, id_ads: Id): Id[] => [
  ...new Set(state.logs.filter((log) => log.type === 'collaboration' && log.id_ads === id_ads).map((log) => log.id_user)),
  ...state.registrations.filter((one) => one.id_ads === id_ads).map((one) => one.id_user),
];

export const collaborations: Handlers = {
  'GET v2/ads/collaboration': getCollaborations,
  'POST v1/ads/apply_collaboration': saveCollaboration,
  'POST v1/ads/edit_collaboration': saveCollaboration,
  'POST v2/ads/create_comment': addComment,
  'POST v2/ads/remove_comment': removeComment,
  'POST v2/ads/send_like': toggleLike,

  'GET v1/project/created': (request, state) => {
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
        if (!listing || listing.category === 'venue') return [];
        const row = serializeListing(state, listing);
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
    const row = serializeListing(state, listing);
    return {
      title: listing.title,
      image: listing.image,
      active_duration: row.day_left < 0 ? 'Sudah berakhir' : `Aktif ${row.day_left} hari lagi`,
      list_user: peopleRows(state, requestsFor(state, listing.id_ads), ''),
    };
  },
};
