import { CommonActions } from '@react-navigation/native';

import type { RouteParams, SharedRoute } from '@/core/services/routeParams';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';
import type { ScreenNavigation } from '@/ui/kit/screenProps';

type Next = { [K in SharedRoute]: { name: K; params?: RouteParams[K] } }[SharedRoute];

/** The steps of a purchase go, and these open above the tab's first screen, the last one in front. */
export function openAboveFirst(navigation: ScreenNavigation, ...screens: readonly Next[]): void {
  navigation.dispatch(({ routes }) => {
    const first = routes.slice(0, 1).map(({ key, name, params }) => ({ key, name, params }));
    // The profile's own tab has it already.
    const above = first[0]?.name === screens[0]?.name ? screens.slice(1) : screens;
    return CommonActions.reset({ index: above.length, routes: [...first, ...above] });
  });
}

/** Any page of the gateway's or the web site's with this in its address ends a purchase. */
export const isFinish = (address: string): boolean => address.includes('payment/finish');

/** Loads the member's record again, so that what they have paid for opens without a restart. */
export function refreshMember(): void {
  const { id_user: idUser } = appStore.getState().auth.user;
  if (idUser) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user: idUser }));
}
