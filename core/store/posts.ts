import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const CHANGE_POST = 'CHANGE_POST';
const REFRESH_POSTS = 'REFRESH_POSTS';

/** Changes that the viewer has made to a post. */
interface PostChange {
  readonly isLiked?: boolean;
  readonly isDeleted?: boolean;
}

/**
 * The latest values of a post. They replace the values in the post's record, which may be older. If a value is missing here,
 * the record's value is used.
 */
interface PostEntry extends PostChange {
  /** Number of likes without the viewer's own like. */
  readonly otherLikes?: number;
  readonly totalComment?: number;
  /**
   * The time at which these values were up to date, in milliseconds. This is the time of the viewer's latest change, or of
   * the request that loaded the values.
   */
  readonly asOf: number;
}

/** The fields of a post that may change while the post is shown. */
export interface PostStatsFields {
  readonly id_timeline: Id;
  readonly is_liked: boolean;
  readonly total_like: number;
  readonly total_comment: number;
}

export const postsDispatcher = {
  changePost: (id: Id, change: PostChange) => ({ type: CHANGE_POST, response: { id, change, asOf: Date.now() } }) as const,
  /**
   * Updates the entries of posts in the Redux store. `posts` are new records, which were requested at `requestedAt`. Changes
   * that the viewer has made since then are kept. Posts that have no entry yet are ignored.
   */
  refreshPosts: (posts: readonly PostStatsFields[], requestedAt: number) =>
    ({ type: REFRESH_POSTS, response: { posts, requestedAt, isOpened: false } }) as const,
  /**
   * Like `refreshPosts`, but for a post that has just been opened. If the post has no entry yet, adds one, so that the lists
   * on the previous screens also show the new values.
   */
  refreshOpened: (post: PostStatsFields, requestedAt: number) =>
    ({ type: REFRESH_POSTS, response: { posts: [post], requestedAt, isOpened: true } }) as const,
};

const otherLikesOf = (post: Pick<PostStatsFields, 'is_liked' | 'total_like'>) =>
  Math.max(0, post.total_like - Number(post.is_liked));

/** The posts by `id_timeline`. Each card reads only its own entry, so that a change re-renders only this card. */
type PostsState = Readonly<Record<Id, PostEntry | undefined>>;

const initialState: PostsState = {};

export function postsReducer(state = initialState, action: ActionOf<typeof postsDispatcher>): PostsState {
  switch (action.type) {
    case CHANGE_POST: {
      const { id, change, asOf } = action.response;
      return { ...state, [id]: { ...state[id], ...change, asOf } };
    }
    case REFRESH_POSTS: {
      const { posts, requestedAt, isOpened } = action.response;
      const refreshed: Record<Id, PostEntry> = {};
      for (const post of posts) {
        const { id_timeline: id, is_liked: isLiked, total_comment: totalComment } = post;
        const entry = state[id];
        if (entry ? entry.asOf > requestedAt : !isOpened) continue;
        const otherLikes = otherLikesOf(post);
        if (entry?.isLiked === isLiked && entry.otherLikes === otherLikes && entry.totalComment === totalComment) continue;
        // Other lists may still have an older record of this post. With this entry, they also show the new values.
        refreshed[id] = { ...entry, isLiked, otherLikes, totalComment, asOf: requestedAt };
      }
      return Object.keys(refreshed).length ? { ...state, ...refreshed } : state;
    }
    default:
      return state;
  }
}

interface PostStats {
  readonly isLiked: boolean;
  readonly totalLike: number;
  readonly totalComment: number;
}

/** Returns the values to show for a post. Newer values in the Redux state replace those of the record. */
export function mergePostStats(post: Omit<PostStatsFields, 'id_timeline'>, entry: PostEntry | undefined): PostStats {
  const isLiked = entry?.isLiked ?? post.is_liked;
  return {
    isLiked,
    totalLike: (entry?.otherLikes ?? otherLikesOf(post)) + Number(isLiked),
    totalComment: entry?.totalComment ?? post.total_comment,
  };
}
