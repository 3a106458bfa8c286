import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const KEYBOARD_VISIBLE = 'KEYBOARD_VISIBLE';
const SET_CURRENT_SCREEN = 'SET_CURRENT_SCREEN';
const PUSH_DELETED_COLLAB_IDS = 'PUSH_DELETED_COLLAB_IDS';
const RESTORE_COLLAB_ID = 'RESTORE_COLLAB_ID';
export const helperTypes = {
  KEYBOARD_VISIBLE,
  SET_CURRENT_SCREEN,
  PUSH_DELETED_COLLAB_IDS,
  RESTORE_COLLAB_ID,
} as const;

export const helperDispatcher = {
  keyboardVisible: (response: boolean) => ({ type: KEYBOARD_VISIBLE, response }) as const,
  setCurrentScreen: (response: string) => ({ type: SET_CURRENT_SCREEN, response }) as const,
  pushDeletedCollabIds: (response: Id) => ({ type: PUSH_DELETED_COLLAB_IDS, response }) as const,
  /** Call this if a collaboration project couldn't be deleted. Lists then show it again. */
  restoreCollabId: (response: Id) => ({ type: RESTORE_COLLAB_ID, response }) as const,
};

interface HelperState {
  readonly keyboard: { readonly visible: boolean };
  /** The route that was opened last. No screen uses this value. */
  readonly currentScreen: string | null;
  /**
   * The ids of collaboration projects that the member has deleted since the app was started. Lists must hide these projects,
   * because a list that was loaded earlier still contains them.
   */
  readonly deletedCollabIds: readonly Id[];
}

const initialState: HelperState = {
  keyboard: { visible: false },
  currentScreen: null,
  deletedCollabIds: [],
};

export function helperReducer(state = initialState, action: ActionOf<typeof helperDispatcher>): HelperState {
  switch (action.type) {
    case KEYBOARD_VISIBLE:
      return { ...state, keyboard: { visible: action.response } };
    case SET_CURRENT_SCREEN:
      return { ...state, currentScreen: action.response };
    case PUSH_DELETED_COLLAB_IDS:
      return { ...state, deletedCollabIds: [...state.deletedCollabIds, action.response] };
    case RESTORE_COLLAB_ID:
      return { ...state, deletedCollabIds: state.deletedCollabIds.filter((id) => id !== action.response) };
    default:
      return state;
  }
}
