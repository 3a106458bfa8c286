import { CommonActions, StackActions, createNavigationContainerRef } from '@react-navigation/native';
import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';

import { exitApp } from '@/core/platform/backButton';
import { isEqualObject } from '@/core/util/isEqualObject';
import { subscribe } from '@/core/util/subscribe';

import { logScreen } from './analytics';
import { hasUnsavedInput } from './changes/unsavedInput';
import type { RouteName, RouteParams } from './routeParams';

/** The `ref` of the app's `NavigationContainer`. */
const navigationRef = createNavigationContainerRef<RouteParams>();

type NavigationListener = (isOtherScreen: boolean) => void;
const navigationListeners = new Set<NavigationListener>();
let visibleKey: string | undefined;
// When Android creates the screens again while the app keeps running, React Navigation forgets all listeners that were added
// after the first screen had opened. This one is added earlier.
navigationRef.addListener('state', () => {
  const previousKey = visibleKey;
  visibleKey = navigationRef.getCurrentRoute()?.key;
  navigationListeners.forEach((listener) => listener(visibleKey !== previousKey));
});

/**
 * Calls the listener after each navigation. `isOtherScreen` is false if the same screen is still visible, for example because
 * only its parameters have changed. Returns a function that removes the listener.
 */
export const onNavigated = (listener: NavigationListener): (() => void) => subscribe(navigationListeners, listener);

type State = NavigationState | PartialState<NavigationState>;

/** Returns the state of the explore tab's stack, or `undefined` if the tab hasn't been rendered yet. */
const exploreStack = (): State | undefined =>
  ['AppNavigator', 'Main', 'ExploreStack'].reduce<State | undefined>(
    (state, name) => state?.routes.find((route) => route.name === name)?.state,
    navigationRef.getRootState(),
  );

/**
 * Returns true if the current screen already shows this route with these parameters. Opening the route again would put a
 * copy on top.
 */
export const isRouteInFront = (
  front: { name: string; params?: object } | undefined,
  name: RouteName,
  params: object | undefined,
): boolean => front?.name === name && isEqualObject(front.params ?? {}, params ?? {});

export interface PushOptions {
  /** Logs the screen for analytics, like `navigateTo`. */
  isLogged?: boolean;
}

/** Navigation for code outside the screens. Nothing happens until the `NavigationContainer` is mounted. */
export const NavigationService = {
  navigationRef,

  /** Switches to the explore tab and opens a route there. */
  navigate<K extends RouteName>(route: K, params?: RouteParams[K]): void {
    if (!navigationRef.isReady()) return;
    const stack = exploreStack();
    const target = { screen: route, params: params ?? {}, initial: false };
    // React Navigation doesn't search nested navigators, so name every navigator that contains the stack. `pop` closes an
    // open modal. Without `pop`, a second copy of all tabs would open on top of the modal.
    const main = { screen: 'ExploreStack', params: stack ? undefined : target };
    navigationRef.navigate('AppNavigator', { screen: 'Main', params: main, pop: true }, { pop: true });
    if (!stack?.key) return;
    // Use `push`, which always opens a new screen. If the same route already shows another record, `navigate` would only
    // replace the parameters of that screen. If the screen in front already shows this record, replace it, so that "Back"
    // doesn't lead through copies of it. But keep it if the member has typed something there.
    const front = stack.routes.at(-1);
    const canReplace = isRouteInFront(front, route, params) && !hasUnsavedInput(front?.key);
    const open = canReplace ? StackActions.replace : StackActions.push;
    const action = stack.routes[0]?.name === route ? StackActions.popToTop() : open(route, params ?? {});
    navigationRef.dispatch({ ...action, target: stack.key });
  },

  /** Opens a route on top of the current screen. */
  push<K extends RouteName>(route: K, params?: RouteParams[K], { isLogged = false }: PushOptions = {}): void {
    // After a double tap, phones may send the second tap to the screen that has just been covered. So don't open the same
    // screen again.
    const front = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
    if (!front || isRouteInFront(front, route, params)) return;
    // Just after the start, the tabs haven't been rendered yet, and `push` would do nothing. `navigate` opens the route as soon
    // as the tabs are rendered.
    if (front.name === 'AppNavigator' || front.name === 'Main') NavigationService.navigate(route, params);
    else navigationRef.dispatch(StackActions.push(route, params ?? {}));
    if (isLogged) logScreen(route);
  },

  /** Restarts the app from its loading screen. */
  restart(): void {
    if (!navigationRef.isReady()) return;
    navigationRef.reset({ index: 0, routes: [{ name: 'LoadingScreen' }] });
  },

  /** Closes all screens and opens the sign-in flow, after a member was signed out. */
  resetToSignIn(): void {
    if (!navigationRef.isReady()) return;
    const routes = [{ name: 'Main' }, { name: 'AuthNavigator' }];
    navigationRef.reset({ index: 0, routes: [{ name: 'AppNavigator', state: { index: 1, routes } }] });
  },
};

/** Moves the app to the background, like Android's back button on the first screen. */
export function minimizeApp(): void {
  try {
    exitApp();
  } catch {
    // Not every system allows an app to move itself to the background.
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
 * Replaces all screens of a stack. `routeName` becomes the first screen, and `routesAbove` are opened on top of it. `index`
 * is the position of the visible screen, starting at 0. If the stack doesn't have the route `routeName`, the stack's own
 * first route is used instead. For example, `ExploreScreen` only exists in the explore tab.
 */
export function resetAction(
  navigation: StackHandle,
  index = 0,
  routesAbove: readonly NextRoute[] = [],
  routeName: RouteName = 'TimelineScreen',
): void {
  try {
    const routeNames = navigation.getState()?.routeNames ?? [];
    const bottom = routeNames.includes(routeName) ? routeName : (routeNames[0] ?? routeName);
    navigation.dispatch(CommonActions.reset({ index, routes: [{ name: bottom }, ...routesAbove] }));
  } catch {
    // If `resetAction` is called after a late response, the stack may no longer exist.
  }
}
