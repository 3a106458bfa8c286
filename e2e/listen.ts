import type { Page } from '@playwright/test';

/** Names of the songs that sound right now; the app's sounds stand in no document. */
export async function listen(page: Page): Promise<() => Promise<string[]>> {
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

/** Lets what plays come to its end. */
export const hearToEnd = (page: Page) =>
  page.evaluate(() => {
    const { sounds } = window as unknown as { sounds: Set<HTMLMediaElement> };
    for (const sound of sounds) if (!sound.paused) sound.currentTime = sound.duration - 0.2;
  });
