import type { Page } from '@playwright/test';

import { delayResponses, expect, galleryTest as test } from './fixtures';
import type { App, Control } from './fixtures';

const TOPIC = '/v1/timeline/topic';
const SHARE = '/v1/share/dataShare';

type Row = Record<string, unknown>;

/**
 * Opens the page `title` of the component gallery. The page only shows the posts that start with one of the `texts`. The
 * fields in `change` replace those of the posts.
 */
async function openPosts(app: App, control: Control, texts: readonly string[], change: Row = {}, title = 'Posts') {
  const response = await fetch(`${control.url}${TOPIC}?id_user=812&id_topic=10&role=community&start=0&limit=200`);
  const { result } = (await response.json()) as { result: Row[] };
  const rows = texts.map((text) => ({ ...result.find(({ description }) => String(description).startsWith(text)), ...change }));
  // The gallery requests the posts twice: first as a guest, and then as the member. This response is sent only once. Because
  // of `id_user`, the member's request gets it.
  await control.mock({ path: TOPIC, query: { id_user: '812', start: 0 }, body: { code: 200, result: rows } });
  await app.openAs('812', `/?page=${encodeURIComponent(title)}`);
}

const card = (page: Page, text: string) => page.getByTestId(/^post-/).filter({ hasText: text });

const CARDS: readonly (readonly [post: string, card: RegExp, opens: string])[] = [
  ['Ada yang mau ikut proyek ini?', /Join Collaboration.+Bandung/, 'CollaborationPreview {"id":'],
  ['Audisinya terbuka', /Join Audition.+  ∙  Bandung/, 'SubmissionPreview {"id_ads":'],
  ['Sampai jumpa di sana.', /Join Event.+Taman Krida, Malang  ∙  \d\d \w{3} \d{4}/, 'AdsDetailScreenNoTab {"id_ads":'],
  ['Band favorit', /Artist Spotlight.+Indie, Rock/, 'AdsDetailScreenNoTab {"id_ads":'],
  ['Artikel yang wajib', /Read Article.+menit baca/, 'AdsDetailScreenNoTab {"id_ads":'],
  ['Podcast untuk', /Play Podcast.+Intan Permatasari/, 'VelucastDetail {"id_ads":'],
  ['Episode ini', /Play Podcast.+Intan Permatasari  ∙  17 mins/, '"id_episode":"280101"}'],
  ['Belajar lima menit', /Velumo/, 'PremiumVideoTeaser {"id_ads":'],
  ['Saya sudah daftar', /Join Webinar.+ and /, 'SessionDetail {"id_ads":'],
  ['Pembicara yang selalu', /Visit Speaker.+Music Producer/, 'SpeakerDetail {"id_ads":'],
  ['Videonya sederhana', /youtube\.com/, 'BrowserScreenNoTab {"url":"https://www.youtube.com/'],
  ['Gambar baru', /Artwork & Gallery/, 'GalleryScreen {"images":[{"url":'],
  ['Perjalanan yang panjang', /Experience/, 'DetailExperienceScreen {"data":'],
  ['Kenalkan, musisi', /Visit Profile.*Ayu Larasati/, 'ProfileScreenNoTab {"idUser":"813"}'],
];

test('everything that can be shared has a card that opens it', async ({ page, app, control }) => {
  for (let start = 0; start < CARDS.length; start += 5) {
    const some = CARDS.slice(start, start + 5);
    await openPosts(
      app,
      control,
      some.map(([text]) => text),
    );
    for (const [text, shown, opens] of some) {
      await card(page, text).getByRole('button').filter({ hasText: shown }).click();
      await expect(page.getByRole('status').filter({ hasText: opens }).last(), text).toBeVisible();
    }
  }
});

