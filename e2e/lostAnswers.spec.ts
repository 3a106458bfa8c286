import type { Page } from '@playwright/test';

import { expect, loseAnswers, test } from './fixtures';
import type { App } from './fixtures';
import { button } from './page';

interface Toggled {
  name: string;
  open: (app: App) => Promise<void>;
  /** Both ways round. */
  find: (page: Page) => ReturnType<typeof button>;
  send: RegExp;
  /** What tells how it stands. */
  look: string;
}

const openPost = (app: App) => app.openAt('812', 'FeedDetailScreen', { idTimeline: '9001' });

const TOGGLED: readonly Toggled[] = [
  { name: 'post', open: openPost, find: (page) => button(page, 'Like').first(), send: /send_like/, look: '/v1/timeline/detail' },
  {
    name: 'comment',
    open: openPost,
    find: (page) => button(page.getByTestId('comment-30001'), 'Like').first(),
    send: /send_like/,
    look: '/v1/timeline/detail_comment',
  },
  {
    name: 'comment on a project',
    open: (app) => app.openAt('813', 'CollaborationPreview', { id: '2201' }),
    find: (page) => button(page.getByTestId('comment-19001'), 'Like').first(),
    send: /send_like/,
    look: '/v1/ads/detail',
  },
  {
    name: 'member',
    open: (app) => app.openAt('812', 'FindFriendScreen', { initialTab: 1 }),
    find: (page) => page.getByRole('button', { name: /^Follow(ing)?$/ }).first(),
    send: /follow_action/,
    look: '/v1/connection/status_followed',
  },
];

for (const { name, open, find, send, look } of TOGGLED) {
  test(`a ${name} whose like or follow got lost on the way back shows it, and no press undoes it unseen`, async ({ app, control, page }) => {
    await open(app);
    const heart = find(page);
    await expect(heart).toBeVisible();
    const isOn = async () => (await heart.getAttribute('aria-pressed')) === 'true';
    const before = await isOn();
    const sent = async () => (await control.requests()).filter(({ path }) => send.test(path)).length;
    await loseAnswers(page, send, 2);

    // Nobody can tell what became of it, so the next press asks first.
    await control.answer({ path: look, drop: true });
    const looked = page.waitForEvent('requestfailed', (request) => request.url().includes(look));
    await heart.click();
    await looked;
    await expect.poll(isOn).toBe(before);
    const asked = page.waitForResponse((response) => response.url().includes(look));
    await heart.click();
    await asked;
    await expect.poll(isOn).toBe(!before);
    expect(await sent()).toBe(1);

    const told = page.waitForResponse((response) => response.url().includes(look));
    await heart.click();
    await told;
    await expect.poll(isOn).toBe(before);
    expect(await sent()).toBe(2);
  });
}
