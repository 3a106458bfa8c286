import { expect, delayResponses, test } from './fixtures';
import { button } from './page';

const VIDEOS = '/v2/ads/video';
const EDIT = '/v2/profile/edit';
const HUB = 'HomeStartupScreen';

test('a founder can edit their profile in the programme for startups without having a company', async ({
  app,
  control,
  page,
}) => {
  await control.patchMember('812', { company: '', profile_picture: '' });
  await app.openAs('812');
  await page.getByTestId('ExploreScreen').getByRole('button', { name: '1000 Zidaroz Portal' }).first().click();
  await button(page, 'Let’s start!').click();
  const hub = app.screen(HUB);
  await expect(hub.getByRole('heading', { name: 'Welcome, Founders!' })).toBeVisible();
  await expect(hub.getByText('1 / 6')).toBeVisible();
  await hub.getByText('Lengkapi profilemu', { exact: true }).click();

  const profile = app.screen('StartUpProfileScreen');
  await expect(profile.getByRole('heading', { name: 'Profile', exact: true })).toBeVisible();
  await expect(profile.getByText('Belum melengkapi Profile')).toBeVisible();
  // This member has no profile picture. So there must be no button that opens the picture in full size.
  await expect(profile.getByRole('button', { name: /Foto profil/ })).toHaveCount(0);
  for (const name of ['STARTUP', 'TEAM', 'ACTIVITY', 'PERSONAL']) await profile.getByRole('tab', { name }).click();
  const requests = (await control.requests()).filter(({ path, query }) => /schedule/.test(path) || query.timeline_from === '812');
  expect(requests).toEqual([]);

  await button(page, 'Edit Profile').click();
  await page.getByLabel('Link Portofolio').fill('https://example.com/raka');
  await button(page, 'Simpan').click();
  await expect(app.screen('StartUpProfileForm')).toHaveCount(0);
  await expect(profile).toBeVisible();
  const [saved] = await control.requests(EDIT);
  expect(saved?.body).toMatchObject({
    company_name: '',
    job_title: 'Guitarist',
    social_media: { website: 'https://example.com/raka' },
  });

  await control.patchMember('812', { company: 'Senja Berisik' });
  await button(page, 'Edit Profile').click();
  await page.getByLabel('Link Portofolio').fill('https://example.com/lain');
  await button(page, 'Simpan').click();
  await expect(app.screen('StartUpProfileForm')).toHaveCount(0);
  expect((await control.requests(EDIT))[1]?.body).toMatchObject({ company_name: 'Senja Berisik' });
});

test("the programme's videos have the service's order, and show placeholders while reloading", async ({ app, control, page }) => {
  await control.mock({ path: VIDEOS, drop: true });
  await app.openAt('812', HUB, { tabToShow: 1 });
  const hub = app.screen(HUB);
  await expect.poll(async () => (await control.requests(VIDEOS)).length).toBe(1);
  await hub.getByRole('button', { name: /^Video/ }).click();
  await hub.getByText('Coba lagi').click();
  const rows = hub.getByRole('button', { name: /Watch$/ });
  await expect(rows).toHaveText([/^Memvalidasi/, /^Menyusun/, /^Presentasi/]);
  const { result } = (await (await fetch(`${control.url}${VIDEOS}?platform=1000zidaroz`)).json()) as {
    result: { id_ads: string }[];
  };

  await rows.nth(1).click();
  await expect(app.screen('PremiumVideoTeaser')).toBeVisible();
  await expect
    .poll(async () => (await control.requests()).some(({ query }) => query.id_ads === String(result[1]?.id_ads)))
    .toBe(true);
  const release = await delayResponses(page, /\/v2\/ads\/video/);
  await app.phone('back');
  await expect(hub.getByRole('heading', { name: 'How do you want to watch today?' })).toBeVisible();
  await expect(rows).toHaveCount(0);
  await release();
  await expect(rows).toHaveCount(3);

  await rows.first().click();
  await expect(app.screen('PremiumVideoTeaser')).toBeVisible();
  const loads = (await control.requests(VIDEOS)).length;
  await control.mock({ path: VIDEOS, refuse: { code: 500, message: 'Nanti lagi' } });
  await app.phone('back');
  await expect.poll(async () => (await control.requests(VIDEOS)).length).toBe(loads + 1);
  await expect(rows).toHaveCount(3);

  // The tab "LEARN" is already open and shows its videos. A click on the tab replaces them with its tiles, e.g. "Articles".
  await hub.getByRole('tab', { name: 'LEARN' }).click();
  await hub.getByRole('button', { name: /^Articles/ }).click();
  await expect(hub.getByText('Belum ada konten')).toBeVisible();
});