test('a shared performance shows its date and place', async ({ page, app, control }) => {
  await openPosts(app, control, ['Catat tanggalnya!']);
  await page.getByRole('button').filter({ hasText: 'See Schedule' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('Performance by');
  await expect(dialog).toContainText(/\w{3}, \d\d \w{3} \d{4}/);
  await dialog.getByRole('button', { name: 'Tutup' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('deleted content is shown as unavailable', async ({ page, app, control }) => {
  const deletedTexts = ['Sayang sekali acaranya batal.', 'Lagu ini pernah ada di sini.', 'Tadinya ada post bagus'];
  await openPosts(app, control, deletedTexts);
  for (const text of deletedTexts) await expect(card(page, text)).toContainText('Halaman sudah tidak tersediaVelumo');
  await expect(card(page, deletedTexts[0] ?? '')).not.toContainText('Join Event');
});

test('the card of an event that is over shows "Expired" and opens nothing', async ({ page, app, control }) => {
  const listing = {
    id_ads: '1',
    category: 'event',
    title: 'Konser lama',
    status: 'active',
    ads_status: 'expired',
    additional_data: '{"location":{"name":"Gedung Kesenian yang jauh sekali"}}',
  };
  await openPosts(app, control, ['Sampai jumpa di sana.'], { data_ads: listing });
  const event = page.getByRole('button').filter({ hasText: 'Join Event' });
  await expect(event).toContainText('Gedung Kesenian yang jauh...  ∙  Expired');
  await expect(event).toBeDisabled();
});

test('a shared work that fails to load offers a retry', async ({ page, app, control }) => {
  await control.mock({ path: SHARE, drop: true, times: 1 });
  await openPosts(app, control, ['Gambar baru']);
  await page.getByRole('button', { name: /Coba lagi/ }).click();
  await expect(page.getByText('Artwork & Gallery')).toBeVisible();
  expect((await control.requests(SHARE)).map(({ query }) => query)).toEqual(
    Array(2).fill({ type: 'profile', id: '5003', related_to: 'id_journey', id_user: '812' }),
  );
});

test('text is shown exactly as typed, with working links and a preview of the first link', async ({ page, app, control }) => {
  const description = '<b>Tebal</b> & 1 < 2: majalahnada.example.com/gitar lalu https://youtu.be/Vlm0Live_01 javascript:alert(1)';
  const release = await delayResponses(page, /outside/);
  await openPosts(app, control, ['Selamat pagi!'], { description });
  const post = card(page, 'Tebal');
  await expect(post).toContainText(description);
  const like = post.getByRole('button', { name: /^Like/ });
  const { y: likeTop = 0 } = (await like.boundingBox()) ?? {};
  await release();
  await expect(post.getByRole('link')).toHaveText([
    'majalahnada.example.com/gitar',
    'https://youtu.be/Vlm0Live_01',
    /^Gitar \| Majalah Nada/,
  ]);
  // The space for the preview was reserved, so the buttons below it haven't moved.
  expect((await like.boundingBox())?.y).toBeCloseTo(likeTop, 0);
  await post.getByRole('link').nth(1).click();
  await expect(page.getByText('YoutubePreviewScreen {"youtubeId":"Vlm0Live_01"}')).toBeVisible();
  await post.getByRole('link').nth(2).click();
  await expect(page.getByText('BrowserScreenNoTab {"url":"http://majalahnada.example.com/gitar"}')).toBeVisible();
  const events = async () => (await control.telemetry()).events.map(({ name }) => name);
  await expect.poll(events).toEqual(expect.arrayContaining(['YoutubePreviewScreen', 'BrowserScreenNoTab']));
});

test('a tap on a post inside another post opens the inner post', async ({ page, app, control }) => {
  await openPosts(app, control, ['Setuju dengan ini!']);
  await page.getByRole('article').getByRole('article').getByText('Kami butuh pemain biola').click();
  await expect(page.getByText(/^FeedDetailScreen {"idTimeline":"\d+"}$/)).toBeVisible();
});

test('a refused follow is undone, and an accepted one shows on all posts of that member', async ({ page, app, control }) => {
  await control.mock({ path: '/v1/connection/follow_action', refuse: { code: 400, message: 'Tidak bisa' }, times: 1 });
  // Both posts are by the same member. So a tap on "Follow" in one post must also change the button in the other post.
  await openPosts(app, control, ['Selamat pagi!', 'Audisinya terbuka'], {}, 'Posts in detail');
  const follow = page.getByRole('button', { name: /^Follow/ });
  await expect(follow).toHaveCount(2);
  await follow.first().click();
  await expect.poll(async () => (await control.requests('/v1/connection/follow_action')).length).toBe(1);
  // The service has refused the first tap, so both buttons show "Follow" again.
  await expect(follow).toHaveText(['Follow', 'Follow']);
  await follow.first().click();
  await expect(follow).toHaveText(['Following', 'Following']);
  await follow.last().click();
  await expect(follow).toHaveText(['Follow', 'Follow']);
  await expect
    .poll(() => control.requests('/v1/connection/unfollow_action'))
    .toMatchObject([{ body: { id_user: '812', id_user_following: '850' } }]);
});
