import type { Id } from '@/core/util/read';
import type { ActionOf } from './action';

const CHANGE_POST = 'CHANGE_POST';
const REFRESH_POSTS = 'REFRESH_POSTS';

/** What the viewer did to a post. What they never touched is missing, and the post's own record says it. */
interface PostChange {
  readonly isLiked?: boolean;
  readonly totalComment?: number;
  readonly isDeleted?: boolean;
}

interface PostEntry extends PostChange {
  /** When the viewer last did something to it, in milliseconds. */
  readonly changedAt: number;
}

/** The fields of a post that are about the viewer or count what members do. */
export interface PostFacts {
  readonly id_timeline: Id;
  readonly is_liked: boolean;
  readonly total_like: number;
  readonly total_comment: number;
}

export const postsDispatcher = {
  changePost: (id: Id, change: PostChange) =>
    ({ type: CHANGE_POST, response: { id, change, changedAt: Date.now() } }) as const,
  /** Newer records have come, asked for at `askedAt`: they know best, but for what the viewer has done since. */
  refreshPosts: (posts: readonly PostFacts[], askedAt: number) =>
    ({ type: REFRESH_POSTS, response: { posts, askedAt } }) as const,
};

/** By `id_timeline`. A card reads only `posts[id]`, so that one change redraws one card. */
type PostsState = Readonly<Record<Id, PostEntry | undefined>>;

const initialState: PostsState = {};

export function postsReducer(state = initialState, action: ActionOf<typeof postsDispatcher>): PostsState {
  switch (action.type) {
    case CHANGE_POST: {
      const { id, change, changedAt } = action.response;
      return { ...state, [id]: { ...state[id], ...change, changedAt } };
    }
    case REFRESH_POSTS: {
      const { posts, askedAt } = action.response;
      const refreshed: Record<Id, PostEntry> = {};
      for (const { id_timeline, is_liked, total_comment } of posts) {
        const entry = state[id_timeline];
        if (!entry || entry.changedAt >= askedAt) continue;
        if (entry.isLiked === is_liked && entry.totalComment === total_comment) continue;
        // Cards drawn from older records need the values too, so the entry is rewritten and not removed.
        refreshed[id_timeline] = { ...entry, isLiked: is_liked, totalComment: total_comment };
      }
      return Object.keys(refreshed).length ? { ...state, ...refreshed } : state;
    }
    default:
      return state;
  }
}

interface PostLook {
  readonly isLiked: boolean;
  readonly totalLike: number;
  readonly totalComment: number;
}

/** A post as the viewer has it: its record, and over it what they did to it. */
export function lookOfPost(post: Omit<PostFacts, 'id_timeline'>, entry: PostEntry | undefined): PostLook {
  const isLiked = entry?.isLiked ?? post.is_liked;
  // The record's count holds the viewer's like as the record knows it; only the difference is added.
  const ownLike = Number(isLiked) - Number(post.is_liked);
  return {
    isLiked,
    totalLike: Math.max(0, post.total_like + ownLike),
    totalComment: entry?.totalComment ?? post.total_comment,
  };
}
