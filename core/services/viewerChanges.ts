import { getProfileFollowStatus } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { followsDispatcher } from '@/core/store/follows';
import { mergePostStats, postsDispatcher } from '@/core/store/posts';
import type { PostStatsFields } from '@/core/store/posts';
import type { AppAction } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';
import type { TogglePress } from '@/core/util/toggle';
import { createToggle } from '@/core/util/toggle';

import { fetchPost } from './fetchPost';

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

/** Adds a like to the post, or removes it. All screens that show the post are updated. */
export function likePost(post: PostStatsFields, send: TogglePress['send']): Promise<boolean> {
  const { isLiked } = mergePostStats(post, appStore.getState().posts[post.id_timeline]);
  const dispatch = dispatchAsViewer();
  return like(post.id_timeline, {
    isOn: isLiked,
    wanted: !isLiked,
    show: (isOn) => dispatch(postsDispatcher.changePost(post.id_timeline, { isLiked: isOn })),
    send,
    fetchState: async () => {
      const response = await fetchPost(post.id_timeline, viewerId());
      return isAccepted(response) ? response.result.is_liked : undefined;
    },
  });
}

type Listener = (id: Id) => void;
const deletionListeners = new Set<Listener>();

/** Calls the listener each time the signed-in member has deleted a post. Returns a function that removes the listener. */
export function onPostDeleted(listener: Listener): () => void {
  return subscribe(deletionListeners, listener);
}

/**
 * Removes the post from all lists immediately, without waiting for the service. If the deletion fails, the post appears
 * again.
 */
export async function deletePost(id: Id, send: () => Promise<boolean>): Promise<boolean> {
  const dispatch = dispatchAsViewer();
  dispatch(postsDispatcher.changePost(id, { isDeleted: true }));
  const isDeleted = await send().catch(() => false);
  if (isDeleted) deletionListeners.forEach((listener) => listener(id));
  else dispatch(postsDispatcher.changePost(id, { isDeleted: false }));
  return isDeleted;
}

/** Follows or unfollows a member. All screens that show this member are updated. */
export function followMember(id: Id, isFollowed: boolean, send: TogglePress['send']): Promise<boolean> {
  const dispatch = dispatchAsViewer();
  return follow(id, {
    isOn: !isFollowed,
    wanted: isFollowed,
    show: (isOn) => dispatch(followsDispatcher.setFollow(id, isOn)),
    resetOptimistic: () => dispatch(followsDispatcher.setFollow(id, undefined)),
    send,
    fetchState: async () => {
      const response = await sendRequest(getProfileFollowStatus, { id_user: id, followed_by: viewerId() });
      return isAccepted(response) ? response.result.isFollowed : undefined;
    },
  });
}
