import type { Dispatch, Middleware } from 'redux';

import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { isAccepted } from '@/core/api/envelope';
import { setUserCache } from '@/core/storage/localStorage';
import { onRetrySignal } from '@/core/util/retrySignal';

import { authDispatcher, GET_USER_DETAIL, GET_USER_DETAIL_SUCCESS } from './auth';
import type { AuthAction } from './auth';
import type { AppAction, RootState } from './rootReducer';

type RefreshAction = ReturnType<typeof authDispatcher.authGetUserDetailDispatcher>;

const isRefresh = (action: unknown): action is RefreshAction =>
  typeof action === 'object' && action !== null && 'type' in action && action.type === GET_USER_DETAIL;

/** Loads the member's record in the background, without a loading overlay and without error messages. */
async function getUserDetailWorker({ queries }: RefreshAction, cancelToken: AbortController): Promise<AuthAction> {
  try {
    const { data } = await getProfileDetail(queries, { cancelToken });
    if (isAccepted(data) && data.result.id_user) return authDispatcher.setUserDetail(data.result);
    return authDispatcher.userDetailFailed(new Error(data.message ?? 'No member record'));
  } catch (error) {
    return authDispatcher.userDetailFailed(error);
  }
}

/**
 * Handles the action `GET_USER_DETAIL`. A new request cancels the previous one. If the last request has failed, it is repeated
 * when the phone is online again, and when the member pulls a list down.
 */
export const backgroundRequests: Middleware<object, RootState, Dispatch<AppAction>> = ({ dispatch, getState }) => {
  let running = new AbortController();
  let failed: RefreshAction | undefined;
  onRetrySignal(() => failed && dispatch(failed));

  const load = async (action: RefreshAction) => {
    const current = (running = new AbortController());
    const response = await getUserDetailWorker(action, current);
    if (current.signal.aborted) return;
    dispatch(response);
    // The next start of the app first shows the cached record. Without this, it would show the old name and photo.
    if (response.type === GET_USER_DETAIL_SUCCESS) setUserCache(JSON.stringify(response.response)).catch(() => undefined);
    else failed = action;
  };

  return (next) => (action) => {
    const previousId = getState().auth.user.id_user;
    const result = next(action);
    // Also cancel the request if the member has signed out, or if another member has signed in. Otherwise, a late response would
    // sign the previous member in again.
    if (isRefresh(action) || getState().auth.user.id_user !== previousId) {
      running.abort();
      failed = undefined;
    }
    if (isRefresh(action)) void load(action);
    return result;
  };
};
