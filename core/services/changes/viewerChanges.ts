import { getProfileFollowStatus, postProfileFollow, postProfileUnfollow } from '@/core/api/endpoints/profile';
import { postFeedLike } from '@/core/api/endpoints/timeline';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { Outcome } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { followsDispatcher } from '@/core/store/follows';
import { mergePostStats, postsDispatcher } from '@/core/store/posts';
import type { PostStatsFields } from '@/core/store/posts';
import type { AppAction } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';
import type { TogglePress } from '@/core/util/toggle';
import { createToggle } from '@/core/util/toggle';

import { fetchPost } from '../fetchPost';

import { reportChange } from './ownChanges';

/**
 * Returns a `dispatch` function that does nothing after somebody has signed in or out. A late response for the previous
 * member must not change the next member's data.
 */
export function dispatchAsViewer(): (action: AppAction) => void {
  const viewer = viewerId();
  return (action) => {
    if (viewerId() === viewer) appStore.dispatch(action);
  };
}

/** Like `createToggle`, but separate for each member. Nothing is sent for a member who is no longer signed in. */
export function createViewerToggle() {
  const toggle = createToggle();
  return (key: string, { send, fetchState, ...rest }: TogglePress): Promise<boolean> => {
    const viewer = viewerId();
    return toggle(`${viewer}:${key}`, {
      ...rest,
      send: async (wanted) => (viewerId() === viewer ? send(wanted) : 'refused'),
      fetchState: async () => (viewerId() === viewer ? fetchState() : undefined),
    });
  };
}

const like = createViewerToggle();
const follow = createViewerToggle();

/** Sends the request that adds a like to a post or a song, or removes it. */
export const sendLike = async (related_to: 'id_timeline' | 'id_journey', id: Id): Promise<Outcome> =>
  outcomeOf(await sendRequest(postFeedLike, { related_to, id_related_to: Number(id), id_user: viewerId() }));

/** Adds a like to the post, or removes it. All screens that show the post are updated. */
export function likePost(post: PostStatsFields): Promise<boolean> {
  const id = post.id_timeline;
  const { isLiked } = mergePostStats(post, appStore.getState().posts[id]);
  const dispatch = dispatchAsViewer();
  return like(id, {
    isOn: isLiked,
    wanted: !isLiked,
    show: (isOn) => dispatch(postsDispatcher.changePost(id, { isLiked: isOn })),
    send: () => sendLike('id_timeline', id),
    fetchState: async () => {
      const response = await fetchPost(id, viewerId());
      return isAccepted(response) ? response.result.is_liked : undefined;
    },
  });
}

/**
 * Removes the post from all lists immediately, without waiting for the service. If the deletion fails, the post appears
 * again.
 */
export async function deletePost(id: Id, send: () => Promise<boolean>): Promise<boolean> {
  const dispatch = dispatchAsViewer();
  dispatch(postsDispatcher.changePost(id, { isDeleted: true }));
  const isDeleted = await send().catch(() => false);
  if (isDeleted) reportChange({ kind: 'post', deletedId: id });
  else dispatch(postsDispatcher.changePost(id, { isDeleted: false }));
  return isDeleted;
}

/** Sends the request that follows or unfollows a member. To also update all screens, use `followMember`. */
export async function sendFollow(isFollowed: boolean, id: Id): Promise<Outcome> {
  const viewer = viewerId();
  return outcomeOf(
    await (isFollowed
      ? sendRequest(postProfileFollow, { id_user: id, followed_by: viewer })
      : sendRequest(postProfileUnfollow, { id_user: viewer, id_user_following: id })),
  );
}

/** Follows or unfollows a member. All screens that show this member are updated. */
export function followMember(id: Id, isFollowed: boolean, send = sendFollow): Promise<boolean> {
  const dispatch = dispatchAsViewer();
  return follow(id, {
    isOn: !isFollowed,
    wanted: isFollowed,
    show: (isOn) => dispatch(followsDispatcher.setFollow(id, isOn)),
    resetOptimistic: () => dispatch(followsDispatcher.setFollow(id, undefined)),
    send: async (wanted) => {
      const outcome = await send(wanted, id);
      // The service may refuse the request because the viewer has already done the same on another phone. So return "none",
      // which means that the result is unknown. The toggle then loads the current state from the service.
      return outcome === 'refused' ? 'none' : outcome;
    },
    fetchState: async () => {
      const response = await sendRequest(getProfileFollowStatus, { id_user: id, followed_by: viewerId() });
      return isAccepted(response) ? response.result.isFollowed : undefined;
    },
  });
}
