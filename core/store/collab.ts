import type { CollabScreenData } from '@/core/api/records/collabScreenData';

import type { ActionOf } from './action';

const SET_COLLAB_LV0_SCREEN_DATA = 'SET_COLLAB_LV0_SCREEN_DATA';
export const collabTypes = { SET_COLLAB_LV0_SCREEN_DATA } as const;

export const collabDispatcher = {
  setCollabData: (response: Partial<CollabScreenData>) => ({ type: SET_COLLAB_LV0_SCREEN_DATA, response }) as const,
};

/** Used until the content of the collaboration screen has been loaded from the phone's cache or from the service. */
const initialState: CollabScreenData = { about: { title: '', subtitle: '' }, collaborator: [], collaboration: [] };

export function collabReducer(state = initialState, action: ActionOf<typeof collabDispatcher>): CollabScreenData {
  return action.type === SET_COLLAB_LV0_SCREEN_DATA ? { ...state, ...action.response } : state;
}
