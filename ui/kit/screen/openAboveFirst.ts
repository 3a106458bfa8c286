import { CommonActions } from '@react-navigation/native';

import type { RouteParams, SharedRoute } from '@/core/services/routeParams';

import type { ScreenNavigation } from './screenProps';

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
