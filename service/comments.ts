import { ApiError } from './api';
import type { ApiRequest } from './api';
import { notifyMentionedMembers } from './mentions';
import { boldName, notify } from './notify';
import { now } from './seed/dates';
import { findListing } from './serializers/listing';
import { memberOf } from './serializers/person';
import { serializeComment } from './serializers/post';
import type { Comment, State } from './state';

export const POST_NOT_FOUND = 'Postingan ini sudah tidak ada.';

type CommentTarget = Pick<Comment, 'related_to' | 'id_related_to' | 'id_parent'>;

/**
 * Returns the post or listing to which a new comment belongs. A reply also gets the id of its top-level comment, even if it
 * replies to another reply.
 */
function commentTarget(request: ApiRequest, state: State): CommentTarget {
  const id = request.id('id_related_to');
  const kind = request.text('related_to');
  if (kind === 'id_comment') {
    const parent = state.comments.find((comment) => comment.id_comment === id);
    if (!parent) throw new ApiError('Comment is not found');
    const { related_to, id_related_to } = parent;
    return { related_to, id_related_to, id_parent: parent.id_parent || parent.id_comment };
  }
  if (kind === 'id_timeline' && state.posts.some((post) => post.id_timeline === id && !post.deleted_at)) {
    return { related_to: 'id_timeline', id_related_to: id, id_parent: '' };
  }
  if (kind === 'id_ads' && findListing(state, id)) return { related_to: 'id_ads', id_related_to: id, id_parent: '' };
  throw new ApiError(POST_NOT_FOUND);
}

/** Returns the owner of the commented post or listing, and the path that opens this post or listing in the app. */
function targetOwner(state: State, { related_to, id_related_to }: CommentTarget): { owner: string; url: string } {
  const owner =
    related_to === 'id_timeline'
      ? state.posts.find((post) => post.id_timeline === id_related_to)?.id_user
      : findListing(state, id_related_to)?.id_user;
  return { owner: owner ?? '', url: `${related_to === 'id_timeline' ? 'timeline' : 'collaboration'}/${id_related_to}` };
}

export function addComment(request: ApiRequest, state: State) {
  const { id_user } = memberOf(state, request.id('id_user'));
  const text = request.text('comment');
  if (!text) throw new ApiError('Comment is empty');
  const target = commentTarget(request, state);
  const comment: Comment = { id_comment: state.nextId(), ...target, id_user, comment: text, created_at: now() };
  state.comments.push(comment);

  const { owner, url } = targetOwner(state, target);
  const about = { id_sender: id_user, url, related_to: target.related_to, id_related_to: target.id_related_to };
  const name = boldName(state, id_user);
  const parentAuthor = state.comments.find((one) => one.id_comment === target.id_parent)?.id_user;
  if (parentAuthor)
    notify(state, { ...about, id_user: parentAuthor, content: `${name} membalas komentarmu` }, 'reply_on_comment');
  if (owner !== parentAuthor)
    notify(state, { ...about, id_user: owner, content: `${name} mengomentari postinganmu` }, 'comment_on_status');
  notifyMentionedMembers(state, text, id_user, url);
  return serializeComment(state, comment, id_user);
}

export function removeComment(request: ApiRequest, state: State) {
  const id = request.id('id_comment');
  const comment = state.comments.find((one) => one.id_comment === id);
  if (!comment) throw new ApiError('Comment is not found');
  if (request.has('id_user') && request.id('id_user') !== comment.id_user) throw new ApiError('This comment is not yours');
  state.comments = state.comments.filter((one) => one.id_comment !== id && one.id_parent !== id);
  return {};
}

const LIKEABLE = ['id_timeline', 'id_journey', 'id_comment'];

/** Adds a like. If the member has already liked the same thing, this removes the like. */
export function toggleLike(request: ApiRequest, state: State) {
  const { id_user } = memberOf(state, request.id('id_user'));
  let kind = request.text('related_to');
  let id = request.id('id_related_to');
  if (!LIKEABLE.includes(kind)) throw new ApiError('Nothing to like');
  // The app may send a post's `id_journey` instead of its `id_timeline`. Both ids mean the same post, so always store the like
  // under the `id_timeline`.
  const post = state.posts.find(
    (one) => (kind === 'id_timeline' ? one.id_timeline : one.id_journey) === id && kind !== 'id_comment',
  );
  if (post) [kind, id] = ['id_timeline', post.id_timeline];
  const comment = kind === 'id_comment' ? state.comments.find((one) => one.id_comment === id) : undefined;
  const journey = kind === 'id_journey' ? state.journeys.find((one) => one.id_journey === id) : undefined;
  if (!post && !comment && !journey) throw new ApiError('This content is not available');

  const key = `${kind}:${id}`;
  const likes = state.likes.get(key) ?? new Set();
  state.likes.set(key, likes);
  const isLiked = !likes.delete(id_user);
  if (isLiked) {
    likes.add(id_user);
    const about = { id_sender: id_user, related_to: kind, id_related_to: id };
    const name = boldName(state, id_user);
    if (post) {
      notify(
        state,
        { ...about, id_user: post.id_user, content: `${name} menyukai postinganmu`, url: `timeline/${id}` },
        'like_on_status',
      );
    } else if (comment) {
      const { url } = targetOwner(state, comment);
      notify(state, { ...about, id_user: comment.id_user, content: `${name} menyukai komentarmu`, url }, 'like_on_comment');
    }
  }
  return { is_liked: isLiked ? 1 : 0, total_like: likes.size };
}
