/*
 * Serves the timeline: lists of posts, single posts with their likes and comments, new posts, and
 * the sharing of other content. The lists go through `feed`, which combines the visibility rule
 * with a condition from the handler, then sorts, cuts out a page and serializes it. New posts and
 * shares both go through `addPost`, which appends to the posts in the shared state, so later
 * requests find them.
 */
import { readFields, readId, readList } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { addComment, POST_NOT_FOUND, removeComment, toggleLike } from '../comments';
import { TOPICS, createPost } from '../seed/timeline';
import { findJourney, serializeJourney, likesOf } from '../serializers/journey';
import { findListing, serializeSharedListing } from '../serializers/listing';
import { authorFields, findMember, isFollowing, memberOf, peopleRows } from '../serializers/person';
import { serializeComment, serializePost } from '../serializers/post';
import type { Post, State } from '../state';
import { storeImage } from '../uploads';

/** Posts with the role "circle" are visible only to their author and the author's followers. */
const isVisible = (state: State, post: Post, viewer: Id): boolean =>
  !post.deleted_at && (post.role !== 'circle' || post.id_user === viewer || isFollowing(state, viewer, post.id_user));

/**
 * Posts with the same time are ordered by id, so that their order stays fixed from page to page.
 * The ids are compared as numbers, because as text "9002" would count as greater than "10001".
 */
const newestFirst = (one: Post, other: Post): number =>
  other.created_at.localeCompare(one.created_at) || Number(other.id_timeline) - Number(one.id_timeline);

/**
 * Returns one page of the posts for which `isWanted` returns true. Leaves out posts that the viewer isn't allowed to see.
 */
function feed(request: ApiRequest, state: State, isWanted: (post: Post) => boolean) {
  const viewer = request.id('id_user');
  // Filtering comes before paging. Otherwise hidden posts would leave gaps, and a client that
  // stops at the first short page would miss the rest. `filter` also creates a new array, so
  // sorting doesn't reorder the posts in the state.
  const posts = state.posts.filter((post) => isVisible(state, post, viewer) && isWanted(post)).sort(newestFirst);
  return request.page(posts).map((post) => serializePost(state, post, viewer));
}

function addPost(state: State, fields: Pick<Post, 'id_user' | 'description'> & Partial<Post>): Post {
  // The given fields come last, so they take precedence over the new ids.
  const post = createPost({ id_timeline: state.nextId(), id_journey: state.nextId(), ...fields });
  state.posts.push(post);
  return post;
}

/**
 * Ids without a known topic are dropped, so the result can be shorter than the input.
 */
const topicsOf = (ids: readonly Id[]): string[] =>
  ids.map((id) => TOPICS.find((topic) => topic.id_topic === id)?.topic_name ?? '').filter(Boolean);

function sharedListing(request: ApiRequest, state: State) {
  const listing = findListing(state, request.id('id'));
  if (!listing || listing.deleted_at) throw new ApiError('Data not found');
  const idEpisode = request.id('id_episode');
  const episode = readList(listing.additional_data.episodeList, readFields).find((one) => readId(one.id_episode) === idEpisode);
  // If no episode matches, the last spread adds nothing. If one does, its title replaces a title
  // from the listing, which is why it must stay last.
  return {
    ...serializeSharedListing(state, listing, request.id('id_user')),
    topic_name: topicsOf(listing.category === 'collaboration' ? ['2'] : ['3']),
    ...(episode && { episode, title: episode.title }),
  };
}

/**
 * Returns `undefined` if the member, schedule or journey doesn't exist, and the handler turns that
 * into an error. `sharedListing` throws its error itself.
 */
function sharedProfileItem(request: ApiRequest, state: State) {
  const id = request.id('id');
  if (request.text('related_to') === 'id_user') {
    const member = findMember(state, id);
    return (
      member && {
        ...authorFields(member),
        type: 'artist_spotlight',
        image: member.profile_picture,
        interest: member.interest,
        topic_name: topicsOf(['3']),
      }
    );
  }
  if (request.text('related_to') === 'id_schedule') {
    const schedule = state.schedules.find((one) => one.id_schedule === id);
    // The author's fields come after those of the schedule and win where both have the same name.
    return (
      schedule && {
        ...schedule,
        ...authorFields(findMember(state, schedule.id_user)),
        type: 'schedule',
        topic_name: topicsOf(['4']),
      }
    );
  }
  // Every other value of `related_to` ends up here and is treated as a journey. The requested id
  // is set after the spread, so it replaces an `id` from the serializer.
  const journey = findJourney(state, id);
  return journey && { ...serializeJourney(state, journey, request.id('id_user')), id, topic_name: topicsOf(['8']) };
}

