import type { Page } from '@playwright/test';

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
    statePath: '/v1/timeline/detail?',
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
      await expect.poll(isOn).toBe(expected);
    }
  });
}
