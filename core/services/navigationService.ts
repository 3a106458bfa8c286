import { CommonActions, StackActions, createNavigationContainerRef } from '@react-navigation/native';
import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';

import { exitApp } from '@/core/platform/backButton';
import { isEqualObject } from '@/core/util/isEqualObject';

import type { RouteName, RouteParams } from './routeParams';

/** The root container attaches itself to it when it is drawn. */
const navigationRef = createNavigationContainerRef<RouteParams>();

type State = NavigationState | PartialState<NavigationState>;

/** The state of one tab's stack; none before the tab was drawn. */
function stackOf(tab: RouteName, state: State | undefined = navigationRef.getRootState()): State | undefined {
  for (const route of state?.routes ?? []) {
    const found = route.name === tab ? route.state : stackOf(tab, route.state ?? { routes: [] });
    if (found) return found;
  }
  return undefined;
}

/** Asked for again, it would lie above itself. */
export const isOpen = (front: { name: string; params?: object } | undefined, name: RouteName, params: object | undefined): boolean =>
  front?.name === name && isEqualObject(front.params ?? {}, params ?? {});

/** Navigation for code that isn't a screen. Nothing happens while no container is there. */
export const NavigationService = {
  navigationRef,

  /** Opens a route above the explore tab's first screen, whichever tab is in front. */
  navigate<K extends RouteName>(route: K, params?: RouteParams[K]): void {
    if (!navigationRef.isReady()) return;
    const stack = stackOf('ExploreStack');
    const target = { screen: route, params: params ?? {}, initial: false };
    // `navigate` doesn't look into inner navigators, so the whole way is written out. Without `pop`, a modal in front
    // would get a second set of tabs on top.
    const main = { screen: 'ExploreStack', params: stack ? undefined : target };
    navigationRef.navigate('AppNavigator', { screen: 'Main', params: main, pop: true }, { pop: true });
    if (!stack?.key) return;

    const front = stack.routes[stack.index ?? stack.routes.length - 1];
    if (isOpen(front, route, params)) return;
    // Pushed, because `navigate` would only hand new parameters to a record's screen that already shows another one.
    const open = stack.routes[0]?.name === route ? StackActions.popToTop() : StackActions.push(route, params ?? {});
    navigationRef.dispatch({ ...open, target: stack.key });
  },

  /** Opens a route above the screen in front. */
  push<K extends RouteName>(route: K, params?: RouteParams[K]): void {
    // Phones may still deliver the second tap of two to the screen that has just been covered.
    if (!navigationRef.isReady() || isOpen(navigationRef.getCurrentRoute(), route, params)) return;
    navigationRef.dispatch(StackActions.push(route, params ?? {}));
  },

  /** Opens the sign-in flow above everything else. */
  openSignIn(): void {
    if (!navigationRef.isReady()) return;
    navigationRef.navigate('AppNavigator', { screen: 'AuthNavigator' }, { pop: true });
  },

  /** Begins as the app does when it is opened. */
  startAnew(): void {
    if (!navigationRef.isReady()) return;
    navigationRef.reset({ index: 0, routes: [{ name: 'LoadingScreen' }] });
  },

  /** The sign-in flow for somebody who was signed out: the screens that they had open are gone. */
  startWithSignIn(): void {
    if (!navigationRef.isReady()) return;
    const routes = [{ name: 'Main' }, { name: 'AuthNavigator' }];
    navigationRef.reset({ index: 0, routes: [{ name: 'AppNavigator', state: { index: 1, routes } }] });
  },
};

/** Leaves the app's screen, as the phone's back button would. */
export function minimizeApp(): void {
  try {
    exitApp();
  } catch {
    // Not every system lets an app leave.
  }
}

interface NextRoute {
  name: RouteName;
  params?: object;
}

interface StackHandle {
  dispatch: (action: NavigationAction) => void;
  getState: () => Pick<NavigationState, 'routeNames'> | undefined;
}

/**
 * Replaces what a stack shows: `routeName` at the bottom, `actions` above it, the one at `index` in front. Only the first
 * tab has `ExploreScreen`; where a stack lacks the route, its own first screen is the bottom.
 */
export function resetAction(
  navigation: StackHandle,
  index = 0,
  actions: readonly NextRoute[] = [],
  routeName: RouteName = 'TimelineScreen',
): void {
  try {
    const routeNames = navigation.getState()?.routeNames ?? [];
    const bottom = routeNames.includes(routeName) ? routeName : (routeNames[0] ?? routeName);
    navigation.dispatch(CommonActions.reset({ index, routes: [{ name: bottom }, ...actions] }));
  } catch {
    // The stack may be gone by the time an answer asks for this.
  }
}
