import type { ComponentType } from 'react';

import type { SharedRoute } from '@/core/services/routeParams';
import ExploreScreen from '@/features/explore/ExploreScreen';

import { afterTabs, lazyScreen } from './lazyScreen';
import { authRoutes, sharedRoutes } from './routes';
import type { Route } from './routes';

const componentsOf = <K extends string>(routes: Record<K, Route>) =>
  (Object.keys(routes) as K[]).map((name) => ({ name, component: lazyScreen(routes[name].load) }));

const shared = componentsOf(sharedRoutes);

/** A tab's routes: its own screen first, then every other one of the table. */
export const tabScreens = (first: 'ExploreScreen' | SharedRoute): readonly { name: string; component: ComponentType }[] => {
  const own = shared.filter(({ name }) => name === first);
  const others = shared.filter(({ name }) => name !== first);
  return own.length ? [...own, ...others] : [{ name: first, component: afterTabs(ExploreScreen) }, ...others];
};

/** A web page that is opened while somebody signs in lies over that flow: the tabs with theirs are below it. */
export const authScreens = componentsOf({ ...authRoutes, BrowserScreenNoTab: sharedRoutes.BrowserScreenNoTab });
