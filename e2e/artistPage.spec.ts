import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App } from './fixtures';
import { button, chooseFile, closeAlert, searchFor } from './page';

const SEND = '/v1/ads/promote_band';

async function choosePicture(page: Page, field: string) {
  await button(page, field).click();
  await chooseFile(button(page, 'Select from library'), 'assets/images/collaboration.png');
  await expect(button(page, field).locator('img[src^="data:image"]')).toBeVisible();
}

async function pick(page: Page, opener: string, placeholder: string, typed: string, row: RegExp) {
  await button(page, opener).click();
  await searchFor(page.getByPlaceholder(placeholder), typed);
  await button(page, row).first().click();
  await expect(page.getByPlaceholder(placeholder)).toHaveCount(0);
}

/** Presses the button on the introduction screen, and then fills in the first step of the form for a new artist page. */
async function fillIn(page: Page) {
  await button(page, 'CREATE ARTIST PAGE').click();
  await choosePicture(page, 'Artist Picture');
  await choosePicture(page, 'Page Banner');
  await page.getByLabel('Artist Name').fill('Senja Berisik');
  await pick(page, 'ADD GENRE', 'Search interest here...', 'indie', /^Indie/);
  await pick(page, 'ADD Member', 'Search member here...', 'lia', /^Lia/);
  await button(page, /^City/).click();
  await searchFor(page.getByPlaceholder('Select city here...'), 'bandung');
  await button(page, 'Bandung').click();
  await page.getByLabel('Phone Number').fill('081234567890');
  await page.getByLabel('About You').fill('Kuartet dari Bandung.\nReverb dulu, lirik kemudian.');
  await button(page, 'ADD').click();
  await page.getByRole('radio', { name: 'Instagram' }).click();
  await page.getByLabel('Username').fill('senjaberisik');
  await button(page, 'ADD SOCIAL MEDIA').click();
}

const next = (app: App, screen: string) => app.screen(screen).getByRole('button', { name: 'NEXT' });

test('a free member creates an artist page and then pays for it', async ({ app, control, page }) => {
  await app.openAt('812', 'PromoteBandScreen');
  await fillIn(page);
  await expect(next(app, 'CreateArtistPage1')).toBeEnabled();
  await button(page, 'Hapus Indie').click();
  await expect(next(app, 'CreateArtistPage1')).toBeDisabled();
  await app.phone('back');
  await expect(page.getByText('Discard Changes?')).toBeVisible();
  await button(page, 'Cancel').click();
  await pick(page, 'ADD GENRE', 'Search interest here...', 'indie', /^Indie/);
  await control.mock({ path: '/v1/journey', query: { type: 'video' }, drop: true });
  await next(app, 'CreateArtistPage1').click();

  await button(page, 'Coba lagi').click();
  await page.getByRole('checkbox', { name: 'Live di Ruang Putih' }).click();
  await page.getByRole('checkbox', { name: 'Lampu Kota' }).click();
  await next(app, 'CreateArtistPage2').click();

  await control.mock({ path: SEND, refuse: { code: 500, message: 'Gambar terlalu besar' } });
  await next(app, 'CreateArtistPage3').click();
  await button(page, 'Yes').click();
  await closeAlert(page, 'Gambar terlalu besar');
  await expect(app.screen('CreateArtistPage3').getByText('Lampu Kota')).toBeVisible();
  await next(app, 'CreateArtistPage3').click();
  await button(page, 'Yes').dblclick();
  await expect(app.screen('CreateArtistPage4')).toBeVisible();
  // Before paying, the member goes back to the preview and presses the button again. The artist page must not be sent again.
  await app.phone('back');
  await next(app, 'CreateArtistPage3').click();
  await button(page, 'Yes').click();
  await expect(app.screen('CreateArtistPage4')).toBeVisible();
  // The page isn't sent again either if the member goes back to the songs and doesn't change them.
  await app.phone('back');
  await app.phone('back');
  await next(app, 'CreateArtistPage2').click();
  await next(app, 'CreateArtistPage3').click();
  await button(page, 'Yes').click();
  await expect(app.screen('CreateArtistPage4')).toBeVisible();
  const sent = await control.requests(SEND);
  expect(sent).toHaveLength(2);
  expect(sent[1]?.body).toMatchObject({
    id_user: '812',
    title: 'Senja Berisik',
    genre: ['Indie'],
    members: [expect.stringMatching(/^Lia/)],
    location_name: 'Bandung',
    description: 'Kuartet dari Bandung.<br>Reverb dulu, lirik kemudian.',
    social_media: [{ name: 'instagram', username: 'senjaberisik', link: '' }],
    songs: ['5002', '5001'],
  });
  expect(sent[1]?.body).not.toHaveProperty('location');

  await page.getByRole('radio', { name: '2 month' }).click();
  await expect(page.getByText('IDR 58.000')).toBeVisible();
  await button(page, 'PROCEED TO PAYMENT').click();
  await expect(page.frameLocator('iframe').getByText('Rp58.000')).toBeVisible();
  await page.frameLocator('iframe').getByRole('button', { name: 'Bayar Sekarang' }).click();
  await expect(app.screen('NotificationScreen')).toBeVisible();
});

test("the payment step of an artist page doesn't cover a screen that was opened during the upload", async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'CreateArtistPage3', { artistData: { banner_picture: 'a'.repeat(300), songs: [] } });
  const release = await delayResponses(page, /promote_band/, 1);
  const submit = async () => {
    await next(app, 'CreateArtistPage3').click();
    await button(page, 'Yes').click();
  };
  await submit();
  await expect.poll(async () => (await control.requests(SEND)).length).toBe(1);
  await app.goTo('LikesScreen', { idTimeline: '9001' });
  await release();
  await app.phone('back');
  await submit();
  await expect(app.screen('CreateArtistPage4')).toBeVisible();
  expect(await control.requests(SEND)).toHaveLength(1);
});

test('a premium member creates an artist page without a payment step', async ({ app, control, page }) => {
  await app.openAt('813', 'TimelineScreen');
  await app.goTo('PromoteBandScreen');
  await fillIn(page);
  await expect(page.getByText('Payment', { exact: true })).toHaveCount(0);
  // If the member has no videos, the service may refuse the request for the list of videos. The member can then still choose a
  // song.
  await control.mock({ path: '/v1/journey', query: { type: 'video' }, refuse: { code: 500, message: 'Data kosong' } });
  await next(app, 'CreateArtistPage1').click();
  await page.getByRole('checkbox').first().click();
  await next(app, 'CreateArtistPage2').click();
  await button(page, 'SUBMIT').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Hurraaay !')).toBeVisible();
  await app.phone('back');
  await expect(page.getByText('Hurraaay !')).toHaveCount(0);
  await button(page, 'SUBMIT').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Hurraaay !')).toBeVisible();
  expect(await control.requests(SEND)).toHaveLength(1);
  await button(page, 'THANK YOU!').click();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  // The new artist page isn't listed yet, because it must be reviewed before other members can see it.
  const listed = await fetch(`${control.url}/v1/ads?category=band&status=active`).then((response) => response.json());
  expect(listed.result.map(({ id_user: id }: { id_user: string }) => id)).not.toContain('813');
});
