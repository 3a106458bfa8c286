import { test as base, expect } from '@playwright/test';
import type { Locator, Page, Route } from '@playwright/test';

import type { RouteParams } from '../core/services/routeParams';
import { Control } from '../test/control';
import type { TestRoute } from '../test/sampleRouteParams';
import { withService } from '../test/withService';

import { waitForRendering } from './page';

export { expect };
export type { Control };

export interface App {
  /** Opens the app. The user is a guest, unless a member has already signed in during this test. */
  open(path?: string): Promise<void>;
  /** Opens the app with this member already signed in. */
  openAs(idUser: string, path?: string): Promise<void>;
  /**
   * Opens a screen for this member, or for a guest if `idUser` is null. The parameters can contain anything except
   * functions. Going back from this screen leads to Explore, or to `LoginScreen` if the screen belongs to the sign-in or the
   * registration.
   */
  openAt<K extends TestRoute>(idUser: string | null, route: K, parameters?: RouteParams[K]): Promise<void>;
  /** Opens a screen in the running app. */
  goTo<K extends TestRoute>(route: K, parameters?: RouteParams[K]): Promise<void>;
  /** Finds a screen by its route name. */
  screen(route: string): ReturnType<Page['getByTestId']>;
  /** Simulates an event of the phone: "push", "link", "back" or "network". */
  phone(event: string, detail?: unknown): Promise<void>;
}

/**
 * The tabs that show these screens. `openAt` presses the tab if the test passes no parameters. With parameters, it opens the
 * screen directly, because a tab can't pass them on.
 */
const TABS: Partial<Record<TestRoute, RegExp>> = {
  ExploreScreen: /^Home/,
  TimelineScreen: /^Feed/,
  NotificationScreen: /^Notifications/,
  ProfileScreen: /^Profile/,
};

/** Returns functions that control the app in this page. */
export function appIn(page: Page, url: string): App {
  const app: App = {
    async open(path = '/') {
      await page.goto(path);
    },
    async openAs(idUser, path = '/') {
      await storeSignedInMember(idUser);
      await page.goto(path);
    },
    async openAt(idUser, route, parameters) {
      await storeSignedInMember(idUser);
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

  /**
   * Stores the id of the signed-in member. The app reads this id only at its start. So this function opens another page of
   * the same origin, and stores the id there before the app opens.
   */
  async function storeSignedInMember(idUser: string | null) {
    await page.goto(`${url}/__control/members`);
    await page.evaluate((id) => {
      if (id) window.localStorage.setItem('@velumo:user:id', id);
      else window.localStorage.removeItem('@velumo:user:id');
    }, idUser);
  }
  return app;
}

/**
 * Handles only the first `times` requests to this URL. Playwright's handler isn't removed afterwards, because a request that
 * starts at the moment of the removal would hang.
 */
function interceptFirst(page: Page, url: RegExp, times: number, handle: (route: Route) => unknown): Promise<unknown> {
  let count = 0;
  return page.route(url, async (route) => {
    if (count >= times) return route.fallback();
    count += 1;
    await handle(route);
  });
}

/**
 * Lets the service process the requests to this URL, but holds back its responses until the returned function is called. So
 * the order of events doesn't depend on the speed of the machine. Only the first `times` requests are delayed.
 */
export async function delayResponses(page: Page, url: RegExp, times = Infinity): Promise<() => Promise<void>> {
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  const pending: Promise<void>[] = [];
  const delay = async (route: Route) => {
    const response = await route.fetch().catch(() => null);
    await isReleased;
    // The app may have cancelled the request in the meantime.
    await (response ? route.fulfill({ response }) : route.abort()).catch(() => undefined);
  };
  await interceptFirst(page, url, times, (route) => void pending.push(delay(route)));
  return async () => {
    release();
    await Promise.all(pending);
    await waitForRendering(page);
  };
}

/** Keeps the first request to this URL from reaching the service until the returned function is called. */
export async function holdRequest(page: Page, url: RegExp): Promise<() => void> {
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  await page.route(url, (route) => isReleased.then(() => route.continue()), { times: 1 });
  return release;
}

/** Lets the service process the first `times` requests to this URL, but drops its responses. */
export const dropResponses = (page: Page, url: RegExp, times = 1): Promise<unknown> =>
  interceptFirst(page, url, times, async (route) => {
    // These calls fail if the test ends before the response has arrived. Ignore this.
    await route.fetch().catch(() => undefined);
    await route.abort().catch(() => undefined);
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
  // Make each click last about as long as a real press. Without this, a test could pass although a button ignores real
  // presses and only reacts to a click without any duration.
  page: async ({ page }, use) => {
    const locatorPrototype = Object.getPrototypeOf(page.locator('html')) as Locator;
    const { click } = locatorPrototype;
    locatorPrototype.click = function (options) {
      return click.call(this, { delay: 90, ...options });
    };
    await use(page);
    locatorPrototype.click = click;
  },
  app: ({ page, control }, use) => use(appIn(page, control.url)),
});

/** For tests of the gallery, which shows the components of `ui/kit` and `ui/widgets`. */
export const galleryTest = test.extend<object>({
  baseURL: ({ gallery }, use) => use(gallery),
  app: ({ app, page }, use) =>
    use({
      ...app,
      // The gallery shows the page before it has loaded the member's record. Until then, the user is a guest.
      async openAs(idUser, path) {
        const record = new RegExp(`/v1/users\\?.*id_user=${idUser}(&|$)`);
        await Promise.all([page.waitForResponse(record), app.openAs(idUser, path)]);
        await waitForRendering(page);
      },
    }),
});
