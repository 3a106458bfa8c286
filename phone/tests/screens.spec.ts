import { expect } from '@playwright/test';

import { authRoutes, sharedRoutes } from '../../app/routes';
import { sampleRouteParams } from '../../test/sampleRouteParams';
import type { TestRoute } from '../../test/sampleRouteParams';
import { test } from '../fixtures';
import type { Family } from '../tree';

const routes = Object.keys({ ...sharedRoutes, ...authRoutes }) as TestRoute[];
const GROUPS = 4;

/** Returns a function that recognises the outermost view of a screen. */
const isFrameOf =
  (route: string) =>
  ({ node: { props } }: Family) =>
    props.testID === route;

/**
 * The test waits until a screen shows no spinner. This screen is the only exception, because it contains all steps of the
 * registration side by side, and each step only loads when the member reaches it.
 */
const LOADS_LATER = 'RegisterV3';
const isBusy = ({ node: { props } }: Family) => props.accessibilityRole === 'progressbar' || props.accessibilityState?.busy;

/** React's internal record of a rendered element. */
interface Fiber {
  key: string | null;
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

/**
 * Returns the keys that several children of the same parent share. React confuses such children, but warns about it only in
 * development builds.
 */
function duplicateKeys(family: Family): string[] {
  let top = family.node.instance as Fiber;
  while (top.return) top = top.return;
  const found: string[] = [];
  const visit = (outer: Fiber) => {
    const keys = new Set<string>();
    for (let { child } = outer; child; child = child.sibling) {
      if (child.key !== null && keys.has(child.key)) found.push(child.key);
      if (child.key !== null) keys.add(child.key);
      visit(child);
    }
  };
  visit(top);
  return found;
}

for (let group = 0; group < GROUPS; group += 1) {
  test(`every screen shows its content without errors (${group + 1})`, async ({ openApp }) => {
    const phone = openApp({ member: '812' });
    await phone.waitFor('Artist Spotlight');
    await phone.waitForIdle();
    for (const route of routes.filter((_route, index) => index % GROUPS === group)) {
      await phone.open(route, sampleRouteParams[route]);
      await phone.waitForIdle(100);
      const seen = () => [...phone.screen.visibleViews()];
      await phone.waitFor(() => seen().some(isFrameOf(route)));
      await phone.waitFor(() => route === LOADS_LATER || !seen().some(isBusy));
      const [, view] = seen();
      expect(duplicateKeys(view!), route).toEqual([]);
      await phone.waitFor(() => phone.screen.unlabelled().length === 0);
      if (phone.screen.find('Coba lagi')) phone.addProblem('its content failed to load');
    }
  });
}
