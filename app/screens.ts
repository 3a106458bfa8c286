import type { ComponentType } from 'react';

import type { SharedRoute } from '@/core/services/routeParams';
import ExploreScreen from '@/features/explore/ExploreScreen';

import { afterTabs, lazyScreen } from './lazyScreen';
import { authRoutes, sharedRoutes } from './routes';
import type { Route } from './routes';

const componentsOf = <K extends string>(routes: Record<K, Route>) =>
  (Object.keys(routes) as K[]).map((name) => ({ name, component: lazyScreen(routes[name].load) }));

const shared = componentsOf(sharedRoutes);

/** Returns all screens of a tab's stack. The stack starts with its first screen, so `first` has to come first. */
export const tabScreens = (first: 'ExploreScreen' | SharedRoute): readonly { name: string; component: ComponentType }[] => {
  const own = shared.filter(({ name }) => name === first);
  const others = shared.filter(({ name }) => name !== first);
  return own.length ? [...own, ...others] : [{ name: first, component: afterTabs(ExploreScreen) }, ...others];
};

/**
 * `BrowserScreenNoTab` is included because a web page that is opened during the sign-in must cover the sign-in flow. The
 * tabs, which also have this screen, are below that flow.
 */
export const authScreens = componentsOf({ ...authRoutes, BrowserScreenNoTab: sharedRoutes.BrowserScreenNoTab });
