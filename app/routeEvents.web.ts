import { NavigationService } from '@/core/services/navigationService';
import type { RouteParams } from '@/core/services/routeParams';
import { openableRoutes } from '@/core/services/routes/openableRoutes';
import { readFields, readText } from '@/core/util/read';

import { authRoutes } from './routes';

const isOpenable = (route: string): route is keyof typeof openableRoutes => route in openableRoutes;

/** Walks and measurements begin at the screen that they are about: they name its route, and parameters that no link could carry. */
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
