import type { Page } from '@playwright/test';

import { authRoutes, sharedRoutes, tabBarHiddenRoutes } from '../app/routes';
import type { AuthRoute, SharedRoute } from '../core/services/routeParams';
import { expect, test } from './fixtures';
import type { App } from './fixtures';
import { routeSamples } from './routeSamples';

/** So many share one start of the app. */
const AT_ONCE = 20;

const routes = [...Object.keys(sharedRoutes), ...Object.keys(authRoutes)] as (SharedRoute | AuthRoute)[];
const groups = Array.from({ length: Math.ceil(routes.length / AT_ONCE) }, (_, index) => routes.slice(index * AT_ONCE, (index + 1) * AT_ONCE));

const tab = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true });

/** What the app has thrown or reported since. */
function listenForFailures(page: Page): string[] {
  const failures: string[] = [];
  page.on('pageerror', (error) => void failures.push(error.message));
  page.on('request', (request) => {
    if (request.url().endsWith('/errors')) failures.push(request.postData() ?? '');
  });
  return failures;
}

/** Not by the back button: some screens ask first. */
async function leave(app: App, route: string) {
  await app.goTo('ExploreScreen');
  await expect(app.screen(route), route).toHaveCount(0);
  await expect(app.screen('ExploreScreen'), route).toBeVisible();
}

test('the table has 141 routes, and 121 of them hide the tab bar', () => {
  expect([Object.keys(sharedRoutes).length, tabBarHiddenRoutes.size]).toEqual([141, 121]);
});

for (const group of groups) {
  const span = `from ${group[0]} to ${group.at(-1)}`;

  test(`screens are drawn with the tab bar where it belongs, and nothing fails, ${span}`, async ({ app, page }) => {
    const failures = listenForFailures(page);
    await app.openAt('812', 'ExploreScreen');
    for (const route of group) {
      await app.goTo(route, routeSamples[route]);
      await expect(app.screen(route), route).toBeVisible();
      await expect(tab(page), route).toBeVisible({ visible: route in sharedRoutes && !tabBarHiddenRoutes.has(route) });
      await leave(app, route);
      expect(failures, route).toEqual([]);
    }
  });
}
