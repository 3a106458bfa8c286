import type { ActionOf } from './action';

export const LOADING_SETTER = 'LOADING_SETTER';
export const ISLOGIN_SETTER = 'ISLOGIN_SETTER';
export const appTypes = { LOADING_SETTER, ISLOGIN_SETTER } as const;

export const appDispatcher = {
  setLoading: (response: boolean) => ({ type: LOADING_SETTER, response }) as const,
  setIsLogin: (response: boolean) => ({ type: ISLOGIN_SETTER, response }) as const,
};

/** The progress of the app's start. The app sets these values, but doesn't read them. */
interface AppState {
  /** True until the app has started with a signed-in member. For a guest, this stays true. */
  readonly isLoading: boolean;
  readonly isLogin: boolean;
}

const initialState: AppState = { isLoading: true, isLogin: false };

export function appReducer(state = initialState, action: ActionOf<typeof appDispatcher>): AppState {
  switch (action.type) {
    case LOADING_SETTER:
      return { ...state, isLoading: action.response };
    case ISLOGIN_SETTER:
      return { ...state, isLogin: action.response };
    default:
      return state;
  }
}
