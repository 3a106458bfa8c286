import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

/** Any page of the gateway's or the web site's with this in its address ends a purchase. */
export const isFinish = (address: string): boolean => address.includes('payment/finish');

/** Loads the member's record again, so that what they have paid for opens without a restart. */
export function refreshMember(): void {
  const { id_user: idUser } = appStore.getState().auth.user;
  if (idUser) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user: idUser }));
}
