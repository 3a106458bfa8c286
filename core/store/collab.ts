import type { Fields } from '@/core/util/read';
import type { ActionOf } from './action';

export const SET_COLLAB_LV0_SCREEN_DATA = 'SET_COLLAB_LV0_SCREEN_DATA';
export const collabTypes = { SET_COLLAB_LV0_SCREEN_DATA } as const;

/** The collaboration screen as it was last loaded. */
export interface CollabScreenData {
  readonly about: { readonly title?: string; readonly subtitle?: string };
  readonly collaborator: readonly Fields[];
  readonly collaboration: readonly Fields[];
}

export const collabDispatcher = {
  setCollabData: (response: Partial<CollabScreenData>) => ({ type: SET_COLLAB_LV0_SCREEN_DATA, response }) as const,
};

const initialState: CollabScreenData = { about: {}, collaborator: [], collaboration: [] };

export function collabReducer(state = initialState, action: ActionOf<typeof collabDispatcher>): CollabScreenData {
  return action.type === SET_COLLAB_LV0_SCREEN_DATA ? { ...state, ...action.response } : state;
}
