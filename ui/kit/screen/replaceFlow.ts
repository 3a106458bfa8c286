import { CommonActions } from '@react-navigation/native';

import type { RouteParams, SharedRoute } from '@/core/services/routeParams';

import type { ScreenNavigation, ScreenRoute } from './screenProps';

type Next = { [K in SharedRoute]: { name: K; params?: RouteParams[K] } }[SharedRoute];

interface Screen {
  navigation: ScreenNavigation;
  /** The navigator passes this prop to every screen. */
  route?: ScreenRoute;
}

/**
 * Closes the steps of a purchase. Then opens `screens` above the first screen of the tab, with the last one in front. If the
 * member has opened other screens above the purchase, those stay in front.
 */
export function replaceFlow({ navigation, route }: Screen, ...screens: readonly Next[]): void {
  navigation.dispatch(({ routes }) => {
    const existing = routes.map(({ key, name, params }) => ({ key, name, params }));
    const first = existing.slice(0, 1);
    const index = existing.findIndex(({ key }) => key === route?.key);
    const over = index < 0 ? [] : existing.slice(index + 1);
    // In the profile tab, the first screen is already the profile.
    const above = first[0]?.name === screens[0]?.name ? screens.slice(1) : screens;
    return CommonActions.reset({ index: above.length + over.length, routes: [...first, ...above, ...over] });
  });
}
