import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { scrollDown } from './page';
import { trackRerenders } from './trackRerenders';

const TOPIC = '/v1/timeline/topic';
const CIRCLE = '/v1/timeline';

const openTimeline = async (app: App, page: Page, idUser = '812') => {
  await app.openAt(idUser, 'TimelineScreen');
  await expect(page.getByTestId(/^post-/).first()).toBeVisible();
};

const topic = (page: Page, name: string) => page.getByTestId('TimelineScreen').getByRole('button', { name, exact: true }).first();

const feed = (page: Page) => page.getByTestId('feed').filter({ visible: true });

/** Scrolls to the end of the list in small steps and returns the test ids of all posts. */
async function readAll(page: Page): Promise<string[]> {
  return feed(page).evaluate(async (list) => {
    const seen: string[] = [];
    const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
    for (let atEnd = 0; atEnd < 10;) {
      list.querySelectorAll('[data-testid^="post-"]').forEach((post) => {
        const id = post.getAttribute('data-testid') ?? '';
        if (!seen.includes(id)) seen.push(id);
      });
      const before = list.scrollTop;
      list.scrollBy(0, 300);
      await wait(40);
      const isLoading = list.querySelector('[role="progressbar"], [aria-busy="true"]') !== null;
      atEnd = list.scrollTop === before && !isLoading ? atEnd + 1 : 0;
    }
    return seen;
  });
}

const postsOf = async (control: Control, idTopic: string) => {
  const response = await fetch(`${control.url}${TOPIC}?id_user=812&id_topic=${idTopic}&role=community&start=0&limit=500`);
  const { result } = (await response.json()) as { result: Record<string, unknown>[] };
  return result;
};

test('the timeline opens on its first topic, and requests the posts of each tab once', async ({ app, control, page }) => {
  await openTimeline(app, page);
  await expect(topic(page, 'Obrolan')).toHaveAttribute('aria-pressed', 'true');
  const trending = page.getByRole('heading', { name: 'Trending Now' }).locator('..');
  await expect(trending.getByRole('button')).toHaveCount(5);

  const queries = async (path: string) => (await control.requests(path)).map(({ query }) => query);
  expect(await queries(TOPIC)).toEqual([{ id_user: '812', id_topic: '10', role: 'community', start: '0', limit: '15' }]);
  expect(await queries(CIRCLE)).toEqual([{ id_user: '812', role: 'circle', start: '0', limit: '15' }]);
  expect(await queries('/v1/timeline/trending')).toHaveLength(1);
});

