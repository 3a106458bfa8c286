import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const LIKE_WORK = 'LIKE_WORK';
const VIEW_WORK = 'VIEW_WORK';

/** The fields of a song, a video or an artwork that may change while it's shown. */
export interface WorkStatsFields {
  readonly id_journey: Id;
  readonly is_liked_by_viewer: boolean;
  readonly total_view: number;
}

export const worksDispatcher = {
  likeWork: (id: Id, isLiked: boolean) => ({ type: LIKE_WORK, response: { id, isLiked } }) as const,
  /** Call this when the service has counted one more view. */
  viewWork: ({ id_journey, total_view }: WorkStatsFields) => ({ type: VIEW_WORK, response: { id_journey, total_view } }) as const,
};

interface WorkEntry {
  /** Only set after the viewer has liked the work or removed the like. */
  readonly isLiked?: boolean;
  readonly totalView?: number;
}

/**
 * The viewer's likes and the latest number of views, by `id_journey`. Each row of a list only reads the entry of its own
 * work, so that a change doesn't re-render the other rows.
 */
type WorksState = Readonly<Record<Id, WorkEntry | undefined>>;

interface WorkStats {
  readonly isLiked: boolean;
  readonly totalView: number;
}

/** Returns the values to show for a work. Newer values in the Redux state replace those of the record. */
export const mergeWorkStats = (work: Omit<WorkStatsFields, 'id_journey'>, entry: WorkEntry | undefined): WorkStats => ({
  isLiked: entry?.isLiked ?? work.is_liked_by_viewer,
  // The number of views never decreases, so the larger number is the newer one.
  totalView: Math.max(work.total_view, entry?.totalView ?? 0),
});

const initialState: WorksState = {};

export function worksReducer(state = initialState, action: ActionOf<typeof worksDispatcher>): WorksState {
  switch (action.type) {
    case LIKE_WORK: {
      const { id, isLiked } = action.response;
      return { ...state, [id]: { ...state[id], isLiked } };
    }
    case VIEW_WORK: {
      const { id_journey: id, total_view } = action.response;
      return { ...state, [id]: { ...state[id], totalView: Math.max(total_view, state[id]?.totalView ?? 0) + 1 } };
    }
    default:
      return state;
  }
}
