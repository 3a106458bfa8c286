import type { Page } from '@playwright/test';

import { authRoutes, sharedRoutes, tabBarHiddenRoutes } from '../app/routes';
import type { AuthRoute, SharedRoute } from '../core/services/routeParams';
import { FIRST_STEPS } from '../core/services/routes/firstSteps';
import { openableRoutes } from '../core/services/routes/openableRoutes';
import { sampleRouteParams } from '../test/sampleRouteParams';

import { expect, test } from './fixtures';
import type { App } from './fixtures';
import { compareWithNativeLayout } from './nativeLayout/compareWithNativeLayout';
import { clippedAtBottomBar, PHONES, targetsUnderBars, simulateSystemBars, overlappingTargets } from './touch';

/** Splits the screens into groups of similar size. Each group needs only one start of the app. */
function inGroups<T>(all: readonly T[]): T[][] {
  const count = Math.ceil(all.length / 20);
  return Array.from({ length: count }, (_, group) => all.filter((_item, index) => index % count === group));
}

const shared = Object.keys(sharedRoutes) as SharedRoute[];
const auth = Object.keys(authRoutes) as AuthRoute[];

const tab = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true });

/**
 * The app reports this error if a membership offer opens without `paymentSource`, the name of the previous screen. These
 * tests never pass `paymentSource`, so they ignore this error.
 */
const UNTRACKED = 'Untracked paymentSource';

/** Collects the errors that the page throws and those that the app reports, from now on. */
function listenForFailures(page: Page) {
  const thrown: string[] = [];
  const reported: string[] = [];
  page.on('pageerror', (error) => void thrown.push(error.message));
  page.on('request', (request) => {
    const report = request.url().endsWith('/telemetry/errors') ? (request.postData() ?? '') : UNTRACKED;
    if (!report.includes(UNTRACKED)) reported.push(report);
  });
  return { thrown, reported };
}

/** Returns a function that checks whether all requests to the service have ended. */
function trackPendingRequests(page: Page): () => boolean {
  const open = new Set<unknown>();
  page.on('request', (request) => {
    if (/\/v\d\//.test(request.url())) open.add(request);
  });
  page.on('requestfinished', (request) => void open.delete(request));
  page.on('requestfailed', (request) => void open.delete(request));
  return () => open.size === 0;
}

/** Leaves a screen by opening the explore screen. With the back button, some screens would ask for a confirmation. */
async function leave(app: App, route: string) {
  await app.goTo('ExploreScreen');
  await expect(app.screen(route), route).toHaveCount(0);
  await expect(app.screen('ExploreScreen'), route).toBeVisible();
}

for (const [index, group] of inGroups([...shared, ...auth]).entries()) {
  test(`every screen renders without errors or covered buttons, and has the same layout on phones (${index + 1})`, async ({
    app,
    page,
  }) => {
    const isIdle = trackPendingRequests(page);
    const failures = listenForFailures(page);
    await app.openAt('812', 'ExploreScreen');
    for (const route of group) {
      await app.goTo(route, sampleRouteParams[route]);
      await expect(app.screen(route), route).toBeVisible();
      await expect(tab(page), route).toBeVisible({ visible: route in sharedRoutes && !tabBarHiddenRoutes.has(route) });
      await expect.poll(isIdle, route).toBe(true);
      for (const phone of PHONES) {
        await simulateSystemBars(page, phone);
        await expect.poll(() => targetsUnderBars(page, phone), `${route}, ${phone}`).toEqual([]);
        await expect.poll(() => clippedAtBottomBar(page, phone), `${route}, ${phone}`).toEqual([]);
      }
      await expect.poll(() => overlappingTargets(page), route).toEqual([]);
      expect(await compareWithNativeLayout(app.screen(route)), route).toEqual([]);
      await leave(app, route);
      expect(failures, route).toEqual({ thrown: [], reported: [] });
    }
  });
}

/** Screens that close by themselves if the link contains no id, because they have nothing to show. */
const closesWithoutId: readonly SharedRoute[] = [
  'CollaborationPreview',
  'RewardScreen',
  'ClaimAlbumList',
  'ClaimSessionList',
  'ClaimRewardForm',
  'ClaimRewardScreen',
];
/** Screens that close by themselves if the link contains an unknown category. */
const closesOnInvalidLink: readonly SharedRoute[] = ['VmListScreen'];

/** Some screens need data that a link can't contain. This maps each of them to the screen that opens instead. */
const openedInstead: Partial<Record<SharedRoute, SharedRoute>> = {
  ...FIRST_STEPS,
  // Links open profiles without the tab bar.
  ProfileScreen: 'ProfileScreenNoTab',
  ChatRoomScreen: 'ChatScreen',
  GroupDetailScreen: 'ChatScreen',
  NewGroupChatScreen: 'ChatScreen',
  ChooseAdminGroup: 'ChatScreen',
};

for (const [index, group] of inGroups(shared).entries()) {
  test(`links with missing or invalid parameters don't break any screen (${index + 1})`, async ({ app, control, page }) => {
    const parametersOf = (route: SharedRoute) => Object.keys(openableRoutes[route]);
    const result = Object.fromEntries(group.map((route) => [`to-${route}`, { screen: route, payloadKey: parametersOf(route) }]));
    await control.mock({
      path: '/v1/settings/detail',
      query: { key_name: 'mapping_screen' },
      times: 0,
      body: { code: 200, message: 'OK', result },
    });
    const { thrown } = listenForFailures(page);
    await app.openAt('812', 'ExploreScreen');
    for (const route of group) {
      const opened = openedInstead[route] ?? route;
      const invalid = parametersOf(route).map(() => '{"-1": null');
      for (const path of new Set([`to-${route}`, [`to-${route}`, ...invalid].join('/')])) {
        await app.phone('link', { path });
        const isLeaving = closesOnInvalidLink.includes(route) || (closesWithoutId.includes(route) && path === `to-${route}`);
        await expect(app.screen(isLeaving ? 'ExploreScreen' : opened), path).toBeVisible();
        await leave(app, opened);
        expect(thrown, path).toEqual([]);
      }
    }
  });
}
