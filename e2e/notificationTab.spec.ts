import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { closeAlert, pullDown } from './page';
import { trackRerenders } from './trackRerenders';

const LIST = '/v1/notification';
const READ = '/v1/notification/update_read_notif';

const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name });
const row = (page: Page, text: string) => page.getByTestId(/^notification-/).filter({ hasText: text, visible: true });
const rows = (page: Page) => page.getByTestId(/^notification-/).filter({ visible: true });
const chip = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function open(app: App, page: Page, idUser = '812') {
  await app.openAt(idUser, 'NotificationScreen');
  await expect(rows(page).first()).toBeVisible();
}

/** Removes Ayu's like from Raka's post and adds it again. Raka, who uses the tested app, gets a new notification. */
async function like(control: Control) {
  const body = JSON.stringify({ id_user: '813', related_to: 'id_timeline', id_related_to: '9046' });
  const send = () =>
    fetch(`${control.url}/v1/timeline/send_like`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body });
  await send();
  await send();
}

test('a new notification appears once, at the top, and counts as unread until it was opened', async ({ app, control, page }) => {
  await open(app, page);
  await expect.poll(async () => (await control.requests('/v1/notification/expo')).length).toBe(1);
  await expect(tab(page, 'UPDATES (4)')).toBeVisible();
  expect(await control.requests('/v1/voucher/user')).toHaveLength(1);
  const rerendered = await trackRerenders(app.screen('NotificationScreen'), 'notification-');
  await like(control);
  await expect(tab(page, 'UPDATES (5)')).toBeVisible();
  await expect(rows(page).first()).toContainText('Ayu Larasati menyukai postinganmu');
  await expect(rows(page).first()).toContainText('Beberapa detik lalu');
  expect(await rerendered()).toEqual([]);

  await rows(page).first().click();
  await expect(app.screen('FeedDetailScreen')).toBeVisible();
  await expect.poll(async () => (await control.requests(READ)).length).toBe(1);
  await app.phone('back');
  await expect(tab(page, 'UPDATES (4)')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('the open list shows what a push notification is about', async ({ app, control, page }) => {
  const expectInList = async (content: string, tapped: boolean) => {
    await control.mock({ path: LIST, body: { code: 200, result: [{ id_notif: '1', content }] } });
    await app.phone('push', { tapped, data: { url: 'notification' } });
    await expect(row(page, content)).toBeVisible();
  };
  await app.openAs('812');
  await app.screen('ExploreScreen').waitFor();
  await expectInList('Sesimu sudah disetujui', true);
  await expectInList('Kursimu sudah dibayar', false);
  await expect(app.screen('NotificationScreen')).toHaveCount(1);
});

test('a notification can open the activities, a web page or nothing', async ({ app, control, page }) => {
  await open(app, page);
  await row(page, 'Ruang karaoke').click();
  await expect.poll(async () => (await control.requests(READ)).length).toBe(1);
  await row(page, 'Baca dulu').getByText('lalu').click();
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();
  await app.phone('back');
  // A press on the link in the notification's text must also mark the notification as read.
  await row(page, 'Baca dulu').getByRole('link').click();
  await expect.poll(async () => (await control.requests(READ)).length).toBe(3);
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();
  await app.phone('back');
  await row(page, 'peminat baru').click();
  await expect(tab(page, /^ACTIVITIES/)).toHaveAttribute('aria-selected', 'true');
  await expect(row(page, 'Terpilih')).toBeVisible();
  expect(await control.requests(READ)).toHaveLength(4);
  await expect(app.screen('NotificationScreen')).toBeVisible();
});

test('only the activity filter that was chosen last applies, and it stays visible if nothing matches', async ({
  app,
  control,
  page,
}) => {
  const { id_user: maker } = await control.member('only created activities');
  await app.openAt(maker, 'NotificationScreen');
  await tab(page, /^ACTIVITIES/).click();
  await expect(rows(page)).toHaveCount(1);
  await chip(page, 'Joined').click();
  await expect(page.getByText('Belum ada aktivitas')).toBeVisible();
  await expect(chip(page, 'Joined')).toHaveAttribute('aria-pressed', 'true');

  await open(app, page);
  await tab(page, /^ACTIVITIES/).click();
  await expect(rows(page)).toHaveCount(5);
  const release = await delayResponses(page, /category=Created/);
  await chip(page, 'Created').click();
  await expect.poll(async () => (await control.requests(LIST)).some(({ query }) => query.category === 'Created')).toBe(true);
  await chip(page, 'Semua').click();
  await expect(rows(page)).toHaveCount(5);
  await release();
  await expect(rows(page)).toHaveCount(5);

  await chip(page, 'Paling baru').click();
  await page.getByRole('checkbox', { name: /^Paling lama/ }).click();
  await expect(rows(page).first()).toContainText('Dari demo ke rilisan');
});

test('a failed reload keeps the notifications, and a failed first load offers a retry', async ({ app, control, page }) => {
  await control.mock({ path: LIST, drop: true, times: 2 });
  await app.openAt('812', 'NotificationScreen');
  await page.getByRole('button', { name: 'Coba lagi' }).filter({ visible: true }).click();
  await expect(rows(page)).toHaveCount(7);
  await control.mock({ path: LIST, drop: true, times: 2 });
  await pullDown(page);
  await closeAlert(page);
  await expect(rows(page)).toHaveCount(7);
});

for (const [result, path, spinners] of [
  ['shows the refresh spinner on Android', '/', 1],
  ['shows no refresh spinner on iPhones, where the spinner would push the rows down', '/?os=ios', 0],
] as const) {
  test(`returning to the tab ${result}`, async ({ app, page }) => {
    await app.openAs('812', path);
    await tab(page, /^Notifications/).click();
    await expect(rows(page).first()).toBeVisible();
    await expect(page.getByLabel('Memuat ulang')).toHaveCount(0);
    await tab(page, /^Home/).click();
    const list = /\/v1\/notification\?.*type=Other/;
    const request = page.waitForRequest(list);
    const release = await delayResponses(page, list, 1);
    await tab(page, /^Notifications/).click();
    await request;
    await expect(page.getByLabel('Memuat ulang').filter({ visible: true })).toHaveCount(spinners);
    await release();
    await expect(page.getByLabel('Memuat ulang')).toHaveCount(0);
  });
}
