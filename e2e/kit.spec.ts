import type { Page } from '@playwright/test';

import { expect, holdBack, kitTest as test } from './fixtures';

const open = (page: Page, title: string) => page.goto(`/?page=${encodeURIComponent(title)}`);

/** A sheet that is leaving the screen is still there for a moment, but no dialog to anybody. */
const noDialog = (page: Page) => expect(page.getByRole('dialog')).toHaveCount(0);

/** A sheet heeds fingers once it has arrived. */
const closesBy = (page: Page, touch: () => Promise<void>) =>
  expect(async () => {
    await touch();
    await expect(page.getByRole('dialog')).toHaveCount(0, { timeout: 1000 });
  }).toPass();
const closesBeside = (page: Page) => closesBy(page, () => page.mouse.click(180, 40));

test('what was typed is still there when the connection comes back', async ({ page, app }) => {
  await open(page, 'Started form');
  const name = page.getByLabel('Nama grup');
  await name.fill('Orkes Senja');

  await app.phone('network', { connected: false });
  const offline = app.screen('Page').getByText('You seem to be offline');
  await expect(offline).toBeVisible();

  await app.phone('network', { connected: true });
  await expect(offline).toHaveCount(0);
  await expect(name).toHaveValue('Orkes Senja');

  // The header works while the rest of the screen waits for the connection.
  await app.phone('network', { connected: false });
  await page.getByRole('button', { name: 'Kembali' }).click();
  await expect(page.getByRole('dialog')).toContainText('Buat Group Chat');
});

test('a pulled screen stops turning however its request ends, and its end asks for one page at a time', async ({ page, control }) => {
  await open(page, 'Screen');
  const arrow = page.getByLabel('Memuat ulang');
  for (const answer of [{ refuse: { code: 400, message: 'Nanti saja' } }, { drop: true as const }, {}]) {
    await control.answer({ path: 'v1/location/city', ...answer });
    const letGo = await holdBack(page, /location\/city/, 1);
    await page.getByText('Baris 1', { exact: true }).hover();
    await page.mouse.down();
    await page.mouse.move(180, 500, { steps: 8 });
    await page.mouse.up();
    await expect(arrow).toBeVisible();
    await letGo();
    await expect(arrow).toHaveCount(0);
  }

  await page.getByText('Baris 20', { exact: true }).scrollIntoViewIfNeeded();
  for (let turn = 0; turn < 5; turn += 1) await page.mouse.wheel(0, 100);
  await expect(page.getByText('Baris 40', { exact: true })).toBeAttached();
  await page.waitForTimeout(400);
  await expect(page.getByText('Baris 41', { exact: true })).toHaveCount(0);
});

