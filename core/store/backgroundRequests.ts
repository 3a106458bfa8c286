import type { Dispatch, Middleware } from 'redux';

import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { isAccepted } from '@/core/api/envelope';
import { setUserCache } from '@/core/storage/localStorage';

import { authDispatcher, GET_USER_DETAIL, GET_USER_DETAIL_FAILED, GET_USER_DETAIL_SUCCESS } from './auth';
import type { AuthAction } from './auth';
import type { AppAction, RootState } from './rootReducer';
import { NETWORK_ONLINE } from './setting';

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

/** The delay before the first retry. Each further delay is twice as long, up to `MAX_RETRY_MS`. */
const FIRST_RETRY_MS = 5000;
const MAX_RETRY_MS = 300_000;

/**
 * Handles the action `GET_USER_DETAIL`. A new request cancels the previous one. A failed request is repeated after a pause,
 * or earlier if the connection comes back.
 */
export const backgroundRequests: Middleware<object, RootState, Dispatch<AppAction>> = ({ dispatch, getState }) => {
  let running = new AbortController();
  let failures = 0;
  let retry: (() => void) | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = () => {
    running.abort();
    clearTimeout(timer);
    retry = null;
  };

  const load = async (action: RefreshAction) => {
    stop();
    const current = (running = new AbortController());
    const response = await getUserDetailWorker(action, current);
    if (current.signal.aborted) return;
    dispatch(response);
    if (response.type === GET_USER_DETAIL_FAILED) {
      retry = () => dispatch(action);
      timer = setTimeout(retry, Math.min(FIRST_RETRY_MS * 2 ** failures, MAX_RETRY_MS));
      failures += 1;
    } else {
      failures = 0;
      // The next start of the app first shows the cached record. Without this, it would show the old name and photo.
      if (response.type === GET_USER_DETAIL_SUCCESS) setUserCache(JSON.stringify(response.response)).catch(() => undefined);
    }
  };

  return (next) => (action) => {
    const before = getState();
    const result = next(action);
    const { auth, setting } = getState();
    const isBackOnline = setting.network === NETWORK_ONLINE && before.setting.network !== NETWORK_ONLINE;
    if (isRefresh(action)) void load(action);
    // Cancel the request if the member has signed out, or if another member has signed in. Otherwise, a late response would
    // sign the previous member in again.
    else if (auth.user.id_user !== before.auth.user.id_user) stop();
    else if (isBackOnline) retry?.();
    return result;
  };
};
