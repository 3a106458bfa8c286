import type { Page } from '@playwright/test';

import { expect, delayResponses, galleryTest as test } from './fixtures';
import { targetsUnderBars, simulateSystemBars, swipe } from './touch';

const open = (page: Page, title: string) => page.goto(`/?page=${encodeURIComponent(title)}`);

/** Expects that no sheet or dialog is open. A closing sheet stays visible for a moment, but without the role `dialog`. */
const expectNoDialog = (page: Page) => expect(page.getByRole('dialog')).toHaveCount(0);

/** Expects that the touch closes the open sheet. Repeats the touch, because a sheet ignores touches while it is opening. */
const expectToCloseBy = (page: Page, touch: () => Promise<void>) =>
  expect(async () => {
    await touch();
    await expect(page.getByRole('dialog')).toHaveCount(0, { timeout: 1000 });
  }).toPass();
const expectToCloseOnBackdrop = (page: Page) => expectToCloseBy(page, () => page.mouse.click(180, 40));

test('a form keeps its text while the phone is offline', async ({ page, app }) => {
  await open(page, 'Form with unsaved input');
  const name = page.getByLabel('Nama grup');
  await name.fill('Orkes Senja');

  await app.phone('network', { connected: false });
  const offline = app.screen('Page').getByText('You seem to be offline');
  await expect(offline).toBeVisible();
  await page.keyboard.type(' dan kawan');

  await app.phone('network', { connected: true });
  await expect(offline).toHaveCount(0);
  await expect(name).toHaveValue('Orkes Senja');

  // Offline, the header still works, although the rest of the screen doesn't.
  await app.phone('network', { connected: false });
  await page.getByRole('button', { name: 'Kembali' }).click();
  await expect(page.getByRole('dialog')).toContainText('Buat Group Chat');
});

test('the refresh spinner stops after any response, and scrolling loads one page at a time', async ({ page, control }) => {
  await open(page, 'Screen');
  const refreshSpinner = page.getByLabel('Memuat ulang');
  for (const response of [{ refuse: { code: 400, message: 'Nanti saja' } }, { drop: true as const }, {}]) {
    await control.mock({ path: 'v1/location/city', ...response });
    const release = await delayResponses(page, /location\/city/, 1);
    await page.getByText('Baris 1', { exact: true }).hover();
    await page.mouse.down();
    await page.mouse.move(180, 500, { steps: 8 });
    await page.mouse.up();
    await expect(refreshSpinner).toBeVisible();
    await release();
    await expect(refreshSpinner).toHaveCount(0);
  }

  await page.getByText('Baris 20', { exact: true }).scrollIntoViewIfNeeded();
  for (let turn = 0; turn < 5; turn += 1) await page.mouse.wheel(0, 100);
  await expect(page.getByText('Baris 40', { exact: true })).toBeAttached();
  await page.waitForTimeout(400);
  await expect(page.getByText('Baris 41', { exact: true })).toHaveCount(0);
});

test('every variant of the question before leaving has one answer to stay and one to leave', async ({ page, app }) => {
  await open(page, 'Confirmation before leaving');
  const dialog = page.getByRole('dialog').or(page.getByRole('alertdialog'));
  const answer = async (question: string, text: string) => {
    await page.getByRole('button', { name: question, exact: true }).click();
    await dialog.getByText(text, { exact: true }).click();
    await expect(dialog).toHaveCount(0);
  };
  for (const [question, stay, leave] of [
    ['Perubahan belum tersimpan', 'Tidak', 'Ya'],
    ['Batalkan Perubahan?', 'Lanjutkan Ubah informasi', 'Batalkan'],
    ['Buat Group Chat', 'Lanjutkan', 'Batalkan'],
    ['Discard Changes?', 'Cancel', 'Discard'],
    ['Unsaved changes', 'Cancel', 'Discard'],
  ] as const) {
    const left = page.getByText(`${question} Keluar`, { exact: true });
    await answer(question, stay);
    await expect(left).toHaveCount(0);
    await answer(question, leave);
    await expect(left).toBeVisible();
  }
  await answer('Batalkan Perubahan?', 'Lanjutkan Ubah informasi');
  await expect(page.getByText('Batalkan Perubahan? Tetap di sini', { exact: true })).toBeVisible();

  await app.phone('back');
  await expect(page.getByRole('alertdialog')).toContainText('Unsaved changes');
});

