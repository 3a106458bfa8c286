import { getProfileFollowStatus, postProfileFollow, postProfileUnfollow } from '@/core/api/endpoints/profile';
import { postFeedLike } from '@/core/api/endpoints/timeline';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { Outcome } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { followsDispatcher } from '@/core/store/follows';
import { postsDispatcher } from '@/core/store/posts';
import type { PostStats } from '@/core/store/posts';
import type { AppAction } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';
import { toggle } from '@/core/util/toggle';

import { fetchPost } from '../fetchPost';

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

/** Sends the request that adds a like to a post or a song, or removes it. Resolves with true if the service accepts it. */
export const sendLike = async (related_to: 'id_timeline' | 'id_journey', id: Id): Promise<boolean> =>
  isAccepted(await sendRequest(postFeedLike, { related_to, id_related_to: Number(id), id_user: viewerId() }));

/** Adds a like to the post, or removes it, and then loads the post's new numbers. All screens that show the post are updated. */
export async function likePost(post: PostStats): Promise<void> {
  const id = post.id_timeline;
  const { is_liked, total_like } = { ...post, ...appStore.getState().posts[id] };
  const dispatch = dispatchAsViewer();
  const refresh = async () => {
    const { posts: before } = appStore.getState();
    const response = await fetchPost(id, viewerId());
    if (!isAccepted(response) || !response.result) return undefined;
    dispatch(postsDispatcher.setPosts([response.result], before));
    return response.result.is_liked;
  };
  const isChanged = await toggle(`post ${id}`, {
    isOn: is_liked,
    show: (isOn) =>
      dispatch(postsDispatcher.changePost(id, { is_liked: isOn, total_like: total_like + Number(isOn) - Number(is_liked) })),
    send: () => sendLike('id_timeline', id),
    fetchState: refresh,
  });
  if (isChanged) await refresh();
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

/** Follows or unfollows a member. All screens that show this member are updated. Resolves with true if this has worked. */
export function followMember(id: Id, isFollowed: boolean, send = sendFollow): Promise<boolean> {
  const dispatch = dispatchAsViewer();
  return toggle(`member ${id}`, {
    isOn: !isFollowed,
    show: (isOn) => dispatch(followsDispatcher.setFollow(id, isOn)),
    send: async (isOn) => (await send(isOn, id)) === 'accepted',
    fetchState: async () => {
      const response = await sendRequest(getProfileFollowStatus, { id_user: id, followed_by: viewerId() });
      return isAccepted(response) ? response.result.isFollowed : undefined;
    },
  });
}
