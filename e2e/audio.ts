import type { Page } from '@playwright/test';

/**
 * Returns a function that lists the songs that are playing, by the names of their files, for example `lampu-kota`. Call
 * `trackPlayingSongs` before the page loads. The app's audio elements aren't in the document, so they can only be found when
 * they start to play.
 */
export async function trackPlayingSongs(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    const sounds = new Set<HTMLMediaElement>();
    HTMLMediaElement.prototype.play = function playAndRemember() {
      sounds.add(this);
      return play.call(this);
    };
    Object.assign(window, { sounds });
  });
  return () =>
    page.evaluate(() => {
      const { sounds } = window as unknown as { sounds: Set<HTMLMediaElement> };
      return [...sounds].filter((sound) => !sound.paused).map(({ src }) => src.replace(/.*\/\d+-|\.mp3$/g, ''));
    });
}

/**
 * Moves every song and video that is playing to just before its end. Requires a call of `trackPlayingSongs` before the page
 * loads.
 */
export const playToEnd = (page: Page) =>
  page.evaluate(() => {
    const { sounds } = window as unknown as { sounds: Set<HTMLMediaElement> };
    for (const sound of sounds) if (!sound.paused) sound.currentTime = sound.duration - 0.2;
  });

/**
 * Delivers only the first `bytes` bytes of a song or video. Requests for the rest stay pending until the returned `cut` is
 * called, and then fail. After `restore`, the whole file is delivered again.
 */
export async function truncateMedia(page: Page, url: RegExp, bytes: number) {
  let cut = () => {};
  const isCut = new Promise<void>((resolve) => (cut = resolve));
  await page.route(url, async (route) => {
    const from = Number(/\d+/.exec(route.request().headers().range ?? '')?.[0] ?? 0);
    if (from >= bytes) {
      await isCut;
      // Respond with an error. Without any response, the browser would repeat the request for minutes.
      return route.fulfill({ status: 503 }).catch(() => undefined);
    }
    const body = await (await route.fetch({ headers: {} })).body();
    return route.fulfill({
      status: 206,
      headers: { 'accept-ranges': 'bytes', 'content-range': `bytes ${from}-${bytes - 1}/${body.length}` },
      body: body.subarray(from, bytes),
    });
  });
  return { cut, restore: () => page.unroute(url) };
}
