import { sampleRouteParams } from '../test/sampleRouteParams';
import type { TestRoute } from '../test/sampleRouteParams';

import { expect, test } from './fixtures';
import { simulateSystemBars } from './touch';

/** Screens with a picture behind their header, each with a text that is on this picture or directly below it. */
const pictureHeaders = [
  ['SubmissionPreview', /^Promoted by/],
  ['VelucastDetail', 'Play'],
  ['LuckyTovoScreen', 'Kotak Hadiah'],
  ['MissionCategoryDetailScreen', /^Total Point/],
  ['RewardDetailScreen', 'Informasi Hadiah'],
  ['Submission', 'Buat Audition'],
  ['VideoListScreen', 'Upgrade your skill'],
  ['PodcastListScreen', 'Semua Album'],
  ['ArtistSpotlightScreen', 'Artist Spotlight'],
  ['VelumeetScreen', 'SESI'],
  ['HomeStartupScreen', 'GENERAL'],
] as const satisfies readonly (readonly [TestRoute, string | RegExp])[];

test('below a notch, the page moves down with its header, so that no title is covered', async ({ app, page }) => {
  await app.openAt('812', 'ExploreScreen');
  for (const [route, text] of pictureHeaders) {
    await app.goTo(route, sampleRouteParams[route]);
    const below = app
      .screen(route)
      .getByText(text, typeof text === 'string' ? { exact: true } : {})
      .first();
    await expect(below, route).toBeVisible();
    const top = async () => Math.round((await below.boundingBox())?.y ?? 0);
    const before = await top();
    await simulateSystemBars(page, 'notch');
    await expect.poll(top, route).toBe(before + 59);
    await simulateSystemBars(page, 'none');
    await expect.poll(top, route).toBe(before);
    await app.goTo('ExploreScreen');
    await expect(app.screen(route), route).toHaveCount(0);
  }
});

test("the bar at the bottom of a page reaches the window's edge, also behind the tab bar", async ({ app, page }) => {
  await app.openAt('812', 'AdsDetailScreen', { id_ads: '2601' });
  const end = page.getByRole('button', { name: 'Pesan Sekarang' }).evaluate((button) => {
    let bar = button.parentElement;
    while (bar && getComputedStyle(bar).borderTopWidth === '0px') bar = bar.parentElement;
    return bar && Math.round(bar.getBoundingClientRect().bottom);
  });
  expect(await end).toBeGreaterThan(630);
});
