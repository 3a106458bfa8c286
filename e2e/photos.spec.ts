import type { Page } from '@playwright/test';

import { expect, galleryTest as test } from './fixtures';
import { chooseFile } from './page';

/** A picture in landscape format. */
const PICTURE = 'assets/images/collaboration.png';

async function choose(page: Page, row: string) {
  await chooseFile(page.getByRole('button', { name: row }), PICTURE);
}

/** Returns the width and height of the picture file in pixels. */
const sizeOf = (page: Page, name: string) =>
  page.getByAltText(name, { exact: true }).evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);

for (const [os, size] of [
  ['android', [820, 319]],
  ['ios', [820, 820]],
] as const) {
  test(`a cover picture is cropped and resized as on ${os}`, async ({ page }) => {
    await page.goto(`/?page=Photos&os=${os}`);
    await choose(page, 'Sampul');
    await expect(page.getByText(/^collaboration\.jpg • \d+(\.\d+)? KB$/)).toBeVisible();
    await expect.poll(() => sizeOf(page, 'Sampul')).toEqual(size);
  });
}

test('a picture can be chosen and removed with its menu', async ({ page }) => {
  await page.goto('/?page=Photos');
  const avatar = page.getByRole('button', { name: 'Avatar' });
  await avatar.click();
  await page.getByRole('button', { name: 'Tutup' }).click();
  await avatar.click();
  await choose(page, 'Choose from Library');
  await expect(page.getByRole('button', { name: 'Take Photo' })).toHaveCount(0);
  await expect.poll(() => sizeOf(page, 'Avatar')).toEqual([620, 620]);
  await avatar.click();
  await page.getByRole('button', { name: 'Remove Current Photo' }).click();
  await expect(page.getByAltText('Avatar', { exact: true })).toHaveCount(0);
});

test("a form keeps the picture's data, and ignores a file that isn't a picture", async ({ page }) => {
  await page.goto('/?page=Photos');
  const field = page.getByRole('button', { name: 'Foto' });
  await field.click();
  await choose(page, 'Take a picture');
  await expect(field.locator('img[src^="data:image"]')).toBeVisible();

  await field.click();
  await chooseFile(page.getByRole('button', { name: 'Select from library' }), {
    name: 'lagu.png',
    mimeType: 'image/png',
    buffer: Buffer.from('bukan gambar'),
  });
  await expect(page.getByRole('button', { name: 'Select from library' })).toHaveCount(0);
  await expect(field.locator('img[src^="data:image"]')).toBeVisible();
});
