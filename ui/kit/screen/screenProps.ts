import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';

import type { ApiEnvelope, ApiResult, NoResponse } from '@/core/api/envelope';
import type { Endpoint } from '@/core/api/endpoint';
import type { RouteName, RouteParams, SharedRoute } from '@/core/services/routeParams';

/**
 * Screens use `sendRequest` and `sendForm` instead. Only the start, sign-in and registration send with this, and always with
 * `raw`: the whole answer comes back, refusals included. Without `raw` a refused request never settles the promise and
 * never runs the callback. One without an answer gives `NO_RESPONSE`.
 */
export interface Dispatch {
  <P, R>(
    endpoint: Endpoint<P, R>,
    parameters: P,
    callback: ((response: ApiEnvelope<R>) => unknown) | undefined,
    raw: true,
    showLoading?: boolean,
  ): Promise<ApiResult<R>>;
  <P, R>(
    endpoint: Endpoint<P, R>,
    parameters?: P,
    callback?: (result: R) => unknown,
    raw?: false,
    showLoading?: boolean,
  ): Promise<R | NoResponse>;
}

/** "popTo" goes back to a route that is already open in this stack, with new parameters. */
type NavigateMode = 'navigate' | 'push' | 'replace' | 'popTo';

export type NavigateTo = <K extends RouteName>(route: K, parameters?: RouteParams[K], mode?: NavigateMode) => void;

/** Reads one parameter of a route, under the name and type that it has there; a missing or falsy one gives the fallback. */
export type GetParam<K extends RouteName> = <
  N extends keyof NonNullable<RouteParams[K]>,
  F extends NonNullable<RouteParams[K]>[N] | '' | null | undefined,
>(
  name: N,
  fallback: F,
) => NonNullable<NonNullable<RouteParams[K]>[N]> | F;

/** A screen's own names its route: `(getParam: GetParam<'LikesScreen'>) => …` */
export type RouteParamMapper<D extends object> = (getParam: <V>(name: string, fallback: V) => V) => D;

/** The navigator's own handle, for what the wrapper doesn't offer: focus, and moves that leave no trace. */
export type ScreenNavigation = NavigationProp<ParamListBase>;
export type ScreenRoute = RouteProp<ParamListBase>;

/** What the wrapper gives every screen; screens that use them add `navigation: ScreenNavigation`, `route: ScreenRoute`. */
export interface EnhancedScreenProps {
  isLoading: boolean;
  /** While it `isLeaveBlocked`, no way back leaves the screen: what is being sent can't be called back. */
  setLoading: (isLoading: boolean, isLeaveBlocked?: boolean) => void;
  dispatch: Dispatch;
  navigateTo: NavigateTo;
  navigateBack: () => void;
  isUnmounted: () => boolean;
  /** Whether the member has left the screen, or is on another one: what an answer brings then has to be told in another way. */
  isUnfocused: () => boolean;
  /**
   * Back to the tab's first screen. Whoever is away stays where they are: only this screen goes, with the `steps` that led
   * to it, and nothing may follow. Then it gives false.
   */
  popToTop: (...steps: readonly SharedRoute[]) => boolean;
  resetNavigation: (route: RouteName) => void;
}
