import { NavigationService } from '@/core/services/navigationService';
import type { RouteParams } from '@/core/services/routeParams';
import { openableRoutes } from '@/core/services/routes/openableRoutes';
import { readFields, readText } from '@/core/util/read';

import { authRoutes } from './routes';

const isOpenable = (route: string): route is keyof typeof openableRoutes => route in openableRoutes;

/**
 * Opens a screen when the page receives a `velumo:route` event. End-to-end tests and measurements use this to start at any
 * screen, with parameters that a link couldn't contain.
 */
export function listenForRoutes(): void {
  window.addEventListener('velumo:route', (event) => {
    const detail = readFields(event instanceof CustomEvent && event.detail);
    const route = readText(detail.route);
    const params = readFields(detail.parameters);
    if (isOpenable(route)) {
      NavigationService.navigate(route, params as RouteParams[typeof route]);
    } else if (route in authRoutes) {
      const target = { screen: 'AuthNavigator', params: { screen: route, params, initial: false } };
      NavigationService.navigationRef.navigate('AppNavigator', target, { pop: true });
    }
  });
}