test('a field with a limit of 160 characters accepts no more', async ({ page }) => {
  await open(page, 'Form with unsaved input');
  const name = page.getByLabel('Nama grup');
  await name.fill('a'.repeat(159));
  await expect(page.getByText('159/160')).toBeVisible();
  await name.press('End');
  await page.keyboard.type('bcd');
  await expect(page.getByText('160/160')).toBeVisible();
  await expect(name).toHaveValue(`${'a'.repeat(159)}b`);
});

test('phone numbers and e-mail addresses are checked while typing', async ({ page }) => {
  await open(page, 'Validated fields');
  const number = page.getByLabel('Nomor Whatsapp');
  const wrong = page.getByText('Enter valid whatsapp number');
  await expect(wrong).toBeVisible();
  await number.fill('0812 34567');
  await expect(wrong).toHaveCount(0);
  await expect(number).toHaveValue('0812 34567');
  await number.fill('0812-abc-4567');
  await expect(wrong).toBeVisible();
  await number.fill('(+62) 812\u20113456\u20117890');
  await expect(wrong).toHaveCount(0);
  await expect(number).toHaveValue('(+62) 812-3456-7890');
  await number.fill('');
  await expect(wrong).toHaveCount(0);

  const address = page.getByLabel('Email', { exact: true });
  await address.fill('raka@velumo');
  await expect(page.getByText('Enter valid email address')).toHaveCount(1);
  await address.fill('raka@velumo.test ');
  await expect(page.getByText('Enter valid email address')).toHaveCount(0);
  await expect(address).toHaveValue('raka@velumo.test');
});

test('a click 20 pixels above or below the text still focuses a field', async ({ page }) => {
  await open(page, 'Text fields');
  for (const label of ['Nama band', 'Nomor telepon', 'Cari lagu']) {
    const field = page.getByLabel(label, { exact: true });
    await field.scrollIntoViewIfNeeded();
    const box = await field.boundingBox();
    if (!box) throw new Error(`The field "${label}" is not on the page`);
    for (const offset of [-20, 20]) {
      await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2 + offset);
      await expect(field).toBeFocused();
      await field.blur();
    }
  }
});

test.describe('menus and sheets', () => {
  for (const menu of ['MenuOptions', 'Menu', 'PopupMenu', 'OptionRow']) {
    test(`${menu} opens with a double tap, stays above the system bar, and closes with "Tutup" or back`, async ({
      page,
      app,
    }) => {
      await simulateSystemBars(page);
      await open(page, 'Menus');
      const trigger = page.getByRole('button', { name: menu, exact: true });
      await trigger.dblclick();
      const last = page.getByRole('dialog').getByText('Tutup', { exact: true });
      await last.click({ trial: true });
      // Repeat this check until it passes, because the sheet is still moving.
      await expect.poll(() => targetsUnderBars(page)).toEqual([]);
      await last.click();
      await expectNoDialog(page);
      await trigger.click();
      await expect(page.getByRole('dialog')).toBeVisible();
      await app.phone('back');
      await expectNoDialog(page);
      // The back button has closed only the sheet, not the page.
      await expect(trigger).toBeVisible();
    });
  }

  test('sheets close with the back button, a tap outside and a swipe down', async ({ page, app }) => {
    await open(page, 'Sheets');
    for (const sheet of ['Modal', 'ModalV2', 'BottomSheet', 'BottomSheet, setengah', 'BackModal']) {
      await page.getByRole('button', { name: sheet, exact: true }).click();
      await expect(page.getByRole('dialog')).toBeVisible();
      await app.phone('back');
      await expectNoDialog(page);
    }
    for (const sheet of ['Modal', 'ModalV2', 'BottomSheet, setengah', 'BackModal']) {
      await page.getByRole('button', { name: sheet, exact: true }).click();
      await expectToCloseOnBackdrop(page);
    }
    // This sheet only covers the lower half of the screen. When it opens, it gets the focus. The browser must not scroll it
    // further up because of this.
    await page.getByRole('button', { name: 'BottomSheet, setengah', exact: true }).click();
    await page.waitForTimeout(600);
    expect((await page.getByText('Urutkan').boundingBox())?.y).toBeGreaterThan(320);
    await app.phone('back');
    await expectNoDialog(page);

    await page.getByRole('button', { name: 'Modal', exact: true }).click();
    await expectToCloseBy(page, () => swipe(page, [180, 480], [180, 620]));
  });

  test('a menu closes after the action of a row has finished, but not after a like', async ({ page }) => {
    await page.clock.install();
    await open(page, 'Menus');
    await page.getByRole('button', { name: 'MenuOptions', exact: true }).click();
    await page.getByRole('dialog').getByText('Suka').click();
    await page.clock.pauseAt(Date.now() + 60_000);
    await page.getByRole('dialog').getByText('Simpan (sebentar)').click();
    await page.clock.runFor(700);
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.clock.resume();
    await expectNoDialog(page);
  });

  test('the menu offers the premium membership to guests and free members only', async ({ page, app, control }) => {
    const menu = page.getByRole('button', { name: 'PopupMenu', exact: true });
    await app.open('/?page=Menus');
    await menu.click();
    await page.getByText('Upgrade Premium').click();
    await expect(page.getByText('MembershipScreen')).toBeVisible();

    await app.openAs((await control.member('premium')).id_user, '/?page=Menus');
    const response = page.waitForResponse(/premium_user_info/);
    await menu.click();
    await response;
    await expect(page.getByRole('dialog').getByText('Premium', { exact: true })).toBeVisible();

    await app.openAs((await control.member('free')).id_user, '/?page=Menus');
    await menu.click();
    await page.getByText('Upgrade Premium').click();
    await expect(page.getByText('MembershipScreen')).toBeVisible();
    await expectNoDialog(page);
  });
});

