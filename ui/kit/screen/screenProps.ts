import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';

import type { RouteName, RouteParams } from '@/core/services/routeParams';

/**
 * "popTo" goes back to a route that is already open in this stack, with new parameters. If the route isn't open, it replaces
 * this screen.
 */
type NavigateMode = 'navigate' | 'push' | 'replace' | 'popTo';

export type NavigateTo = <K extends RouteName>(route: K, parameters?: RouteParams[K], mode?: NavigateMode) => void;

/**
 * Reads one parameter of a route. `RouteParams` defines the names and types of the parameters. Returns the fallback if the
 * parameter is missing or falsy.
 */
export type GetParam<K extends RouteName> = <
  N extends keyof NonNullable<RouteParams[K]>,
  F extends NonNullable<RouteParams[K]>[N] | '' | null | undefined,
>(
  name: N,
  fallback: F,
) => NonNullable<NonNullable<RouteParams[K]>[N]> | F;

/**
 * Reads the parameters of a route, and returns them as props for the screen. Declare the argument's type with the name of the
 * route, so that the compiler checks the parameters: `(getParam: GetParam<'LikesScreen'>) => …`
 */
export type RouteParamMapper<D extends object> = (getParam: <V>(name: string, fallback: V) => V) => D;

/** React Navigation's `navigation` object. Screens use it for focus events, and for navigation that shouldn't be logged. */
export type ScreenNavigation = NavigationProp<ParamListBase>;
export type ScreenRoute = RouteProp<ParamListBase>;

/** The props that a navigator passes to its screens. Outside of a navigator, both are `undefined`. */
export interface NavigatorProps {
  navigation?: ScreenNavigation;
  route?: ScreenRoute;
}

/**
 * The props that `_enhancedNavigation` passes to every screen. It also passes `navigation` and `route`. Screens that need
 * these two must declare them, with the types `ScreenNavigation` and `ScreenRoute`.
 */
export interface EnhancedScreenProps {
  isLoading: boolean;
  /**
   * Set `isLeaveBlocked` while a request is running that can't be cancelled. The member then can't leave the screen until
   * the next call of `setLoading`.
   */
  setLoading: (isLoading: boolean, isLeaveBlocked?: boolean) => void;
  /**
   * Calls these functions when the screen closes. Use it in `componentDidMount`, for example with the functions that remove
   * listeners.
   */
  addCleanups: (...cleanups: readonly (() => void)[]) => void;
  /**
   * Calls `callback` each time the member comes back to the screen, but not when the screen opens. Use it in
   * `componentDidMount`, to load data again.
   */
  onRefocus: (callback: () => unknown) => void;
  navigateTo: NavigateTo;
  navigateBack: () => void;
  isUnmounted: () => boolean;
  /**
   * Returns false if the member has closed this screen or opened another one. The result of a request must then be shown in
   * another way, for example as an alert.
   */
  isInFront: () => boolean;
  /**
   * Closes this screen and all screens below it, except the first screen of the tab. Returns false if the member has already
   * opened another screen, which then stays open. If so, don't navigate any further.
   */
  popToTop: () => boolean;
  resetNavigation: (route: RouteName) => void;
}