const SHARED = ['id_journey', 'id_ads', 'id_user', 'id_schedule'];

export const timeline: Handlers = {
  'GET v1/timeline': (request, state) => {
    const viewer = request.id('id_user');
    // This only chooses the authors. `feed` still removes deleted posts and circle posts that the
    // viewer may not see.
    return feed(request, state, (post) => post.id_user === viewer || isFollowing(state, viewer, post.id_user));
  },
  'GET v1/timeline/topic': (request, state) => {
    // An empty id and "0" both mean all topics. Circle posts never appear here, not even for their
    // author.
    const topic = request.id('id_topic');
    return feed(
      request,
      state,
      (post) => post.role === 'community' && (topic === '' || topic === '0' || post.topics.includes(topic)),
    );
  },
  'GET v1/timeline/trending': (request, state) => feed(request, state, (post) => post.isTrending),
  'GET v1/users/timeline': (request, state) => {
    const author = request.id('timeline_from');
    return feed(request, state, (post) => post.id_user === author);
  },
  'GET v1/timeline/list_topic': () => TOPICS,
  'GET v1/timeline/detail': (request, state) => {
    const viewer = request.id('id_user');
    const post = state.posts.find((one) => one.id_timeline === request.id('id_timeline'));
    // A hidden post gives the same error as one that doesn't exist, so the response doesn't reveal
    // which it is.
    if (!post || !isVisible(state, post, viewer)) throw new ApiError(POST_NOT_FOUND);
    return serializePost(state, post, viewer);
  },
  'GET v1/timeline/get_liked': (request, state) => {
    // `reverse` changes an array in place. The copy protects the list that `likesOf` returned.
    const likes = [...likesOf(state, 'id_timeline', request.id('id_timeline'))].reverse();
    return { user_like: peopleRows(state, request.page(likes), request.id('id_viewer')) };
  },
  'GET v1/timeline/detail_comment': (request, state) => {
    const id = request.id('id_timeline');
    // Comments with a parent are left out before paging, so a page counts top-level comments only.
    const comments = state.comments.filter(
      (one) => one.related_to === 'id_timeline' && one.id_related_to === id && !one.id_parent,
    );
    return request.page(comments).map((comment) => serializeComment(state, comment, request.id('id_user')));
  },
  'POST v1/journey/create_journey/post': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const description = request.text('description');
    // Pictures for which `storeImage` returns an empty value are dropped before the check below.
    // So a post without text whose pictures all drop out counts as empty.
    const photos = request
      .list('image')
      .map((picture) => storeImage(state, picture))
      .filter(Boolean);
    if (!description && photos.length === 0) throw new ApiError('Post is empty');
    // Upper and lower case don't matter, so "Circle" works. Any other text, even an empty one,
    // makes the post public to the community.
    const role = request.text('role').toLowerCase() === 'circle' ? 'circle' : 'community';
    const post = addPost(state, { id_user, description, photos, role, topics: request.list('id_topic') });
    return serializePost(state, post, id_user);
  },
  'POST v1/timeline/create_comment': addComment,
  'POST v1/timeline/remove_comment': removeComment,
  'POST v1/timeline/send_like': toggleLike,
  'GET v1/share/dataShare': (request, state) => {
    if (request.text('type') === 'explore') return sharedListing(request, state);
    const item = sharedProfileItem(request, state);
    if (!item) throw new ApiError('Data not found', { result: null });
    return item;
  },
  'POST v1/share/timeline': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const kind = request.text('related_to');
    const id = request.id('id');
    // `kind` becomes a property name in `share` below, so this list also limits which names a
    // request can set there.
    if (!SHARED.includes(kind) || !id) throw new ApiError('Nothing to share');
    // Sharing listing 2701 gives `{ type_post: 'share', id_ads: '2701' }`. The episode is only
    // added if the request names one.
    const share = { type_post: 'share', [kind]: id, ...(request.has('id_episode') && { id_episode: request.id('id_episode') }) };
    // If a post is shared, the new post gets the topics of the original.
    const original = kind === 'id_journey' ? state.posts.find((post) => post.id_journey === id) : undefined;
    // The fallback applies if no original post was found: "3" for a listing and "10" for
    // everything else. An original with an empty list of topics keeps it empty.
    const topics = original?.topics ?? [kind === 'id_ads' ? '3' : '10'];
    return serializePost(state, addPost(state, { id_user, description: request.text('description'), share, topics }), id_user);
  },
};