for (const [place, width] of [
  ['the dialog', 360],
  ['the app in a wide window', 900],
] as const) {
  test(`only message dialogs with "isCancel" close with the back button or a tap beside ${place}`, async ({ page, app }) => {
    await page.setViewportSize({ width, height: 640 });
    await open(page, 'Dialogs');
    await page.getByRole('button', { name: 'ModalMessageView', exact: true }).click();
    await page.waitForTimeout(400);
    await app.phone('back');
    await page.mouse.click(180, 40);
    await page.waitForTimeout(400);
    await expect(page.getByText('Hapus konsep ini?')).toBeVisible();
    await page.getByRole('button', { name: 'Batal', exact: true }).click();
    await expectNoDialog(page);

    const cancelable = page.getByRole('button', { name: 'ModalMessageView, isCancel', exact: true });
    await cancelable.click();
    await app.phone('back');
    await expectNoDialog(page);
    await cancelable.click();
    await expectToCloseOnBackdrop(page);
  });
}

test('a form with unsaved input asks before it closes', async ({ page, app }) => {
  await page.goto('/');
  await page.getByText('Form with unsaved input').click();
  await app.phone('back');
  // Nothing was typed, so the form closes without a question. The gallery's list of pages is visible again.
  await expect(page.getByText('Form with unsaved input')).toBeVisible();

  await page.getByText('Form with unsaved input').click();
  await page.getByLabel('Nama grup').fill('Orkes Senja');
  const question = page.getByRole('dialog');
  await app.phone('back');
  await expect(question).toContainText('Lanjutkan buat group chat?');
  await page.getByRole('button', { name: 'Lanjutkan', exact: true }).click();
  await expectNoDialog(page);
  await expect(page.getByLabel('Nama grup')).toHaveValue('Orkes Senja');

  // Press the back button three times. The first press opens the question. The second press must only close the question, not
  // the form. The third press opens the question again.
  await app.phone('back');
  await expect(question).toBeVisible();
  await app.phone('back');
  await expectNoDialog(page);
  await app.phone('back');
  await expect(question).toBeVisible();
  await page.getByRole('button', { name: 'Batalkan', exact: true }).click();
  await expect(page.getByText('Velumo kit')).toBeVisible();
  await expect(page.getByLabel('Nama grup')).toHaveCount(0);
});

test('the blue message bar disappears after six seconds or after a tap', async ({ page }) => {
  await page.clock.install();
  await open(page, 'Message bar');
  await page.getByRole('button', { name: 'Simpan', exact: true }).click();
  const song = page.getByText('Lagu berhasil ditambahkan');
  const video = page.getByText('Video berhasil ditambahkan');
  await expect(song).toBeVisible();
  await page.clock.runFor(4000);
  // After four seconds, the bar shows a second message instead. The second message must stay for the full six seconds.
  await page.getByRole('button', { name: 'Simpan yang lain' }).click();
  await expect(video).toBeVisible();
  await page.clock.runFor(5800);
  await expect(video).toBeVisible();
  await page.clock.runFor(300);
  await expect(video).toBeHidden();

  await page.getByRole('button', { name: 'Simpan', exact: true }).click();
  await song.click();
  await expect(song).toBeHidden();
});

