import type { Id } from '@/core/util/read';
import type { ActionOf } from './action';

const LIKE_WORK = 'LIKE_WORK';
const VIEW_WORK = 'VIEW_WORK';

/** The fields of a song, a video or an artwork that change while one looks at it. */
export interface WorkStatsFields {
  readonly id_journey: Id;
  readonly is_liked_by_viewer: boolean;
  readonly total_view: number;
}

export const worksDispatcher = {
  /** Nothing takes the mark away: newer records know better. */
  likeWork: (id: Id, isLiked: boolean | undefined) => ({ type: LIKE_WORK, response: { id, isLiked } }) as const,
  /** The service has counted one more view. */
  viewWork: ({ id_journey, total_view }: WorkStatsFields) => ({ type: VIEW_WORK, response: { id_journey, total_view } }) as const,
};

interface WorkEntry {
  /** Missing until the viewer likes the work or takes the like back. */
  readonly isLiked?: boolean;
  readonly totalView?: number;
}

/** What the viewer did to members' works, by `id_journey`. A row reads only `works[id]`. */
type WorksState = Readonly<Record<Id, WorkEntry | undefined>>;

interface WorkStats {
  readonly isLiked: boolean;
  readonly totalView: number;
}

/** A work as the viewer has it, whichever screen's record it is drawn from. */
export const mergeWorkStats = (work: Omit<WorkStatsFields, 'id_journey'>, entry: WorkEntry | undefined): WorkStats => ({
  isLiked: entry?.isLiked ?? work.is_liked_by_viewer,
  // Views never become fewer, so the larger number is the newer one.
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
