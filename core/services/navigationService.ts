import { CommonActions, StackActions, createNavigationContainerRef } from '@react-navigation/native';
import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';

import { exitApp } from '@/core/platform/backButton';
import { isEqualObject } from '@/core/util/isEqualObject';
import { subscribe } from '@/core/util/subscribe';

import { logScreen } from './analytics';
import type { RouteName, RouteParams } from './routeParams';

/** The `ref` of the app's `NavigationContainer`. */
const navigationRef = createNavigationContainerRef<RouteParams>();

const navigationListeners = new Set<() => void>();
// When Android creates the screens again while the app keeps running, React Navigation forgets all listeners that were added
// after the first screen had opened. This one is added earlier.
navigationRef.addListener('state', () => navigationListeners.forEach((listener) => listener()));

/** Calls the listener each time another screen or tab has opened. Returns a function that removes the listener. */
export const onNavigated = (listener: () => void): (() => void) => subscribe(navigationListeners, listener);

type State = NavigationState | PartialState<NavigationState>;

/** Returns the state of a tab's stack, or `undefined` if the tab hasn't been rendered yet. */
function stackOf(tab: RouteName, state: State | undefined = navigationRef.getRootState()): State | undefined {
  for (const route of state?.routes ?? []) {
    const found = route.name === tab ? route.state : stackOf(tab, route.state ?? { routes: [] });
    if (found) return found;
  }
  return undefined;
}

/**
 * Returns true if the current screen already shows this route with these parameters. Opening the route again would put a
 * copy on top.
 */
export const isRouteInFront = (
  front: { name: string; params?: object } | undefined,
  name: RouteName,
  params: object | undefined,
): boolean => front?.name === name && isEqualObject(front.params ?? {}, params ?? {});

/**
 * Returns the number of chats that are open on top of the chat list. Returns `undefined` if the list isn't open, or if another
 * kind of screen covers it.
 */
function countChatsAboveList(routes: readonly { name: string }[]): number | undefined {
  const above = routes.slice(routes.findLastIndex(({ name }) => name === 'ChatScreen') + 1);
  return above.length < routes.length && above.every(({ name }) => name === 'ChatRoomScreen') ? above.length : undefined;
}

/**
 * The screens that the app may close by itself if a notification or a link has opened them. They contain no forms. If the
 * member is writing a comment there, `protectScreen` keeps them open.
 */
const CLOSABLE: readonly string[] = [
  'AdRequests',
  'AdsDetailScreenNoTab',
  'ChatScreen',
  'CollaborationPreview',
  'FeedDetailScreen',
  'NotificationScreen',
  'PaymentHistory',
  'ProfileScreenNoTab',
  'SessionDetail',
  'SubmissionPreview',
  'VoucherListScreen',
] satisfies RouteName[];

/** The keys of the screens that a notification or a link has opened. */
const targetKeys = new Set<string | undefined>();

/** One object for each unsaved input, because a screen can contain several. */
const unsavedInputs = new Set<{ routeKey: string | undefined }>();

/**
 * Call this when a screen contains unsaved input, so that the app doesn't close the screen by itself. Returns a function that
 * must be called when the input was sent or deleted.
 */
export const protectScreen = (routeKey: string | undefined): (() => void) => subscribe(unsavedInputs, { routeKey });

/** Returns true if the screen with this route key contains unsaved input. */
export const isProtected = (key: string | undefined): boolean => [...unsavedInputs].some(({ routeKey }) => routeKey === key);

const isClosable = ({ key, name }: { key?: string; name: string }): boolean =>
  targetKeys.has(key) && CLOSABLE.includes(name) && !isProtected(key);

/**
 * Call this after a notification or a link has opened a new screen. "Back" must lead to the previous screen, but not through
 * all screens that earlier notifications and links have opened. So this function closes those below the previous screen.
 *
 * Screens that the member has opened without a notification or link stay open, and so do the screens below them. There is one
 * exception: if the new screen is the chat list, chats that the member has opened from an earlier chat list are closed
 * together with that list.
 */
