import { expect } from '@playwright/test';
import type { FileChooser, Locator, Page } from '@playwright/test';

import type { Control } from './fixtures';

/** By its whole name, or by a pattern in it. */
export const button = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole('button', { name, exact: typeof name === 'string' });

/** By all that it says, or by a pattern in it. */
export const text = (place: Page | Locator, shown: string | RegExp) => place.getByText(shown, { exact: true });

/**
 * Presses what may still move: the page follows a comment's field half a second after its focus, and then what was
 * written. Nobody presses anything on the way.
 */
export async function pressWhenStable(target: Locator) {
  let top: number | undefined;
  const hasMoved = async () => {
    const before = top;
    top = (await target.boundingBox())?.y;
    return top !== before;
  };
  await expect.poll(hasMoved, { intervals: [600] }).toBe(false);
  await target.click();
}

/** Waits for the app's message, which says this among other things, and puts it away. */
export async function closeAlert(page: Page, says = '') {
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(says);
  await alert.getByRole('button', { name: 'OK' }).click();
}

/** Answers whether what seems to have arrived will do. */
export async function answerDuplicateDialog(page: Page, found: string, answer: 'Tidak' | 'Kirim' | 'Pesan' | 'Buat') {
  const question = page.getByRole('alertdialog', { name: /^Sudah (terkirim|dipesan|dibuat)\?$/ });
  await expect(question).toContainText(`“${found}” sepertinya sudah`);
  await question.getByRole('button', { name: answer }).click();
}

/** Presses what opens the phone's files, and takes one of them. */
export async function chooseFile(opener: Locator, file: Parameters<FileChooser['setFiles']>[0]) {
  const chooser = opener.page().waitForEvent('filechooser');
  await opener.click();
  await (await chooser).setFiles(file);
}

/** What the phone keeps under this key. */
export const storageItem = (page: Page, key: string) => page.evaluate((name) => window.localStorage.getItem(name), key);

/** What was sent to this path since the reset. */
export const requestBodies = async (control: Control, path: string) => (await control.requests(path)).map(({ body }) => body);

/** Pulls the list in the middle of the screen down, as for newer rows, by its edge: on a text the mouse would mark it. */
export async function pullDown(page: Page) {
  await page.mouse.move(4, 300);
  await page.mouse.down();
  await page.mouse.move(4, 380, { steps: 4 });
  await page.mouse.move(4, 560, { steps: 6 });
  await page.mouse.up();
}
