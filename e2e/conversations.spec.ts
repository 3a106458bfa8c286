import { expect, galleryTest as test } from './fixtures';

const CHAT = '/api/v2/sdk/get_or_create_room_with_target';

test('a tap on "join" is logged, and opens a chat with a greeting in its field', async ({ page, app, control }) => {
  const { id_user } = await control.member('free');
  await app.openAs(id_user, '/?page=Conversations');
  await control.mock({ path: 'v1/Log/collaboration', refuse: { code: 400, message: 'Nanti saja' } });
  await page.getByRole('button', { name: 'Gabung kolaborasi' }).click();
  const opened = page.getByText(/^ChatRoomScreen/);
  await expect(opened).toContainText('"template":"Hai, saya ingin collab dengan anda "');
  await expect(opened).toContainText('"email":"813"');
  const logged = await control.requests('/v1/Log/collaboration');
  expect(logged.map(({ body }) => body)).toEqual([{ id_user, id_ads: '2301' }]);
});

test("a chat that can't be created shows an error, and the next tap tries again", async ({ page, app, control }) => {
  await app.openAs((await control.member('free')).id_user, '/?page=Conversations');
  const write = page.getByRole('button', { name: 'Kirim pesan' });
  const opened = page.getByText(/^ChatRoomScreen/);
  await control.mock({ path: CHAT, status: 500, times: 0 });
  await write.click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  expect(await opened.count()).toBe(0);
  await expect(page.getByText('Membuka …')).toHaveCount(0);

  await control.mock({ path: CHAT, times: 0 });
  await write.click();
  await expect(opened).toBeVisible();
});

test("a chat doesn't open if the member has gone to another page in the meantime", async ({ page, app, control }) => {
  await app.openAs((await control.member('free')).id_user, '/?page=Conversations');
  await control.mock({ path: CHAT, delayMs: 1000 });
  const response = page.waitForResponse((response) => response.url().includes(CHAT));
  await page.getByRole('button', { name: 'Kirim pesan' }).click();
  await page.getByRole('button', { name: 'Halaman lain' }).click();
  await expect(page.getByRole('button', { name: 'BottomSheet', exact: true })).toBeVisible();
  await response;
  // The chat must not open now. If it did, the gallery would show a toast with "ChatRoomScreen" during this pause. The pause
  // must be short, because the toast disappears by itself, and the check below would then miss it.
  await page.waitForTimeout(400);
  expect(await page.getByText(/^ChatRoomScreen/).count()).toBe(0);
});

test('a guest who wants to write a message is sent to the sign-in', async ({ page, control }) => {
  await page.goto('/?page=Conversations');
  await page.getByRole('button', { name: 'Gabung kolaborasi' }).click();
  await expect(page.getByText(/^AuthNavigator/)).toBeVisible();
  expect(await control.requests('/v1/Log/collaboration')).toEqual([]);
});

test('the free trial is offered until the member has claimed it', async ({ page, app, control }) => {
  await app.openAs((await control.member('free trial')).id_user, '/?page=Offers and success messages');
  await page.getByRole('button', { name: 'FreeTrialDialog' }).click();
  const claim = page.getByText('Coba Sekarang');
  await control.mock({ path: 'v2/profile/set_trial', drop: true });
  await control.mock({ path: 'v2/profile/set_trial', refuse: { code: 500, message: 'Coba lagi besok' } });
  await claim.click();
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText('Coba lagi besok');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await claim.click();
  await expect(dialog).toContainText('Oops!');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await claim.click();
  await expect(page.getByText('Artist Profile kamu aktif')).toBeVisible();
  await expect(claim).toHaveCount(0);
});