test('a field with suggestions keeps the chosen one, or collects several as chips', async ({ page }) => {
  await open(page, 'Dark fields');
  const city = page.getByLabel('Kota');
  await city.fill('band');
  await page.getByText('Bandung', { exact: true }).click();
  await expect(city).toHaveValue('Bandung');
  await city.fill('zzz');
  await expect(page.getByText('There is no suggestion for "zzz"')).toBeVisible();
  await city.blur();
  await expect(city).toHaveValue('Bandung');

  // Hold back the response to the search for "r". Typing the next letters then cancels this search.
  await delayResponses(page, /interest_name=r(&|$)/);
  const genre = page.getByLabel('Genre');
  await genre.focus();
  const request = page.waitForRequest(/interest_name=r(&|$)/);
  await page.keyboard.type('r');
  const older = await request;
  const replaced = page.waitForEvent('requestfailed', (request) => request === older);
  await page.keyboard.type('eg');
  await expect(page.getByText('Reggae')).toBeVisible();
  await replaced;
  await expect(page.getByText('Rock', { exact: true })).toHaveCount(0);
  await page.getByText('Reggae').click();
  await expect(genre).toHaveValue('');
  await genre.blur();
  await page.getByRole('button', { name: 'Hapus Jazz' }).click();
  await expect(page.getByRole('button', { name: /^Hapus/ })).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'Hapus Reggae' })).toBeVisible();
});

test("a date can't be typed, only picked, and a 6-digit code has a single field", async ({ page }) => {
  await open(page, 'Dates and codes');
  await page.getByRole('button', { name: /^Tanggal lahir/ }).click();
  await page.getByLabel('Pilih tanggal').last().fill('2021-03-17');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('17 Maret 2021')).toBeVisible();

  await page.getByRole('button', { name: /^Mulai/ }).click();
  await page.getByRole('alertdialog').locator('input').fill('2019-05-01');
  await page.getByRole('button', { name: 'OK' }).click();
  // A date that is too early is replaced by the earliest one that the field allows.
  await expect(page.getByText('01/2021')).toBeVisible();

  const code = page.getByLabel('Kode 6 angka').first();
  for (const [typed, taken] of [
    ['Kode: 123 456', '123456'],
    ['1234567', '123456'],
    ['Kode 654321, berlaku 10 menit', '654321'],
    ['12345', '12345'],
    ['123456', '123456'],
  ] as const) {
    await code.fill(typed);
    await expect(code).toHaveValue(taken);
  }
  await expect(page.getByText('Kode 123456').first()).toBeVisible();
});

