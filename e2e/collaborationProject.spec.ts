import { expect, delayResponses, test } from './fixtures';
import { requestBodies, button, closeAlert, pressWhenStable } from './page';

/** A project by Raka (member 812) with seven comments. */
const PROJECT = '2201';
const TITLE = 'Cari vokalis untuk EP indie folk';

test('a member can comment on a project and ask to join it, and the author sees the request', async ({ app, control, page }) => {
  await app.openAt('813', 'CollaborationPreview', { id: PROJECT });
  await control.mock({ path: '/v1/connection/follow_action', refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'Follow').click();
  await expect(button(page, 'Follow')).toBeVisible();
  await button(page, 'Follow').click();
  await expect(page.getByText(/^Follow/)).toHaveCount(0);

  const field = page.getByTestId('chat_input_text').last();
  await field.click();
  // The page scrolls until the field is in the upper half, with space for the suggested names above it.
  await expect.poll(async () => (await field.boundingBox())?.y).toBeLessThan(320);
  const send = button(page, 'Post').last();
  await field.pressSequentially('@Bu');
  await page.getByRole('list', { name: 'Saran' }).getByRole('button', { name: 'Budi', exact: true }).click();
  await page.keyboard.type('halo');
  await send.click();
  await expect(page.getByText('Komentar (8)')).toBeVisible();

  // Reply to a comment that is itself a reply. The new reply must belong to the same top-level comment (19001).
  const reply = page
    .getByTestId(/^comment-/)
    .filter({ hasText: 'suka banget lagu kedua' })
    .last();
  await pressWhenStable(reply.getByRole('button', { name: 'Balas', exact: true }));
  await expect(page.getByText('Membalas Nadia Kirana')).toBeVisible();
  await expect(field).toBeFocused();
  await page.keyboard.type('aku juga');
  await send.click();
  await expect(page.getByText('Komentar (9)')).toBeVisible();
  expect(await requestBodies(control, '/v2/ads/create_comment')).toEqual([
    { related_to: 'id_ads', id_related_to: PROJECT, id_user: '813', comment: '<mention id=12>Budi</mention> halo' },
    {
      related_to: 'id_comment',
      id_related_to: '19001',
      id_user: '813',
      comment: '<mention id=816>Nadia Kirana</mention> aku juga',
    },
  ]);
  await page.getByRole('link', { name: 'majalahnada.example.com/lampu-kota' }).click();
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();
  await app.phone('back');

  await button(page, 'Send Message').click();
  await expect(app.screen('ChatRoomScreen')).toBeVisible();

  await app.openAt('812', 'ProjectDashboard');
  await page.getByRole('tab', { name: 'CREATED' }).click();
  await button(page, new RegExp(TITLE)).click();
  await expect(app.screen('AdRequests')).toContainText('Ayu Larasati');
});

test('a deleted project disappears everywhere at once, and reappears if the service refuses', async ({ app, control, page }) => {
  const cards = (route: string) => app.screen(route).getByText(TITLE, { exact: true });
  await app.openAt('812', 'ExploreScreen');
  await expect(cards('ExploreScreen')).toHaveCount(1);
  await app.goTo('CollaborationScreen');
  await expect(cards('CollaborationScreen')).toHaveCount(1);
  await app.goTo('CollaborationListScreen');

  const remove = async () => {
    await cards('CollaborationListScreen').click();
    await button(page, 'Hapus').click();
    await button(page, 'Hapus').last().click();
    await expect(app.screen('CollaborationPreview')).toHaveCount(0);
  };
  const lists = ['ExploreScreen', 'CollaborationScreen', 'CollaborationListScreen'];
  await control.mock({ path: '/v2/ads/remove_ads', refuse: { code: 500, message: 'Nanti lagi' } });
  const release = await delayResponses(page, /remove_ads/, 1);
  await remove();
  for (const route of lists) await expect(cards(route), route).toHaveCount(0);
  await release();
  await closeAlert(page, 'Nanti lagi');
  for (const route of lists) await expect(cards(route), route).toHaveCount(1);

  await remove();
  for (const route of lists) await expect(cards(route), route).toHaveCount(0);
  await app.goTo('CollaborationPreview', { id: PROJECT });
  await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
  await button(page, 'Kembali').last().click();
  await expect(app.screen('CollaborationPreview')).toHaveCount(0);
});

test('one screen lists the activities that a member has joined or published', async ({ app, control, page }) => {
  const JOINED = '/v1/project/joined';
  const CREATED = '/v1/project/created';
  const session = (id_ads: number, status: string) => ({
    id_ads,
    status,
    category: 'velumeet',
    title: `Sesi ${id_ads}`,
    speaker: [{ title: 'Ayu' }, { title: 'Dimas' }],
    additional_data: { date: { start: '2027-01-04 19:00:00' } },
  });
  const audition = {
    id_ads: 3,
    category: 'submission_visual',
    title: 'Poster',
    submission_by: 'Senja Berisik',
    created_at: '2026-12-01 10:00:00',
  };
  await control.mock({
    path: JOINED,
    body: { code: 200, message: 'OK', result: [session(1, 'confirm'), session(2, 'pending'), audition] },
  });
  await app.openAt('812', 'ProjectDashboard');
  await expect(page.getByText('Connect with Ayu and Dimas')).toHaveCount(2);
  await expect(page.getByText('Schedule: Sen, 4 Januari 2027 | 19:00 WIB')).toHaveCount(2);
  await expect(page.getByText('Payment Done')).toBeVisible();
  await expect(page.getByText('Payment Process')).toBeVisible();
  await expect(page.getByText('Submission by: Senja Berisik')).toBeVisible();

  await control.mock({ path: CREATED, drop: true });
  await page.getByRole('tab', { name: 'CREATED' }).click();
  await button(page, 'Coba lagi').click();
  await expect(app.screen('ProjectDashboard').getByText(TITLE)).toBeVisible();
  await page.getByRole('tab', { name: 'JOINED' }).click();
  await page.getByRole('tab', { name: 'CREATED' }).click();
  expect(await control.requests(CREATED)).toHaveLength(2);

  await app.openAt('849', 'CollaborationScreen');
  await app.goTo('ProjectDashboard');
  await page.getByRole('tab', { name: 'CREATED' }).click();
  await button(page, 'Create Collaboration').click();
  await expect(app.screen('Collaboration')).toBeVisible();
  await app.phone('back');
  await page.getByRole('tab', { name: 'JOINED' }).click();
  await button(page, 'Go to Explore').click();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('CollaborationScreen')).toHaveCount(0);
});
