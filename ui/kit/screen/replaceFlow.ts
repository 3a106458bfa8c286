import { CommonActions } from '@react-navigation/native';

import type { RouteParams, SharedRoute } from '@/core/services/routeParams';

import type { ScreenNavigation, ScreenRoute } from './screenProps';

type Next = { [K in SharedRoute]: { name: K; params?: RouteParams[K] } }[SharedRoute];

interface Screen {
  navigation: ScreenNavigation;
  /** The navigator gives every screen its own. */
  route?: ScreenRoute;
}

/**
 * The steps of a purchase go, and these open above the tab's first screen, the last one in front. What the member has
 * opened over the purchase meanwhile stays over them.
 */
export function replaceFlow({ navigation, route }: Screen, ...screens: readonly Next[]): void {
  navigation.dispatch(({ routes }) => {
    const kept = routes.map(({ key, name, params }) => ({ key, name, params }));
    const first = kept.slice(0, 1);
    const place = kept.findIndex(({ key }) => key === route?.key);
    const over = place < 0 ? [] : kept.slice(place + 1);
    // The profile's own tab has it already.
    const above = first[0]?.name === screens[0]?.name ? screens.slice(1) : screens;
    return CommonActions.reset({ index: above.length + over.length, routes: [...first, ...above, ...over] });
  });
}