test('the space for the topics and for "Trending Now" is reserved before they have loaded', async ({ app, page }) => {
  const release = await delayResponses(page, /list_topic|trending/);
  await openTimeline(app, page);
  const top = async () =>
    (
      await page
        .getByTestId(/^post-/)
        .first()
        .boundingBox()
    )?.y;
  const before = await top();
  await release();
  await expect(topic(page, 'Kolaborasi')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Trending Now' }).locator('..').getByRole('button')).toHaveCount(5);
  expect(await top()).toBeCloseTo(Number(before), 0);
});

test("shared content is requested once, and doesn't move the post that is being read", async ({ app, control, page }) => {
  const posts = await postsOf(control, '10');
  const loadsItself = ({ additional_data: share }: Record<string, unknown>) =>
    /id_(journey|user|schedule|episode)/.test(String(share));
  const sharing = posts.filter((post) => post.source && loadsItself(post) && !post.multiple_post).slice(0, 10);
  const others = posts.filter(({ source }) => !source);
  const result = sharing.flatMap((post, index) => [post, others[index]]);
  await control.mock({ path: TOPIC, times: 0, body: { code: 200, result: [] } });
  await control.mock({ path: TOPIC, query: { start: 0 }, body: { code: 200, result } });
  await control.mock({ path: '/v1/share/dataShare', times: 0, delayMs: 200 });
  await openTimeline(app, page);

  const moved = await feed(page).evaluate(async (list) => {
    const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
    const edge = list.getBoundingClientRect().top;
    const topOf = (post: Element | undefined) => Math.round(post?.getBoundingClientRect().top ?? 0);
    const moves: (string | null)[] = [];
    // While the list is scrolled down for the first time, the posts are still loading and may change their height. So the
    // test only reports posts that move after that.
    let isFirstPass = true;
    for (const step of [600, -600, 600, -600, 600, -600, 600, -600]) {
      for (let before = -1; before !== list.scrollTop;) {
        before = list.scrollTop;
        list.scrollBy(0, step);
        await wait(20);
        const read = Array.from(list.querySelectorAll('[data-testid^="post-"]')).find(
          (post) => post.getBoundingClientRect().top >= edge,
        );
        const top = topOf(read);
        await wait(80);
        while (isFirstPass && list.querySelector('[role=progressbar]')) await wait(20);
        if (!isFirstPass && Math.abs(topOf(read) - top) > 1) moves.push(read?.getAttribute('data-testid') ?? null);
      }
      isFirstPass = false;
    }
    return moves;
  });
  expect(moved).toEqual([]);
  const queries = (await control.requests('/v1/share/dataShare')).map(({ query }) => JSON.stringify(query));
  expect(queries.length).toBeGreaterThan(6);
  expect(new Set(queries).size).toBe(queries.length);
});

test('a song stops when its post disappears with the topic or the tab', async ({ app, control, page }) => {
  const result = (await postsOf(control, '10')).filter(({ description }) =>
    String(description).startsWith('Dengarkan sampai habis'),
  );
  await control.mock({ path: TOPIC, query: { id_topic: 10 }, times: 0, body: { code: 200, result } });
  await openTimeline(app, page);
  const song = (action: string) => feed(page).getByRole('button', { name: new RegExp(`^${action} `) });
  const leave: [away: () => Promise<void>, back: () => Promise<void>][] = [
    [() => topic(page, 'Kolaborasi').click(), () => topic(page, 'Obrolan').click()],
    [() => page.getByRole('tab', { name: 'CIRCLE' }).click(), () => page.getByRole('tab', { name: 'COMMUNITY' }).click()],
  ];
  for (const [away, back] of leave) {
    await song('Putar').click();
    await expect(song('Jeda')).toBeVisible();
    await away();
    await expect(
      page
        .getByTestId(/^post-/)
        .filter({ visible: true })
        .first(),
    ).not.toContainText('Dengarkan sampai habis');
    await back();
    await expect(song('Putar')).toBeVisible();
  }

  // A tap on the tab that is already open doesn't stop the song.
  await song('Putar').click();
  await expect(song('Jeda')).toBeVisible();
  for (const name of ['COMMUNITY', 'Feed']) await page.getByRole('tab', { name }).click();
  await page.waitForTimeout(500);
  await expect(song('Jeda')).toBeVisible();
  for (const name of ['Home', 'Feed']) await page.getByRole('tab', { name }).click();
  await expect(song('Putar')).toBeVisible();
});

test('a deleted post disappears from "Trending Now"', async ({ app, control, page }) => {
  const response = await fetch(`${control.url}/v1/timeline/trending?id_user=812&start=0&limit=5`);
  const { result } = (await response.json()) as { result: Record<string, unknown>[] };
  const [, own] = result;
  await openTimeline(app, page, String(own?.id_user));
  const tile = page
    .getByRole('heading', { name: 'Trending Now' })
    .locator('..')
    .getByRole('button', { name: String(own?.full_name) });
  await tile.click();
  await app
    .screen('FeedDetailScreen')
    .getByTestId(/^post-/)
    .getByRole('button', { name: 'Opsi lainnya' })
    .click();
  await page.getByText('Hapus', { exact: true }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(app.screen('FeedDetailScreen')).toHaveCount(0);
  await expect(tile).toHaveCount(0);
});

test('scrolling to the end of a topic shows every post once', async ({ app, control, page }) => {
  const all = await postsOf(control, '2');
  expect(all.length).toBeGreaterThan(40);
  await openTimeline(app, page);
  await topic(page, 'Kolaborasi').click();
  await expect(page.getByText('Looking for someone to collaborate with? Find them here!')).toBeVisible();
  expect(await readAll(page)).toEqual(all.map(({ id_timeline: id }) => `post-${String(id)}`));
});

test('a late response for a topic is ignored if the member has chosen another topic', async ({ app, control, page }) => {
  const [late] = await postsOf(control, '6');
  const [wanted] = await postsOf(control, '8');
  const release = await delayResponses(page, /id_topic=6(&|$)/);
  await openTimeline(app, page);
  await page.getByRole('button', { name: 'Semua topik' }).click();
  await topic(page, 'Menulis Lagu').click();
  await topic(page, 'Karya Baru').click();
  await expect(page.getByTestId(`post-${String(wanted?.id_timeline)}`)).toBeVisible();
  await release();
  await expect(page.getByTestId(`post-${String(late?.id_timeline)}`)).toHaveCount(0);
});

test('a tap anywhere on a topic opens it, also in the list of all topics', async ({ app, page }) => {
  await app.openAt('812', 'TimelineScreen');
  await page.getByRole('button', { name: 'Semua topik' }).click();
  const topic = (name: string) => page.getByTestId('TimelineScreen').getByRole('button', { name, exact: true }).first();
  const { width, height } = (await topic('Kolaborasi').boundingBox()) ?? { width: 0, height: 0 };
  // A topic must be at least 44 pixels high, so that fingers can tap it easily.
  expect(height).toBeGreaterThanOrEqual(44);
  for (const [x, y] of [
    [1, 1],
    [width - 1, 1],
    [1, height - 1],
    [width - 1, height - 1],
  ] as const) {
    await topic('Obrolan').click();
    await expect(topic('Kolaborasi')).toHaveAttribute('aria-pressed', 'false');
    const box = await topic('Kolaborasi').boundingBox();
    await page.mouse.click((box?.x ?? 0) + x, (box?.y ?? 0) + y);
    await expect(topic('Kolaborasi')).toHaveAttribute('aria-pressed', 'true');
  }
});

test('a post is cut after five lines, including empty ones', async ({ app, control, page }) => {
  await fetch(`${control.url}/v1/journey/create_journey/post`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      id_user: '813',
      description: `Atas${'\n'.repeat(40)}Bawah`,
      role: 'community',
      id_topic: ['10'],
      image: [],
    }),
  });
  await page.addInitScript(() => {
    const observer = new MutationObserver(() => {
      const post = Array.from(document.querySelectorAll('[data-testid^="post-"]')).find(({ textContent }) =>
        textContent.includes('Atas'),
      );
      if (!post) return;
      observer.disconnect();
      Object.assign(window, { firstHeight: post.clientHeight });
    });
    observer.observe(document, { childList: true, subtree: true });
  });
  await openTimeline(app, page);
  const post = page.getByTestId(/^post-/).filter({ hasText: 'Atas' });
  await expect(post.getByText('selebihnya')).toBeVisible();
  const height = await post.evaluate(({ clientHeight }) => clientHeight);
  expect(height).toBeLessThan(400);
  // If the post became taller after it has appeared, the posts below it would move while a member is reading them.
  const firstHeight = await page.evaluate(() => Reflect.get(window, 'firstHeight') as number);
  expect(Math.abs(height - firstHeight)).toBeLessThan(5);
});