function closeEarlierTargets(): void {
  const stack = stackOf('ExploreStack');
  if (stack?.stale !== false) return;
  const [previous, latest] = stack.routes.slice(-2);
  if (!previous || !latest) return;
  targetKeys.add(latest.key);
  if (!targetKeys.has(previous.key)) return;
  const below = stack.routes.slice(0, -2);
  const end = below.length - ((latest.name === 'ChatScreen' && countChatsAboveList(below)) || 0);
  const start = below.slice(0, end).findLastIndex((route) => !isClosable(route)) + 1;
  if (start === end) return;
  const routes = [...below.slice(0, start), previous, latest];
  navigationRef.dispatch({ ...CommonActions.reset({ ...stack, routes, index: start + 1 }), target: stack.key });
}

/**
 * Call this after a screen has replaced another one. If a notification or a link had opened the old screen, the app may also
 * close the new one by itself.
 */
export function passOnTarget(oldKey: string, newKey: string | undefined): void {
  if (targetKeys.has(oldKey)) targetKeys.add(newKey);
}

type ReopenListener = (wasVisible: boolean) => unknown;
const reopenListeners = new Set<ReopenListener>();

/**
 * Calls the listener when a notification or a link leads to this screen while it is already open. There is probably something
 * new, so the screen should load its data again. `wasVisible` is false if the member was in another tab. Returns a function
 * that removes the listener.
 */
export const onReopened = (screen: { isFocused: () => boolean } | undefined, listener: ReopenListener): (() => void) =>
  subscribe(reopenListeners, (wasVisible) => screen?.isFocused() && listener(wasVisible));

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
    const visible = navigationRef.getCurrentRoute()?.key;
    const stack = stackOf('ExploreStack');
    const target = { screen: route, params: params ?? {}, initial: false };
    // React Navigation doesn't search nested navigators, so name every navigator that contains the stack. `pop` closes an
    // open modal. Without `pop`, a second copy of all tabs would open on top of the modal.
    const main = { screen: 'ExploreStack', params: stack ? undefined : target };
    navigationRef.navigate('AppNavigator', { screen: 'Main', params: main, pop: true }, { pop: true });
    if (!stack?.key) return;

    const front = stack.routes[stack.index ?? stack.routes.length - 1];
    // If the chat list is open and only chats cover it, close these chats. Otherwise, each notification about a message would
    // open another chat list.
    const chats = route === 'ChatScreen' ? countChatsAboveList(stack.routes) : undefined;
    if (chats) {
      navigationRef.dispatch({ ...StackActions.pop(chats), target: stack.key });
      return;
    }
    if (chats === 0 || isRouteInFront(front, route, params)) {
      // Wait until the screen has the focus.
      setTimeout(() => reopenListeners.forEach((listener) => listener(front?.key === visible)));
      return;
    }
    // Use `push`, which always opens a new screen. If the same route already shows another record, `navigate` would only
    // replace the parameters of that screen.
    const isFirst = stack.routes[0]?.name === route;
    const open = isFirst ? StackActions.popToTop() : StackActions.push(route, params ?? {});
    navigationRef.dispatch({ ...open, target: stack.key });
    if (!isFirst) closeEarlierTargets();
  },

  /** Opens a route on top of the current screen. */
  push<K extends RouteName>(route: K, params?: RouteParams[K], { isLogged = false }: PushOptions = {}): void {
    // After a double tap, phones may send the second tap to the screen that has just been covered. So don't open the same
    // screen again.
    if (!navigationRef.isReady() || isRouteInFront(navigationRef.getCurrentRoute(), route, params)) return;
    navigationRef.dispatch(StackActions.push(route, params ?? {}));
    if (isLogged) logScreen(route);
  },

  /** Opens the sign-in flow on top of all other screens. */
  openSignIn(): void {
    if (!navigationRef.isReady()) return;
    navigationRef.navigate('AppNavigator', { screen: 'AuthNavigator' }, { pop: true });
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
