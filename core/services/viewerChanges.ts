import { sendRequest } from '@/core/api/sendRequest';
import { getProfileFollowStatus } from '@/core/api/endpoints/members';
import { isAccepted } from '@/core/api/envelope';
import { followsDispatcher } from '@/core/store/follows';
import { mergePostStats, postsDispatcher } from '@/core/store/posts';
import type { PostStatsFields } from '@/core/store/posts';
import type { AppAction } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import { createToggle } from '@/core/util/toggle';
import type { Press } from '@/core/util/toggle';
import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

import { fetchPost } from './fetchPost';

/** What a request brings after its member has gone belongs to nobody. */
export function dispatchAsViewer(): (action: AppAction) => void {
  const viewer = viewerId();
  return (action) => {
    if (viewerId() === viewer) appStore.dispatch(action);
  };
}

/** Toggles of whoever is signed in: the next member's are their own, and nothing more is sent for one who has gone. */
export function createViewerToggle() {
  const toggle = createToggle();
  return (key: string, { send, fetchState, ...given }: Press): Promise<boolean> => {
    const viewer = viewerId();
    return toggle(`${viewer}:${key}`, {
      ...given,
      send: async (wanted) => viewerId() === viewer && send(wanted),
      fetchState: async () => (viewerId() === viewer ? fetchState() : undefined),
    });
  };
}

const like = createViewerToggle();
const follow = createViewerToggle();

/** Likes the post, or takes the like back, on every screen that shows it. */
export function likePost(post: PostStatsFields, send: Press['send']): Promise<boolean> {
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

/** Tells of every post that the service has deleted for the viewer. Gives the function that takes the listener away. */
export function onPostDeleted(listener: Listener): () => void {
  return subscribe(deletionListeners, listener);
}

/** Takes the post off every list at once; it comes back when the service refuses. */
export async function deletePost(id: Id, send: () => Promise<boolean>): Promise<boolean> {
  const dispatch = dispatchAsViewer();
  dispatch(postsDispatcher.changePost(id, { isDeleted: true }));
  const isAccepted = await send().catch(() => false);
  if (isAccepted) deletionListeners.forEach((listener) => listener(id));
  else dispatch(postsDispatcher.changePost(id, { isDeleted: false }));
  return isAccepted;
}

/** Follows the member, or stops, on every screen that shows them. */
export function followMember(id: Id, isFollowed: boolean, send: Press['send']): Promise<boolean> {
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