test('the link of a long post gets the focus once, and only the visible text is rendered', async ({ app, control, page }) => {
  const [post] = await postsOf(control, '10');
  const description = `https://youtu.be/Vlm0Live_01 ${'ابت '.repeat(12_500)}`;
  await control.mock({ path: TOPIC, body: { code: 200, result: [{ ...post, description }] } });
  await openTimeline(app, page);
  const card = page.getByTestId(`post-${String(post?.id_timeline)}`);
  await expect(card.getByText('selebihnya')).toBeVisible();
  expect((await card.textContent())?.length).toBeLessThan(5000);
  await card.getByText('https://youtu.be/').first().focus();
  await page.keyboard.press('Tab');
  expect(await page.evaluate(() => document.activeElement?.textContent)).not.toContain('https://youtu.be/Vlm0Live_01');
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await expect(app.screen('YoutubePreviewScreen')).toBeVisible();
});

const sendLike = (control: Control, id_user: string, id: number) =>
  fetch(`${control.url}/v1/timeline/send_like`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ id_user, related_to: 'id_timeline', id_related_to: id }),
  });

test('a like is shown everywhere the post appears', async ({ app, control, page }) => {
  await openTimeline(app, page, '812');
  // The member follows the author, so the post appears in both tabs, COMMUNITY and CIRCLE.
  await topic(page, 'Kolaborasi').click();
  const post = page
    .getByTestId(/^post-/)
    .filter({ hasText: 'Cari vokalis perempuan untuk duet pop jazz' })
    .filter({ visible: true });
  const like = post.getByRole('button', { name: /^Like/ });
  await expect(like).toHaveAccessibleName('Like 0');
  await like.click();
  await expect(like).toHaveAccessibleName('Like 1');
  const id = Number((await post.getAttribute('data-testid'))?.slice('post-'.length));
  const requests = await control.requests('/v1/timeline/send_like');
  expect(requests.map(({ body }) => body)).toEqual([{ related_to: 'id_timeline', id_related_to: id, id_user: '812' }]);

  await readAll(page);
  await feed(page).evaluate((list) => (list.scrollTop = 0));
  await expect(like).toHaveAccessibleName('Like 1');

  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  await expect(like).toHaveAccessibleName('Like 1');

  await post.last().getByText('Cari vokalis perempuan').click();
  await expect(app.screen('FeedDetailScreen').getByText('1 orang menyukai')).toBeVisible();

  // Member 813 likes the post, too. After member 812 has opened the post and gone back, the card in the timeline must show
  // both likes.
  await app.phone('back');
  await sendLike(control, '813', id);
  await post.last().getByText('Cari vokalis perempuan').click();
  await expect(app.screen('FeedDetailScreen').getByText('2 orang menyukai')).toBeVisible();
  await app.phone('back');
  await expect(like).toHaveAccessibleName('Like 2');
});