test('each look of the question before leaving stays with one answer and leaves with the other', async ({ page, app }) => {
  await open(page, 'Leave questions');
  const asked = page.getByRole('dialog').or(page.getByRole('alertdialog'));
  const answer = async (question: string, text: string) => {
    await page.getByRole('button', { name: question, exact: true }).click();
    await asked.getByText(text, { exact: true }).click();
    await expect(asked).toHaveCount(0);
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

test('a field that holds 160 characters takes no more', async ({ page }) => {
  await open(page, 'Started form');
  const name = page.getByLabel('Nama grup');
  await name.fill('a'.repeat(159));
  await expect(page.getByText('159/160')).toBeVisible();
  await name.press('End');
  await page.keyboard.type('bcd');
  await expect(page.getByText('160/160')).toBeVisible();
  await expect(name).toHaveValue(`${'a'.repeat(159)}b`);
});

test('a number and an address are checked while they are typed', async ({ page }) => {
  await open(page, 'Checked fields');
  const number = page.getByLabel('Nomor Whatsapp');
  const wrong = page.getByText('Enter valid whatsapp number');
  await expect(wrong).toBeVisible();
  await number.fill('0812 34567');
  await expect(wrong).toHaveCount(0);
  await expect(number).toHaveValue('0812 34567');
  await number.fill('0812-abc-4567');
  await expect(wrong).toBeVisible();
  await number.fill('');
  await expect(wrong).toHaveCount(0);

  const address = page.getByLabel('Email', { exact: true });
  await address.fill('raka@velumo');
  await expect(page.getByText('Enter valid email address')).toHaveCount(1);
  await address.fill('raka@velumo.test ');
  await expect(page.getByText('Enter valid email address')).toHaveCount(0);
  await expect(address).toHaveValue('raka@velumo.test');
});

test('a field can be hit 20 units beside its text', async ({ page }) => {
  await open(page, 'Text fields');
  for (const label of ['Nama band', 'Nomor telepon', 'Cari lagu']) {
    const field = page.getByLabel(label, { exact: true });
    await field.scrollIntoViewIfNeeded();
    const box = await field.boundingBox();
    if (!box) throw new Error(`There is no field "${label}"`);
    for (const beside of [-20, 20]) {
      await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2 + beside);
      await expect(field).toBeFocused();
      await field.blur();
    }
  }
});

test.describe('menus and sheets', () => {
  for (const menu of ['MenuOptions', 'Menu', 'PopupMenu', 'OptionRow']) {
    test(`${menu} closes with "Tutup" and with back`, async ({ page, app }) => {
      await open(page, 'Menus');
      const trigger = page.getByRole('button', { name: menu, exact: true });
      await trigger.click();
      await page.getByRole('dialog').getByText('Tutup', { exact: true }).click();
      await noDialog(page);
      await trigger.click();
      await expect(page.getByRole('dialog')).toBeVisible();
      await app.phone('back');
      await noDialog(page);
      // Back took the sheet only.
      await expect(trigger).toBeVisible();
    });
  }

  test('sheets close with back, a tap beside them and a swipe', async ({ page, app }) => {
    await open(page, 'Sheets');
    for (const sheet of ['Modal', 'ModalV2', 'BottomSheet', 'BottomSheet, setengah', 'BackModal']) {
      await page.getByRole('button', { name: sheet, exact: true }).click();
      await expect(page.getByRole('dialog')).toBeVisible();
      await app.phone('back');
      await noDialog(page);
    }
    for (const sheet of ['Modal', 'ModalV2', 'BottomSheet, setengah', 'BackModal']) {
      await page.getByRole('button', { name: sheet, exact: true }).click();
      await closesBeside(page);
    }
    // Half of the screen's height, also after the focus has gone to it.
    await page.getByRole('button', { name: 'BottomSheet, setengah', exact: true }).click();
    await page.waitForTimeout(600);
    expect((await page.getByText('Urutkan').boundingBox())?.y).toBeGreaterThan(320);
    await app.phone('back');
    await noDialog(page);

    await page.getByRole('button', { name: 'Modal', exact: true }).click();
    const finger = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      finger.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 180, y }] });
    await closesBy(page, async () => {
      await touch('touchStart', 480);
      for (const y of [500, 530, 560, 590, 620]) await touch('touchMove', y);
      await touch('touchEnd');
    });
  });

  test('a menu waits for the action of a row, and stays for a like', async ({ page }) => {
    await page.clock.install();
    await open(page, 'Menus');
    await page.getByRole('button', { name: 'MenuOptions', exact: true }).click();
    await page.getByRole('dialog').getByText('Suka').click();
    await page.clock.pauseAt(Date.now() + 60_000);
    await page.getByRole('dialog').getByText('Simpan (sebentar)').click();
    await page.clock.runFor(700);
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.clock.resume();
    await noDialog(page);
  });

  test('a free member is offered the premium membership, a paying one is not', async ({ page, app, control }) => {
    const menu = page.getByRole('button', { name: 'PopupMenu', exact: true });
    await app.openAs((await control.member('premium')).id_user, '/?page=Menus');
    const asked = page.waitForResponse(/premium_user_info/);
    await menu.click();
    await asked;
    await expect(page.getByRole('dialog').getByText('Premium', { exact: true })).toBeVisible();

    await app.openAs((await control.member('free')).id_user, '/?page=Menus');
    await menu.click();
    await page.getByText('Upgrade Premium').click();
    await expect(page.getByText('MembershipScreen')).toBeVisible();
    await noDialog(page);
  });
});