test('a horizontal swipe changes the tab, and every tab keeps its search text and scroll position', async ({ page }) => {
  await open(page, 'Tabs');
  const tab = (name: string) => page.getByRole('tab', { name });
  const list = (name: string) => page.getByTestId(name);
  const scrolled = (name: string) => list(name).evaluate((view) => view.scrollTop);
  await page.getByLabel('Cari Announcement').fill('konser');
  await expect(page.getByText('Collaboration 1', { exact: true })).toHaveCount(0);

  // This swipe scrolls the row of covers. The tab stays the same.
  const covers = list('Announcement').getByText('Sampul 1');
  await swipe(page, [300, 180], [60, 185]);
  await expect(covers).not.toBeInViewport({ ratio: 1 });
  await swipe(page, [180, 500], [200, 300]);
  await expect.poll(() => scrolled('Announcement')).toBeGreaterThan(100);
  await expect(tab('Announcement')).toHaveAttribute('aria-selected', 'true');

  await swipe(page, [300, 400], [100, 410]);
  await expect(tab('Collaboration')).toHaveAttribute('aria-selected', 'true');
  await expect(list('Collaboration')).toBeVisible();
  await expect(list('Announcement')).toBeHidden();
  await swipe(page, [180, 500], [180, 300]);
  await expect.poll(() => scrolled('Collaboration')).toBeGreaterThan(100);

  // A tap also opens a tab that isn't next to the current one, and its page is fully visible.
  await tab('Event').click();
  await expect(page.getByText('Event 1', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(list('Collaboration')).toBeHidden();
  // This is the last tab, so another swipe does nothing.
  await swipe(page, [300, 400], [100, 400]);
  await expect(tab('Event')).toHaveAttribute('aria-selected', 'true');

  await tab('Announcement').click();
  await expect(list('Event')).toBeHidden();
  expect(await scrolled('Announcement')).toBeGreaterThan(100);
  await expect(page.getByLabel('Cari Announcement')).toHaveValue('konser');

  // The mouse can swipe, too. Releasing the mouse button must not press the row under the pointer.
  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(100, 400, { steps: 5 });
  await page.mouse.up();
  await expect(tab('Collaboration')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('status')).toHaveCount(0);

  // Two fingers zoom the page instead of changing the tab.
  await swipe(page, [150, 400], [30, 400], [200, 400]);
  await expect.poll(() => page.evaluate(() => window.visualViewport?.scale)).toBeGreaterThan(1);
  await expect(tab('Collaboration')).toHaveAttribute('aria-selected', 'true');
});

for (const [title, heading] of [
  ['Header that fades in', 'Podcasts & Videos'],
  ['Header that changes colour while scrolling', 'Lucky Tovo'],
] as const) {
  test(`${title}: transparent over the picture, white below the picture and while offline`, async ({ page, app }) => {
    await page.goto('/');
    await page.getByText(title, { exact: true }).click();
    // The header contains its title twice. The second title is dark, and it only becomes visible when the header turns white.
    const darkTitle = page.locator('[aria-hidden=true]').filter({ hasText: new RegExp(`^${heading}$`) });
    await expect(darkTitle).toHaveCSS('opacity', '0');
    await page.getByText(/^(Podcast|Hadiah) 15$/).hover();
    await expect(darkTitle).toHaveCSS('opacity', '1');
    await page.mouse.wheel(0, -2000);
    await expect(darkTitle).toHaveCSS('opacity', '0');

    // Offline, there is no picture behind the header. So the header is always white, and it contains its title only once.
    await app.phone('network', { connected: false });
    await expect(darkTitle).toHaveCount(0);
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
    await page.getByRole('button', { name: 'Kembali' }).click();
    await expect(page.getByText('Velumo kit')).toBeVisible();
  });
}

test("a feature's menu asks guests to sign in, and doesn't sell anything on iOS", async ({ page, app, control }) => {
  const dots = page.getByRole('button', { name: 'Opsi lainnya' });
  await open(page, 'Header that fades in');
  await dots.click();
  await expect(page.getByText(/^AuthNavigator/)).toBeVisible();

  const free = (await control.member('free')).id_user;
  const rows = page.getByRole('dialog').getByRole('button');
  await app.openAs(free, '/?page=Header that fades in');
  await dots.click();
  await expect(rows).toHaveText([/^Upgrade Premium/, /Bagikan$/, /Feedback & Report$/, /Tutup$/]);
  await rows.getByText('Bagikan').click();
  await expectNoDialog(page);

  await app.openAs(free, '/?page=Header that fades in&os=ios');
  await dots.click();
  await expect(rows).toHaveText([/Bagikan$/, /Feedback & Report$/, /Tutup$/]);
});

test('a new search text cancels the previous search, and only the newest results are shown', async ({ page, control }) => {
  await open(page, 'Search');
  const field = page.getByLabel('Cari kota');
  await expect(field).toBeFocused();
  await delayResponses(page, /city_name=sur/);
  const [request] = await Promise.all([page.waitForRequest(/city_name=sur/), field.pressSequentially('sur')]);
  const replaced = page.waitForEvent('requestfailed');
  await field.fill('bandung');
  expect(await replaced).toBe(request);
  await expect(page.getByText('Bandung', { exact: true })).toBeVisible();
  // A cancelled request is no error, so it isn't reported.
  expect((await control.telemetry()).errors).toEqual([]);

  await page.getByRole('button', { name: 'Hapus teks' }).click();
  await expect(page.getByText('Cancel')).toHaveCount(0);
});

test('a carousel moves on by itself, but not while a finger touches it', async ({ page }) => {
  await page.clock.install();
  await open(page, 'Carousels');
  const portal = (number: number) => page.getByText(`Portal ${number}`);
  await expect(portal(1)).toBeInViewport({ ratio: 1 });
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 100, y: 110 }] });
  await page.clock.runFor(3500);
  await expect(portal(1)).toBeInViewport({ ratio: 1 });
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.clock.runFor(3500);
  await expect(portal(2)).toBeInViewport({ ratio: 1 });
  await expect(portal(1)).not.toBeInViewport();
});
