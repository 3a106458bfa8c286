import type { Locator, Page } from '@playwright/test';

import { expect, dropResponses, test } from './fixtures';
import type { App } from './fixtures';
import { button, waitForRendering } from './page';

interface Toggled {
  /** The beginning of the test's title. */
  name: string;
  open: (app: App) => Promise<void>;
  /** Finds the button in both states, for example "Follow" and "Following". */
  find: (page: Page) => ReturnType<typeof button>;
  /** Matches the path of the request that sends the change. */
  send: RegExp;
  /** The path of the request that returns the current state. */
  statePath: string;
}

const openPost = (app: App) => app.openAt('812', 'FeedDetailScreen', { idTimeline: '9001' });

const TOGGLED: readonly Toggled[] = [
  {
    name: 'liking a post',
    open: openPost,
    find: (page) => button(page.getByTestId('post-9001'), 'Like'),
    send: /send_like/,
    statePath: '/v1/timeline/detail',
  },
  {
    name: 'liking a comment',
    open: openPost,
    find: (page) => button(page.getByTestId('comment-30001'), 'Like').first(),
    send: /send_like/,
    statePath: '/v1/timeline/detail_comment',
  },
  {
    name: 'liking a comment on a project',
    open: (app) => app.openAt('813', 'CollaborationPreview', { id: '2201' }),
    find: (page) => button(page.getByTestId('comment-19001'), 'Like').first(),
    send: /send_like/,
    statePath: '/v1/ads/detail',
  },
  {
    name: 'following a member',
    open: (app) => app.openAt('812', 'FindFriendScreen', { initialTab: 1 }),
    find: (page) => page.getByRole('button', { name: /^Follow(ing)?$/ }).first(),
    send: /follow_action/,
    statePath: '/v1/connection/status_followed',
  },
];

for (const { name, open, find, send, statePath } of TOGGLED) {
  test(`${name} counts even if the response was lost`, async ({ app, control, page }) => {
    await open(app);
    const toggle = find(page);
    await expect(toggle).toBeVisible();
    const isOn = async () => (await toggle.getAttribute('aria-pressed')) === 'true';
    const before = await isOn();
    const sent = async () => (await control.requests()).filter(({ path }) => send.test(path)).length;
    await dropResponses(page, send, 2);
    for (const [requests, expected] of [
      [1, !before],
      [2, before],
    ] as const) {
      const check = page.waitForResponse((response) => response.url().includes(statePath));
      await toggle.click();
      await check;
      await waitForRendering(page);
      await expect.poll(sent).toBe(requests);
      expect(await isOn()).toBe(expected);
    }
  });
}

interface Deleted {
  name: string;
  open: (app: App) => Promise<unknown>;
  /** The name of the tab that contains the item. */
  tab?: string;
  /** Finds the item to delete, or the button that opens its menu. */
  find: (page: Page) => Locator;
  /** The name of the button in the item that opens its menu. Not set if `find` already returns this button. */
  menu?: string;
  /** The name of the menu row that deletes the item. */
  remove: string;
  /** The name of the button that confirms the deletion. */
  confirm?: string;
  /** Matches the URL of the request that deletes the item. */
  send: RegExp;
  /** Matches the URL of the request that loads the list. In this list, the app checks whether the item still exists. */
  list: RegExp;
}

/** Opens the profile of a member who has at least one item of every kind. */
const openProfile = (app: App) => app.openAt('12001', 'ProfileScreenNoTab', {});
const REMOVE_WORK = /remove_journey/;

const DELETED: readonly Deleted[] = [
  {
    name: 'post',
    open: openProfile,
    tab: 'POSTINGAN',
    send: REMOVE_WORK,
    menu: 'Opsi lainnya',
    remove: 'Hapus',
    confirm: 'Yes',
    list: /users\/timeline/,
    find: (page) => page.getByTestId(/^post-/).filter({ hasText: 'Catatan ke-40.' }),
  },
  {
    name: 'concert',
    open: openProfile,
    tab: 'SCHEDULE',
    send: /remove_schedule/,
    remove: 'Delete',
    list: /v1\/schedule\?/,
    find: (page) => button(page, 'Opsi Tur Rumah Nada, malam ke-1'),
  },
  {
    name: 'song',
    open: openProfile,
    send: REMOVE_WORK,
    remove: 'Hapus',
    confirm: 'Ya',
    list: /type=song/,
    find: (page) => button(page, 'Opsi Dapur Jam Tiga'),
  },
  {
    name: 'comment',
    open: (app) => app.openAt('12', 'FeedDetailScreen', { idTimeline: '9001' }),
    send: /remove_comment/,
    menu: 'Opsi lainnya',
    remove: 'Hapus',
    confirm: 'Yes',
    list: /detail_comment/,
    find: (page) => page.getByTestId('comment-30002'),
  },
];

for (const { name, open, tab, find, menu, remove, confirm, send, list } of DELETED) {
  test(`a deleted ${name} disappears even if the response was lost`, async ({ app, page }) => {
    await open(app);
    if (tab) await page.getByRole('tab', { name: tab }).click();
    const row = find(page);
    await expect(row).toBeVisible();
    await dropResponses(page, send);
    let isLost = false;
    page.on('requestfailed', (request) => (isLost ||= send.test(request.url())));
    const listLoaded = page.waitForResponse((response) => isLost && list.test(response.url()));
    await (menu ? row.getByRole('button', { name: menu }) : row).first().click();
    await button(page, remove).last().click();
    if (confirm) await button(page, confirm).click();
    await listLoaded;
    await expect(row).toHaveCount(0);
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });
}
