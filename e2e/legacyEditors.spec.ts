import { expect, test } from './fixtures';
import { button, closeAlert } from './page';

const HEADLINE = '/v1/users/change_headline';
const UPDATE = '/v1/users/update_user';

const job = (job_title: string, company_name: string) => ({ job_title, company_name });

test("the old profile editor, opened by a link, keeps every field that wasn't edited", async ({ app, control, page }) => {
  const [first, second, third] = [job('Songwriter', 'Freelance'), job('Drummer', 'Kopi Hitam'), job('Bassist', 'Senja Berisik')];
  await control.patchMember('812', { job: [first, second, third] });
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await app.phone('link', { path: 'update_profile' });
  const editor = app.screen('ProfileUpdateScreen');
  await control.mock({ path: HEADLINE, drop: true });
  await button(page, 'Save').click();
  await closeAlert(page);
  await button(page, 'Save').click();
  await expect(editor).toHaveCount(0);
  const sent = (await control.requests(HEADLINE))[1]?.body;
  expect(sent).toEqual({
    id_user: '812',
    full_name: 'Raka Pratama',
    job_title: 'Guitarist',
    company_name: 'Senja Berisik',
    another_job_title: ['Songwriter', 'Drummer', 'Bassist'],
    another_company_name: ['Freelance', 'Kopi Hitam', 'Senja Berisik'],
    id_city: expect.any(String),
    id_country: expect.any(String),
    social_media: expect.any(Object),
    private_gender: 0,
    about_me: expect.stringContaining('reverb'),
    gender: 'male',
  });

  await control.patchMember('812', { id_city: '' });
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await app.phone('link', { path: 'update_profile' });
  await button(page, 'Hapus pekerjaan 2').click();
  await button(page, 'SAVE').click();
  await expect(editor).toHaveCount(0);
  expect((await control.requests(HEADLINE))[2]?.body).toMatchObject({
    another_job_title: ['Songwriter', 'Bassist'],
    another_company_name: ['Freelance', 'Senja Berisik'],
    id_city: null,
    id_country: null,
  });
});

test("the small profile editors save their fields, with dates in the service's format", async ({ app, control, page }) => {
  await control.patchMember('812', { birthdate: '1990-05-17', social_media: { website: 'https://example.com/raka' } });
  await app.openAt('812', 'ProfileUpdateBasicScreen');
  await expect(page.getByText('17 Mei 1990')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByLabel('Gender').fill('female');
  await button(page, 'Save').click();
  await expect(app.screen('ProfileUpdateBasicScreen')).toHaveCount(0);

  await app.goTo('ProfileUpdateAboutScreen');
  await page.getByLabel('Write yours...').fill('');
  await button(page, 'Save').click();
  await closeAlert(page, 'Please fill the form correctly');
  await page.getByLabel('Write yours...').fill('Gitaris');
  await button(page, 'Save').click();
  await expect(app.screen('ProfileUpdateAboutScreen')).toHaveCount(0);
  expect((await control.requests(UPDATE)).map(({ body, query }) => [query.update_type, body])).toEqual([
    ['basic_info', { id_user: '812', gender: 'female', birthdate: '1990-05-17', website: 'https://example.com/raka' }],
    ['about_me', { id_user: '812', about_me: 'Gitaris' }],
  ]);
});