test('a message dialog stays on back and on a tap beside it, unless it may be cancelled', async ({ page, app }) => {
  await open(page, 'Dialogs');
  await page.getByRole('button', { name: 'ModalMessageView', exact: true }).click();
  await page.waitForTimeout(400);
  await app.phone('back');
  await page.mouse.click(180, 40);
  await page.waitForTimeout(400);
  await expect(page.getByText('Hapus konsep ini?')).toBeVisible();
  await page.getByRole('button', { name: 'Batal', exact: true }).click();
  await noDialog(page);

  const cancelable = page.getByRole('button', { name: 'ModalMessageView, isCancel', exact: true });
  await cancelable.click();
  await app.phone('back');
  await noDialog(page);
  await cancelable.click();
  await closesBeside(page);
});

test('a started form asks before it is left', async ({ page, app }) => {
  await page.goto('/');
  await page.getByText('Started form').click();
  await app.phone('back');
  // Nothing was typed, so nothing was asked.
  await expect(page.getByText('Started form')).toBeVisible();

  await page.getByText('Started form').click();
  await page.getByLabel('Nama grup').fill('Orkes Senja');
  const question = page.getByRole('dialog');
  await app.phone('back');
  await expect(question).toContainText('Lanjutkan buat group chat?');
  await page.getByRole('button', { name: 'Lanjutkan', exact: true }).click();
  await noDialog(page);
  await expect(page.getByLabel('Nama grup')).toHaveValue('Orkes Senja');

  // Back on the question keeps the form too, and the next back asks again.
  await app.phone('back');
  await expect(question).toBeVisible();
  await app.phone('back');
  await noDialog(page);
  await app.phone('back');
  await expect(question).toBeVisible();
  await page.getByRole('button', { name: 'Batalkan', exact: true }).click();
  await expect(page.getByText('Velumo kit')).toBeVisible();
  await expect(page.getByLabel('Nama grup')).toHaveCount(0);
});

test('the blue bar confirms a save for six seconds or until a tap', async ({ page }) => {
  await page.clock.install();
  await open(page, 'Message bar');
  await page.getByRole('button', { name: 'Simpan', exact: true }).click();
  const song = page.getByText('Lagu berhasil ditambahkan');
  const video = page.getByText('Video berhasil ditambahkan');
  await expect(song).toBeVisible();
  await page.clock.runFor(4000);
  // A second text gets six seconds of its own.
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

test('a field with suggestions keeps its pick, and collects several as chips', async ({ page }) => {
  await open(page, 'Dark fields');
  const city = page.getByLabel('Kota');
  await city.fill('band');
  await page.getByText('Bandung', { exact: true }).click();
  await expect(city).toHaveValue('Bandung');
  await city.fill('zzz');
  await expect(page.getByText('There is no suggestion for "zzz"')).toBeVisible();
  await city.blur();
  await expect(city).toHaveValue('Bandung');

  // An answer to an older text comes last and changes nothing.
  const letGo = await holdBack(page, /interest_name=r(&|$)/);
  const genre = page.getByLabel('Genre');
  await genre.focus();
  await page.keyboard.type('reg');
  await expect(page.getByText('Reggae')).toBeVisible();
  await letGo();
  await expect(page.getByText('Rock', { exact: true })).toHaveCount(0);
  await page.getByText('Reggae').click();
  await expect(genre).toHaveValue('');
  await genre.blur();
  await page.getByRole('button', { name: 'Hapus Jazz' }).click();
  await expect(page.getByRole('button', { name: /^Hapus/ })).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'Hapus Reggae' })).toBeVisible();
});

test('a date is picked, never typed, and a code is one field', async ({ page }) => {
  await open(page, 'Dates and codes');
  await page.getByRole('button', { name: /^Tanggal lahir/ }).click();
  await page.getByLabel('Pilih tanggal').last().fill('2021-03-17');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('17 Maret 2021')).toBeVisible();

  await page.getByRole('button', { name: /^Mulai/ }).click();
  await page.getByRole('alertdialog').locator('input').fill('2019-05-01');
  await page.getByRole('button', { name: 'OK' }).click();
  // No earlier than the field allows.
  await expect(page.getByText('01/2021')).toBeVisible();

  await page.getByLabel('Kode 6 angka').first().fill('12 34-56');
  await page.getByLabel('Kode 6 angka').first().fill('12345');
  await page.getByLabel('Kode 6 angka').first().fill('123456');
  await expect(page.getByText('Kode 123456')).toBeVisible();
});
