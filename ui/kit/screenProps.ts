import type { ApiEnvelope, Answer, NoAnswer } from '@/core/api/envelope';
import type { Endpoint } from '@/core/api/endpoint';
import type { RouteName, RouteParams } from '@/core/services/routeParams';

/**
 * One request of a screen. A refused request never settles the promise and never runs the callback; one without an
 * answer gives `NO_ANSWER`. With `raw` the whole answer comes back, refusals included: ask `outcomeOf` how it went.
 */
export interface Dispatch {
  <P, R>(
    endpoint: Endpoint<P, R>,
    parameters: P,
    callback: ((answer: ApiEnvelope<R>) => unknown) | undefined,
    raw: true,
    showLoading?: boolean,
  ): Promise<Answer<R>>;
  <P, R>(
    endpoint: Endpoint<P, R>,
    parameters?: P,
    callback?: (result: R) => unknown,
    raw?: false,
    showLoading?: boolean,
  ): Promise<R | NoAnswer>;
}

export type NavigateMode = 'navigate' | 'push' | 'replace';

export type NavigateTo = <K extends RouteName>(route: K, parameters?: RouteParams[K], mode?: NavigateMode) => void;

/** Reads one route parameter; a missing or falsy one gives the fallback. */
export type GetParam = <V>(name: string, fallback: V) => V;
export type RouteParamMapper<D extends object> = (getParam: GetParam) => D;

/** What the wrapper gives every screen. */
export interface EnhancedScreenProps {
  isLoading: boolean;
  setLoading: (isLoading: boolean) => void;
  dispatch: Dispatch;
  navigateTo: NavigateTo;
  navigateBack: () => void;
  popToTop: () => void;
  resetNavigation: (route: RouteName) => void;
}