test('the tab CIRCLE shows the posts of a member who was just followed on another screen', async ({ app, control, page }) => {
  const [post] = await postsOf(control, '10');
  await openTimeline(app, page);
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  const theirs = feed(page).getByText(String(post?.full_name), { exact: true }).first();
  await expect(
    feed(page)
      .getByTestId(/^post-/)
      .first(),
  ).toBeVisible();
  await expect(theirs).toHaveCount(0);
  await app.goTo('FeedDetailScreen', { idTimeline: String(post?.id_timeline) });
  await page.getByRole('button', { name: 'Follow', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Following', exact: true })).toBeVisible();
  await app.phone('back');
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(theirs).toBeVisible();

  // After the member has unfollowed somebody, the posts of that person disappear, but the list keeps its scroll position.
  await scrollDown(page);
  await app.goTo('FeedDetailScreen', { idTimeline: String(post?.id_timeline) });
  await page.getByRole('button', { name: 'Following', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Follow', exact: true })).toBeVisible();
  await app.phone('back');
  await page.getByRole('tab', { name: 'Feed' }).click();
  await page.waitForTimeout(500);
  expect(await feed(page).evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(0);
  await feed(page).evaluate((list) => (list.scrollTop = 0));
  await expect(theirs).toHaveCount(0);
});

test('a deleted post disappears at once, and returns if the service refuses to delete it', async ({ app, control, page }) => {
  await openTimeline(app, page);
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  const own = feed(page)
    .getByTestId(/^post-/)
    .filter({ has: page.getByRole('button', { name: 'Opsi lainnya' }) })
    .first();
  const id = await own.getAttribute('data-testid');
  const post = page.getByTestId(String(id)).filter({ visible: true });
  const remove = async () => {
    await post.getByRole('button', { name: 'Opsi lainnya' }).click();
    await page.getByText('Hapus', { exact: true }).click();
    await page.getByRole('button', { name: 'Yes' }).click();
  };
  await control.mock({
    path: '/v1/journey/remove_journey',
    refuse: { code: 400, message: 'Belum bisa dihapus' },
    delayMs: 500,
    times: 1,
  });
  await remove();
  await expect(post).toHaveCount(0);
  await expect(page.getByText('Belum bisa dihapus')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(post).toBeVisible();

  await remove();
  await expect(post).toHaveCount(0);
  await page.getByRole('tab', { name: 'COMMUNITY' }).click();
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  await expect(
    feed(page)
      .getByTestId(/^post-/)
      .first(),
  ).toBeVisible();
  await expect(post).toHaveCount(0);
});

test('a tap on the topic of a post opens the timeline on that topic', async ({ app, page }) => {
  await openTimeline(app, page);
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  await feed(page).getByRole('button', { name: 'Karya Baru', exact: true }).first().click();
  await expect(page.getByRole('tab', { name: 'COMMUNITY' })).toHaveAttribute('aria-selected', 'true');
  await expect(topic(page, 'Karya Baru')).toHaveAttribute('aria-pressed', 'true');
});

test('a first page that failed to load can be retried', async ({ app, control, page }) => {
  await control.mock({ path: TOPIC, drop: true, times: 1 });
  await control.mock({ path: '/v1/timeline/list_topic', drop: true, times: 1 });
  await app.openAt('812', 'TimelineScreen');
  await page.getByRole('button', { name: 'Coba lagi' }).click();
  await expect(page.getByTestId(/^post-/).first()).toBeVisible();

  // The list of topics has failed to load, too. It is requested again when the member returns to the tab.
  await expect(topic(page, 'Kolaborasi')).toHaveCount(0);
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(topic(page, 'Kolaborasi')).toBeVisible();
});

test('back leads from the timeline to the first tab', async ({ app, page }) => {
  await openTimeline(app, page);
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('the topic "News" shows articles instead of posts', async ({ app, control, page }) => {
  await openTimeline(app, page);
  await topic(page, 'News').click();
  await expect(page.getByRole('heading', { name: 'Latest News' })).toBeVisible();
  const article = app.screen('TimelineScreen').getByText('Lima studio rekaman ramah kantong di Bandung');
  await expect(article).toBeVisible();
  const queries = (await control.requests('/v2/ads/news')).map(({ query }) => query);
  expect(queries).toEqual([{ start: '0', limit: '15' }]);
  await article.click();
  await expect(app.screen('NewsDetailScreen')).toBeVisible();
});

test('a like among 500 posts re-renders no card, but only the buttons of the liked post', async ({ app, control, page }) => {
  const samples = await postsOf(control, '2');
  const result = Array.from({ length: 500 }, (_, index) => ({ ...samples[index % samples.length], id_timeline: 50000 + index }));
  await control.mock({ path: TOPIC, body: { code: 200, result } });
  await control.mock({ path: '/v1/timeline/send_like', body: { code: 200, result: {} } });
  await control.mock({ path: '/v1/timeline/detail', body: { code: 200, result: { ...result[1], is_liked: 1 } } });
  await openTimeline(app, page);

  const like = page.getByTestId('post-50001').getByRole('button', { name: /^Like/ });
  await like.scrollIntoViewIfNeeded();
  const rerendered = await trackRerenders(feed(page), 'post-');
  await like.click();
  await expect(like).toHaveAttribute('aria-pressed', 'true');
  await expect.poll(async () => (await control.requests('/v1/timeline/detail')).length).toBe(1);
  await page.waitForTimeout(300);
  expect(await rerendered()).toEqual([]);
});

test("a linked page with broken HTML doesn't block the app", async ({ app, control, page }) => {
  const [first, ...others] = await postsOf(control, '10');
  const result = [{ ...first, description: 'Baca https://berat.example.com/' }, ...others];
  await control.mock({ path: TOPIC, times: 0, body: { code: 200, result } });
  await page.route(/outside\?url=.*berat/, (route) =>
    route.fulfill({ contentType: 'text/html', body: `<title>Berat</title>${'<meta '.repeat(70_000)}` }),
  );
  await openTimeline(app, page);
  await expect(feed(page).getByRole('link', { name: 'Berat', exact: true })).toBeVisible();
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 3000);
  await expect(page.getByTestId(`post-${others[4]?.id_timeline}`)).toBeInViewport();
});
