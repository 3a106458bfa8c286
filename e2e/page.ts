import { expect } from '@playwright/test';
import type { FileChooser, Locator, Page } from '@playwright/test';

import type { Control } from './fixtures';

/** Finds a button by its whole name, or by a pattern that matches a part of it. */
export const button = (container: Page | Locator, name: string | RegExp) =>
  container.getByRole('button', { name, exact: typeof name === 'string' });

/** Finds an element by its whole text, or by a pattern that matches a part of it. */
export const text = (container: Page | Locator, content: string | RegExp) => container.getByText(content, { exact: true });

/**
 * Waits until an element has stopped moving. The page scrolls half a second after a comment field gets the focus, and again
 * after a comment was sent.
 */
export async function waitUntilStable(target: Locator) {
  let top: number | undefined;
  const hasMoved = async () => {
    const before = top;
    top = (await target.boundingBox())?.y;
    return top !== before;
  };
  await expect.poll(hasMoved, { intervals: [600] }).toBe(false);
}

/** Clicks an element after it has stopped moving. People don't click while the page scrolls. */
export async function pressWhenStable(target: Locator) {
  await waitUntilStable(target);
  await target.click();
}

/** Waits for an alert that contains this text, and closes it. */
export async function closeAlert(page: Page, expected = '') {
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(expected);
  await alert.getByRole('button', { name: 'OK' }).click();
}

/**
 * Answers the dialog that asks whether to send something again, although it seems to exist already. `itemName` is the beginning
 * of the name in the dialog.
 */
export async function answerDuplicateDialog(page: Page, itemName: string, answer: 'Tidak usah' | 'Kirim lagi') {
  const question = page.getByRole('alertdialog', { name: 'Sudah terkirim?' });
  await expect(question).toContainText(`“${itemName}`);
  await question.getByRole('button', { name: answer }).click();
}

/**
 * Clicks an element, and clicks the same place again after `pause` milliseconds. On a busy machine, much more time could pass
 * between the two clicks. So the page's clock is stopped in the meantime.
 */
export async function clickTwice(target: Locator, pause = 110) {
  const page = target.page();
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 10_000);
  await target.click();
  await page.clock.runFor(pause);
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.clock.resume();
  // If the second click presses something by mistake, a screen or dialog opens or closes. Wait for that, so that the checks
  // after this function notice it.
  await page.waitForTimeout(500);
}

/** Waits until the app has rendered a response that the browser has received. */
export const waitForRendering = (page: Page): Promise<unknown> =>
  page.evaluate(() => new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), 200)));

/** Types into the search field of a list. Waits for the results, because a click on a row misses if the row moves. */
export async function searchFor(field: Locator, term: string) {
  const isSearch = (url: string) => [...new URL(url).searchParams.values()].includes(term);
  await Promise.all([field.page().waitForResponse((response) => isSearch(response.url())), field.fill(term)]);
  await waitForRendering(field.page());
}

/** Clicks an element that opens the file picker, and chooses a file. */
export async function chooseFile(opener: Locator, file: Parameters<FileChooser['setFiles']>[0]) {
  const chooser = opener.page().waitForEvent('filechooser');
  await opener.click();
  await (await chooser).setFiles(file);
}

/** Returns the value that the app has stored under this key. */
export const storageItem = (page: Page, key: string) => page.evaluate((name) => window.localStorage.getItem(name), key);

/** Returns the bodies of all requests to this path since the last reset of the service. */
export const requestBodies = async (control: Control, path: string) => (await control.requests(path)).map(({ body }) => body);

/** Pulls a list down to refresh it. Drags at the left edge, because dragging over a text would select it. */
export async function pullDown(page: Page) {
  await page.mouse.move(4, 300);
  await page.mouse.down();
  await page.mouse.move(4, 380, { steps: 4 });
  await page.mouse.move(4, 560, { steps: 6 });
  await page.mouse.up();
}

/** Scrolls the timeline down, like a member who is reading older posts. */
export async function scrollDown(page: Page) {
  const feed = page.getByTestId('feed').filter({ visible: true });
  // Both tabs are visible while the page slides from one to the other.
  await expect(feed).toHaveCount(1);
  const scroll = () =>
    feed.evaluate((list) => {
      list.scrollBy(0, 400);
      return list.scrollTop;
    });
  await expect.poll(scroll, { intervals: [100] }).toBeGreaterThan(1000);
  // In browsers, the app learns the new scroll position 100 ms after the list has stopped.
  await page.waitForTimeout(300);
}

/** Returns how far the list on this screen is scrolled down, in pixels. */
export const scrollOffset = (screen: Locator): Promise<number> =>
  screen.evaluate((root) => Math.max(...Array.from(root.querySelectorAll('*'), ({ scrollTop }) => scrollTop)));
