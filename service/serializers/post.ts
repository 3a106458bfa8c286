import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { TOPICS } from '../seed/timeline';
import type { Comment, Post, State } from '../state';

import { serializeJourney, likesOf } from './journey';
import { findListing, serializeSharedListing } from './listing';
import { authorFields, findMember, isFollowing } from './person';

const namesOf = (topics: readonly Id[]): string =>
  topics.map((id) => TOPICS.find((topic) => topic.id_topic === id)?.topic_name ?? '').join(',');

/**
 * Returns the content that a post shares. Shared members, concerts and episodes aren't included, because the app requests
 * them separately.
 */
function sharedRecord(state: State, share: NonNullable<Post['share']>, viewer: Id, isEmbedded: boolean) {
  const listing = findListing(state, readId(share.id_ads));
  if (share.id_ads) return { source: 'ads', data_ads: listing ? serializeSharedListing(state, listing, viewer) : null };
  const id = readId(share.id_journey);
  const post = id ? state.posts.find((one) => one.id_journey === id) : undefined;
  if (post) {
    return {
      source: 'journey',
      multiple_post: 1,
      data_journey: isEmbedded
        ? { type: 'post', id_journey: post.id_journey, id_timeline: post.id_timeline, deleted_at: post.deleted_at }
        : serializePost(state, post, viewer, true),
    };
  }
  const journey = id ? state.journeys.find((one) => one.id_journey === id) : undefined;
  return { source: 'journey', data_journey: journey ? serializeJourney(state, journey, viewer) : null };
}

/**
 * Returns a post in the format of the timeline. `viewer` is the id of the member who sees it. `isEmbedded` is true if another
 * post shares this one.
 */
export function serializePost(state: State, post: Post, viewer: Id, isEmbedded = false): Record<string, unknown> {
  const likes = likesOf(state, 'id_timeline', post.id_timeline);
  const isLiked = likes.has(viewer) ? 1 : 0;
  const comments = state.comments.filter((one) => one.related_to === 'id_timeline' && one.id_related_to === post.id_timeline);
  return {
    type: 'post',
    id_timeline: post.id_timeline,
    id_journey: post.id_journey,
    ...authorFields(findMember(state, post.id_user)),
    id_user: post.id_user,
    created_at: post.created_at,
    description: post.description,
    id_trending: post.isTrending ? post.id_timeline : null,
    attachment: post.photos.map((attachment_file) => ({ attachment_type: 'photo', attachment_file })),
    additional_data: post.share ? JSON.stringify(post.share) : '',
    multiple_post: 0,
    ...(post.share && sharedRecord(state, post.share, viewer, isEmbedded)),
    topic_name: namesOf(post.topics),
    // Like the real service, send a list for some posts, and the same list as a text with single quotes for others.
    id_topic: Number(post.id_timeline) % 2 ? post.topics.map(Number) : `[${post.topics.map((id) => `'${id}'`).join(', ')}]`,
    role: post.role,
    is_liked: isLiked,
    is_liked_by_viewer: isLiked,
    total_like: likes.size,
    total_comment: comments.length,
    is_followed_by_viewer: isFollowing(state, viewer, post.id_user) ? 1 : 0,
    ...(post.deleted_at && { deleted_at: post.deleted_at }),
  };
}

export function serializeComment(state: State, comment: Comment, viewer: Id): Record<string, unknown> {
  const likes = likesOf(state, 'id_comment', comment.id_comment);
  const replies = state.comments.filter((one) => one.id_parent === comment.id_comment);
  return {
    id_comment: comment.id_comment,
    ...authorFields(findMember(state, comment.id_user)),
    comment: comment.comment,
    created_at: comment.created_at,
    total_like: likes.size,
    is_liked: likes.has(viewer) ? '1' : null,
    ...(!comment.id_parent && { reply_comment: replies.map((reply) => serializeComment(state, reply, viewer)) }),
  };
}
