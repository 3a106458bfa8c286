import type { Page } from '@playwright/test';

import { expect, galleryTest as test } from './fixtures';

const open = (page: Page, title: string) => page.goto(`/?page=${encodeURIComponent(title)}`);
const scrollToEnd = (page: Page) =>
  page.getByTestId('posts').evaluate((list) => {
    list.scrollTop = list.scrollHeight;
  });

test('a like re-renders only its own row', async ({ page }) => {
  await open(page, '1000 rows');
  const row = (id: number) => page.getByTestId(`post-${id}`);
  await row(2).getByRole('button', { name: /Suka/ }).click();
  await expect(row(2)).toContainText('Suka 2');
  await expect(row(2)).toContainText('2×');
  await expect(row(1)).toContainText('1×');
  await expect(row(3)).toContainText('1×');
});

test('a list whose next page fails continues after "Coba lagi" (retry)', async ({ page }) => {
  await open(page, 'List by pages');
  await expect(page.getByTestId('post-1')).toBeVisible();
  const retry = page.getByRole('button', { name: /Coba lagi/ });
  await expect(async () => {
    await scrollToEnd(page);
    await expect(retry).toBeVisible({ timeout: 500 });
  }).toPass({ intervals: [100] });
  await retry.click();
  await expect(retry).toHaveCount(0);
  await expect(async () => {
    await scrollToEnd(page);
    await expect(page.getByTestId('post-31')).toBeVisible({ timeout: 500 });
  }).toPass({ intervals: [100] });
});

test('a list whose first load fails offers a retry', async ({ page }) => {
  await open(page, 'List failed');
  await expect(page.getByText('Oops!')).toBeVisible();
  await page.getByRole('button', { name: 'Coba lagi' }).click();
  await expect(page.getByTestId('post-1')).toBeVisible();
  await expect(page.getByText('Oops!')).toHaveCount(0);
});

test('a small icon also reacts to a click 20 pixels below its middle', async ({ page }) => {
  await open(page, 'Headers');
  const back = page.getByRole('button', { name: 'Kembali' }).first();
  const box = await back.boundingBox();
  if (!box) throw new Error('The back button is not on the page');
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2 + 20);
  await expect(page.getByText('Velumo kit')).toBeVisible();
});
