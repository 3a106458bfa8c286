import type { ComponentType } from 'react';

import type { SharedRoute } from '@/core/services/routeParams';
import ExploreScreen from '@/features/explore/ExploreScreen';

import { afterTabs, lazyScreen } from './lazyScreen';
import { authRoutes, sharedRoutes } from './routes';
import type { Route } from './routes';

const componentsOf = <K extends string>(routes: Record<K, Route>) =>
  (Object.keys(routes) as K[]).map((name) => ({ name, component: lazyScreen(routes[name].load) }));

const shared = componentsOf(sharedRoutes);

const exploreScreen = { name: 'ExploreScreen', component: afterTabs(ExploreScreen) };

/** Returns all screens of a tab's stack. `first` comes first in the list, because a stack starts with its first screen. */
export const tabScreens = (first: 'ExploreScreen' | SharedRoute): readonly { name: string; component: ComponentType }[] => [
  ...[exploreScreen, ...shared].filter(({ name }) => name === first),
  ...shared.filter(({ name }) => name !== first),
];

/**
 * The screens of the sign-in flow, which covers the tabs. This flow needs its own `BrowserScreenNoTab`. Otherwise, a web page
 * that is opened during the sign-in would open in a tab, where the member couldn't see it.
 */
export const authScreens = componentsOf({ ...authRoutes, BrowserScreenNoTab: sharedRoutes.BrowserScreenNoTab });
