import type { Dispatch, Middleware } from '@reduxjs/toolkit';

import { isAccepted } from '@/core/api/envelope';
import { getProfileDetail } from '@/core/api/endpoints/members';
import { authDispatcher, GET_USER_DETAIL } from './auth';
import type { AuthAction } from './auth';
import type { AppAction, RootState } from './rootReducer';

type RefreshAction = ReturnType<typeof authDispatcher.authGetUserDetailDispatcher>;

const isRefresh = (action: unknown): action is RefreshAction =>
  typeof action === 'object' && action !== null && 'type' in action && action.type === GET_USER_DETAIL;

/** Loads the member's record without a screen: no overlay while it runs, no message when it fails. */
async function getUserDetailWorker({ queries }: RefreshAction, cancelToken: AbortController): Promise<AuthAction> {
  try {
    const { data } = await getProfileDetail(queries, { cancelToken });
    if (isAccepted(data) && data.result.id_user) return authDispatcher.setUserDetail(data.result);
    return authDispatcher.userDetailFailed(new Error(data.message ?? 'No member record'));
  } catch (error) {
    return authDispatcher.userDetailFailed(error);
  }
}

/** Answers `GET_USER_DETAIL`. The latest one wins: an earlier one that still runs is cancelled, its answer dropped. */
export const backgroundRequests: Middleware<object, RootState, Dispatch<AppAction>> = ({ dispatch, getState }) => {
  let running = new AbortController();

  return (next) => (action) => {
    const former = getState().auth.user.id_user;
    const result = next(action);
    if (isRefresh(action)) {
      running.abort();
      const current = (running = new AbortController());
      void getUserDetailWorker(action, current).then((answer) => {
        if (!current.signal.aborted) dispatch(answer);
      });
    } else if (getState().auth.user.id_user !== former) {
      // The answer would bring back a member who has signed out.
      running.abort();
    }
    return result;
  };
};
