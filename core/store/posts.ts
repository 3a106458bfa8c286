import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const CHANGE_POST = 'CHANGE_POST';
const SET_POSTS = 'SET_POSTS';

/** The values of a post that may change while the post is shown. */
interface PostValues {
  readonly is_liked: boolean;
  readonly total_like: number;
  readonly total_comment: number;
}

/** The fields of a post's record that its buttons need. */
export interface PostStats extends PostValues {
  readonly id_timeline: Id;
}

interface PostEntry extends Partial<PostValues> {
  readonly isDeleted?: boolean;
}

export const postsDispatcher = {
  changePost: (id: Id, change: PostEntry) => ({ type: CHANGE_POST, response: { id, change } }) as const,
  /**
   * Call this with posts that were just loaded. Lists that have older records of these posts then also show the new values.
   * `before` is the state of this slice when the request was sent. Posts whose values have changed since then, for example
   * because the member has liked them, keep these values.
   */
  setPosts: (posts: readonly PostStats[], before?: PostsState) => ({ type: SET_POSTS, response: { posts, before } }) as const,
};

/**
 * The latest values of the posts, by `id_timeline`. They replace the values in the records: `{ ...post, ...posts[id] }`. Each
 * card reads only its own entry, so that a change re-renders only this card.
 */
type PostsState = Readonly<Record<Id, PostEntry | undefined>>;

export function postsReducer(state: PostsState = {}, action: ActionOf<typeof postsDispatcher>): PostsState {
  switch (action.type) {
    case CHANGE_POST: {
      const { id, change } = action.response;
      return { ...state, [id]: { ...state[id], ...change } };
    }
    case SET_POSTS: {
      const { posts, before = state } = action.response;
      const entries = posts
        .filter(({ id_timeline: id }) => state[id] === before[id])
        .map(({ id_timeline: id, is_liked, total_like, total_comment }) => [
          id,
          { ...state[id], is_liked, total_like, total_comment },
        ]);
      return { ...state, ...Object.fromEntries(entries) };
    }
    default:
      return state;
  }
}
