import { CommonActions } from '@react-navigation/native';

import { logScreen } from '@/core/services/analytics';
import { hasUnsavedInput } from '@/core/services/changes/unsavedInput';
import type { RouteParams, SharedRoute } from '@/core/services/routeParams';

import type { ScreenNavigation, ScreenRoute } from './screenProps';

type NextScreen = { [K in SharedRoute]: { name: K; params?: RouteParams[K] } }[SharedRoute];

interface Screen {
  navigation: ScreenNavigation;
  /**
   * The calling screen's own `route` prop. If it is missing, `replaceFlow` also closes the screens that the member has opened
   * above the calling screen.
   */
  route?: ScreenRoute;
}

/**
 * Call this at the end of a purchase or another process with several screens. Closes the calling screen and all screens
 * below it, except the first screen of the tab. Opens `screens` in their place, with the last one on top. If the member has
 * already opened other screens above the calling screen, those stay in front.
 *
 * If the member has started the purchase from an unfinished form, this form also stays open, below `screens`.
 */
export function replaceFlow({ navigation, route }: Screen, ...screens: readonly NextScreen[]): void {
  navigation.dispatch(({ routes }) => {
    const existing = routes.map(({ key, name, params }) => ({ key, name, params }));
    const first = existing.slice(0, 1);
    const index = existing.findIndex(({ key }) => key === route?.key);
    const laterRoutes = index < 0 ? [] : existing.slice(index + 1);
    const earlierRoutes = index < 0 ? existing : existing.slice(0, index);
    // A purchase may contain forms, for example the registration for a live session. Close these forms, because the purchase
    // has ended. Only keep the forms below the membership offer, or below the list of orders, which replaces the offer after
    // an order was placed.
    const start = earlierRoutes.findIndex(({ name }) => name === 'MembershipScreen' || name === 'PaymentHistory');
    const unsavedForms = earlierRoutes.slice(1, Math.max(1, start)).filter(({ key }) => hasUnsavedInput(key));
    // In the profile tab, the first screen is already the profile. So don't open the profile a second time.
    const newRoutes = first[0]?.name === screens[0]?.name ? screens.slice(1) : screens;
    return CommonActions.reset({
      index: unsavedForms.length + newRoutes.length + laterRoutes.length,
      routes: [...first, ...unsavedForms, ...newRoutes, ...laterRoutes],
    });
  });
  screens.forEach(({ name }) => logScreen(name));
}
