import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

/**
 * Loads the signed-in member's record again in the background. Call this after a change such as a purchase, so that all
 * screens show it. If another member has signed in since the change, that member's record is loaded.
 */
export function refreshMember(): void {
  const { id_user } = appStore.getState().auth.user;
  if (id_user) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user }));
}
