import { CommonActions } from '@react-navigation/native';

import { logScreen } from '@/core/services/analytics';
import { hasUnsavedInput } from '@/core/services/changes/unsavedInput';
import type { RouteParams, SharedRoute } from '@/core/services/routeParams';

import type { ScreenNavigation } from './screenProps';

type NextScreen = { [K in SharedRoute]: { name: K; params?: RouteParams[K] } }[SharedRoute];

/**
 * Call this at the end of a purchase or another process with several screens. Closes all screens except the first one of the
 * tab, and opens `screens` in their place, with the last one on top.
 *
 * If the member has started the purchase from an unfinished form, this form also stays open, below `screens`.
 */
export function replaceFlow({ navigation }: { navigation: ScreenNavigation }, ...screens: readonly NextScreen[]): void {
  navigation.dispatch(({ routes }) => {
    const existing = routes.map(({ key, name, params }) => ({ key, name, params }));
    const first = existing.slice(0, 1);
    // A purchase may contain forms, for example the registration for a live session. Close these forms, because the purchase
    // has ended. Only keep the forms below the membership offer, or below the list of orders, which replaces the offer after
    // an order was placed.
    const start = existing.findIndex(({ name }) => name === 'MembershipScreen' || name === 'PaymentHistory');
    const unsavedForms = existing.slice(1, Math.max(1, start)).filter(({ key }) => hasUnsavedInput(key));
    // In the profile tab, the first screen is already the profile. So don't open the profile a second time.
    const newRoutes = first[0]?.name === screens[0]?.name ? screens.slice(1) : screens;
    return CommonActions.reset({
      index: unsavedForms.length + newRoutes.length,
      routes: [...first, ...unsavedForms, ...newRoutes],
    });
  });
  screens.forEach(({ name }) => logScreen(name));
}
