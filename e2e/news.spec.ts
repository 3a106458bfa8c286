import { expect, test } from './fixtures';
import { closeAlert } from './page';

const ARTICLE = 'NewsDetailScreen';
const FEEDBACK = '/v1/Log/activity';

test('the links of an article open their targets', async ({ app, page }) => {
  await app.openAt('812', ARTICLE, { id_ads: '3001' });
  const article = app.screen(ARTICLE);
  await expect(article.getByText('window.open')).toHaveCount(0);
  await article.getByRole('link', { name: 'Daftarkan di sini' }).click();
  await article.getByRole('link', { name: 'Ayu Larasati' }).click();
  await expect(app.screen('ProfileScreen').getByText('Ayu Larasati').first()).toBeVisible();
  await app.phone('back');
  await article.getByRole('link', { name: 'Majalah Nada' }).click();
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();
  await app.phone('back');

  await article.getByRole('button', { name: /Mengapa lagu pendek/ }).click();
  await expect(page.getByTestId(ARTICLE).last().getByRole('heading', { name: 'Mengapa lagu pendek' })).toBeVisible();
  await app.phone('back');
  await expect(article.getByRole('heading', { name: 'Lima studio' })).toBeVisible();
});

test('a member can rate an article only once', async ({ app, control, page }) => {
  await app.openAt('812', ARTICLE, { id_ads: '3002' });
  const yes = app.screen(ARTICLE).getByRole('button', { name: 'Yes' });
  await control.mock({ path: FEEDBACK, refuse: { code: 500, message: 'Coba besok' } });
  await yes.click();
  await closeAlert(page, 'Coba besok');
  await yes.click();
  await expect(yes).toHaveCount(0);
  const [, sent] = await control.requests(FEEDBACK);
  expect(sent?.body).toEqual({ id_user: '812', value: { id_ads: '3002', feedback: 'helpful' } });

  await app.openAt('812', ARTICLE, { id_ads: '3002' });
  await expect(page.getByText('Baca Lainnya')).toBeVisible();
  await expect(yes).toHaveCount(0);
});

test('only members can read an article, and one that fails to load can be retried', async ({ app, control, page }) => {
  await app.openAt(null, 'ExploreScreen');
  await app.goTo(ARTICLE, { id_ads: '3002' });
  await expect(app.screen('LoginScreen')).toBeVisible();
  expect(await control.requests('/v1/ads/detail')).toEqual([]);

  await control.mock({ path: '/v1/ads/detail', drop: true });
  await app.openAt('812', ARTICLE, { id_ads: '3002' });
  await page.getByText('Coba lagi').click();
  await expect(page.getByText('Baca Lainnya')).toBeVisible();
});

test('the blog stops loading after an empty page', async ({ app, control, page }) => {
  await app.openAt('812', 'VelumoBlogScreen');
  await app.screen('VelumoBlogScreen').getByText('Keroncong kembali').first().hover();
  const pages = async () =>
    (await control.requests('/v1/ads'))
      .filter(({ query }) => query.category === 'news_update')
      .map(({ query }) => [query.start, query.limit]);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect(await pages()).toEqual([
      [undefined, '20'],
      ['20', '10'],
      ['30', '10'],
      ['34', '10'],
    ]);
  }).toPass();
});
