import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

/**
 * Loads the signed-in member's record again in the background. Call this when the record has changed, for example after a
 * purchase, so that all screens show the new data. If another member has signed in since then, loads that member's record.
 */
export function refreshMember(): void {
  const { id_user } = appStore.getState().auth.user;
  if (id_user) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user }));
}
