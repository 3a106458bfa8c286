import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

/**
 * Loads the member's record again, in the background: after a change, a purchase say, every screen knows of it without a
 * restart. Whoever is signed in by now is meant, never the one who began the change.
 */
export function refreshMember(): void {
  const { id_user } = appStore.getState().auth.user;
  if (id_user) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user }));
}
