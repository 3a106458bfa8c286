import { test as base, expect } from '@playwright/test';
import type { Locator, Page, Route } from '@playwright/test';

import type { RouteParams } from '../core/services/routeParams';
import { Control } from '../test/control';
import type { TestRoute } from '../test/sampleRouteParams';
import { withService } from '../test/withService';

export { expect };
export type { Control };

export interface App {
  /** Opens the app as a guest, or where it was. */
  open(path?: string): Promise<void>;
  /** Opens the app on a phone on which this member has signed in before. */
  openAs(idUser: string, path?: string): Promise<void>;
  /**
   * Opens the app for this member, or for a guest, and goes straight to a screen, with parameters of any kind but
   * functions. Back leads from it to the tab's first screen.
   */
  openAt<K extends TestRoute>(idUser: string | null, route: K, parameters?: RouteParams[K]): Promise<void>;
  /** Goes to a screen of the app that is open. */
  goTo<K extends TestRoute>(route: K, parameters?: RouteParams[K]): Promise<void>;
  /** The frame of a screen, by its route name. */
  screen(route: string): ReturnType<Page['getByTestId']>;
  /** An event of the phone: "push", "link", "back", "network". */
  phone(event: string, detail?: unknown): Promise<void>;
}

/** Without parameters, members reach these by their tab. */
const TABS: Partial<Record<TestRoute, RegExp>> = {
  ExploreScreen: /^Home/,
  TimelineScreen: /^Feed/,
  NotificationScreen: /^Notifications/,
  ProfileScreen: /^Profile/,
};

/** Drives the app in a page. */
export function appIn(page: Page, url: string): App {
  const app: App = {
    async open(path = '/') {
      await page.goto(path);
    },
    async openAs(idUser, path = '/') {
      await remember(idUser);
      await page.goto(path);
    },
    async openAt(idUser, route, parameters) {
      await remember(idUser);
      await page.goto('/');
      await app.screen('ExploreScreen').waitFor();
      const tab = parameters ? undefined : TABS[route];
      if (tab) await page.getByRole('tab', { name: tab }).click();
      else await app.goTo(route, parameters);
      await app.screen(route).waitFor();
    },
    goTo: (route, parameters) => app.phone('route', { route, parameters }),
    screen: (route) => page.getByTestId(route),
    async phone(event, detail) {
      await page.evaluate(([name, data]) => window.dispatchEvent(new CustomEvent(`velumo:${name}`, { detail: data })), [
        event,
        detail,
      ] as const);
    },
  };

  /** An empty page of the same origin: the phone's storage is there before the app starts. */
  async function remember(idUser: string | null) {
    await page.goto(`${url}/__control/members`);
    await page.evaluate((id) => {
      if (id) window.localStorage.setItem('@velumo:user:id', id);
      else window.localStorage.removeItem('@velumo:user:id');
    }, idUser);
  }
  return app;
}

/** Takes the first ones of these requests. The route itself stays: a request that begins just as a page's last one ends hangs. */
function interceptFirst(page: Page, url: RegExp, times: number, handle: (route: Route) => unknown): Promise<unknown> {
  let count = 0;
  return page.route(url, async (route) => {
    if (count >= times) return route.fallback();
    count += 1;
    await handle(route);
  });
}

/**
 * Lets the service do what these requests ask for, and keeps its answers back until the function that it gives is
 * called: a late answer then comes late however busy the machine is. `times` holds only the first ones.
 */
export async function delayResponses(page: Page, url: RegExp, times = Infinity): Promise<() => Promise<void>> {
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  const pending: Promise<void>[] = [];
  const delay = async (route: Route) => {
    const response = await route.fetch().catch(() => null);
    await isReleased;
    // By now the app may have given the request up.
    await (response ? route.fulfill({ response }) : route.abort()).catch(() => undefined);
  };
  await interceptFirst(page, url, times, (route) => void pending.push(delay(route)));
  return async () => {
    release();
    await Promise.all(pending);
    // Until the app has drawn what it makes of them.
    await page.evaluate(() => new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), 200)));
  };
}

/** Lets the service do what these requests ask for, and loses its answers. */
export const dropResponses = (page: Page, url: RegExp, times = 1): Promise<unknown> =>
  interceptFirst(page, url, times, async (route) => {
    await route.fetch();
    await route.abort();
  });

export const test = base.extend<{ control: Control; app: App }, { service: string; gallery: string }>({
  service: [({}, use) => withService(process.env.VELUMO_APP, use), { scope: 'worker' }],
  gallery: [({}, use) => withService(process.env.VELUMO_GALLERY, use), { scope: 'worker' }],
  baseURL: ({ service }, use) => use(service),
  control: async ({ baseURL }, use) => {
    const control = new Control(baseURL ?? '');
    await control.reset();
    await use(control);
  },
  // People hold what they press for about a tenth of a second: a click that takes no time also reaches what is deaf to them.
  page: async ({ page }, use) => {
    const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
    const { click } = locators;
    locators.click = function (options) {
      return click.call(this, { delay: 90, ...options });
    };
    await use(page);
    locators.click = click;
  },
  app: ({ page, control }, use) => use(appIn(page, control.url)),
});

/** Walks through the gallery of the kit and the widgets. */
export const galleryTest = test.extend<object>({
  baseURL: ({ gallery }, use) => use(gallery),
});
