import type { Id } from '@/core/util/read';
import type { ActionOf } from './action';

const CHANGE_POST = 'CHANGE_POST';
const REFRESH_POSTS = 'REFRESH_POSTS';

/** What the viewer did to a post. */
interface PostChange {
  readonly isLiked?: boolean;
  readonly isDeleted?: boolean;
}

/** What is known of a post beside the records that its cards were drawn from; what is missing, they say themselves. */
interface PostEntry extends PostChange {
  /** Everybody's but the viewer's own. */
  readonly otherLikes?: number;
  readonly totalComment?: number;
  /** When the viewer last did something to it, or the record was asked for that it is from; in milliseconds. */
  readonly asOf: number;
}

/** The fields of a post that are about the viewer or count what members do. */
export interface PostStatsFields {
  readonly id_timeline: Id;
  readonly is_liked: boolean;
  readonly total_like: number;
  readonly total_comment: number;
}

export const postsDispatcher = {
  changePost: (id: Id, change: PostChange) =>
    ({ type: CHANGE_POST, response: { id, change, asOf: Date.now() } }) as const,
  /** Newer records have come, asked for at `requestedAt`: they know best, but for what the viewer has done since. */
  refreshPosts: (posts: readonly PostStatsFields[], requestedAt: number) =>
    ({ type: REFRESH_POSTS, response: { posts, requestedAt, isOpened: false } }) as const,
  /** The same for a post that was opened: the cards in the lists behind it are from older records. */
  refreshOpened: (post: PostStatsFields, requestedAt: number) =>
    ({ type: REFRESH_POSTS, response: { posts: [post], requestedAt, isOpened: true } }) as const,
};

const otherLikesOf = (post: Pick<PostStatsFields, 'is_liked' | 'total_like'>) => Math.max(0, post.total_like - Number(post.is_liked));

/** By `id_timeline`. A card reads only `posts[id]`, so that one change redraws one card. */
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
        // Cards drawn from older records need the values too, so the entry is rewritten and not removed.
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

/** A post as the viewer has it: its record, and over it what they did to it. */
export function mergePostStats(post: Omit<PostStatsFields, 'id_timeline'>, entry: PostEntry | undefined): PostStats {
  const isLiked = entry?.isLiked ?? post.is_liked;
  return {
    isLiked,
    totalLike: (entry?.otherLikes ?? otherLikesOf(post)) + Number(isLiked),
    totalComment: entry?.totalComment ?? post.total_comment,
  };
}
