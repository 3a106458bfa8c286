import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { Control } from './fixtures';

const CODE = '/v1/authentication/check_forgot_password_code';
const CHANGE = '/v1/authentication/change_password';
const NEW = 'lagu-baru';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function requestCode(page: Page, email: string) {
  await page.getByTestId('ForgotPasswordScreen').getByLabel('Email').fill(email);
  await press(page, 'Send Recovery Email');
}

async function codeOf(control: Control, email: string): Promise<string> {
  const member = (await control.members()).find((one) => one.email === email);
  return member?.recovery_code ?? '';
}

test('a forgotten password can be replaced with a code from an e-mail', async ({ app, control, page }) => {
  const { email } = await control.member('free');
  await app.openAt(null, 'ForgotPasswordScreen');
  await requestCode(page, email);
  await expect(page.getByText('Silakan cek email kamu')).toBeVisible();

  const code = page.getByLabel('Kode 6 angka');
  await code.fill('12ab');
  await expect(code).toHaveValue('12');
  await code.fill('1234567');
  await expect(code).toHaveValue('12');
  await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled();
  await code.fill('000000');
  await press(page, 'Next');
  await expect(page.getByText('Incorrect recovery code')).toBeVisible();
  await press(page, 'Try Again');
  await expect(code).toHaveValue('');
  await expect(code).toBeFocused();

  const right = await codeOf(control, email);
  await code.fill(right);
  await press(page, 'Next');
  await expect(app.screen('ResetPasswordScreen')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ResetPasswordScreen')).toBeVisible();

  const password = page.getByLabel('Password Baru');
  const confirmation = page.getByLabel('Konfirmasi Password');
  await password.fill('12345');
  await confirmation.fill('1');
  await press(page, 'Ubah Password');
  await expect(page.getByText('Minimal 6 karakter', { exact: true })).toBeVisible();
  await password.fill(NEW);
  await press(page, 'Ubah Password');
  await expect(page.getByText('Password tidak sesuai')).toBeVisible();
  expect(await control.requests(CHANGE)).toEqual([]);
  await confirmation.fill(NEW);
  await press(page, 'Ubah Password');
  await expect(page.getByText('Password berhasil diubah')).toBeVisible();
  expect((await control.requests(CHANGE)).map(({ body }) => body)).toEqual([
    { email, password: NEW, confirm_password: NEW, forgotten_password_code: right },
  ]);

  await press(page, 'Lanjutkan');
  await expect(app.screen('LoginEmailScreen')).toBeVisible();
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(NEW);
  await press(page, 'Log In');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  const telemetry = JSON.stringify(await control.telemetry());
  for (const secret of [NEW, right]) expect(telemetry).not.toContain(secret);
});

for (const [route, entries, nextText] of [
  ['ForgotPasswordScreen', { Email: 'nobody@velumo.test' }, 'Sorry, can’t find your account'],
  ['ResetPasswordScreen', { 'Password Baru': NEW, 'Konfirmasi Password': NEW }, 'Incorrect email address'],
  ['RegisterV3', { Email: 'nobody@velumo.test', Password: NEW }, 'Lanjutkan buat akun dengan nobody@velumo.test'],
] as const) {
  test(`the return key in the last field of ${route} sends the form`, async ({ app, page }) => {
    await app.openAt(null, route);
    for (const [label, text] of Object.entries(entries)) await page.getByLabel(label, { exact: true }).fill(text);
    await page.keyboard.press('Enter');
    await expect(page.getByText(nextText)).toBeVisible();
  });
}

test("the password recovery can't be left while a request is pending", async ({ app, control, page }) => {
  const { email } = await control.member('free');
  const expectToStay = async (url: RegExp, route: string, send: () => Promise<void>) => {
    const release = await delayResponses(page, url, 1);
    const request = page.waitForRequest(url);
    await send();
    await request;
    await app.phone('back');
    await release();
    await expect(app.screen(route)).toBeVisible();
  };
  await app.openAt(null, 'ForgotPasswordScreen');
  await expectToStay(/forgot_password$/, 'ForgotPasswordScreen', () => requestCode(page, email));
  await page.getByLabel('Kode 6 angka').fill(await codeOf(control, email));
  await expectToStay(/check_forgot_password_code/, 'ResetPasswordScreen', () => press(page, 'Next'));
});

test('an unknown e-mail address leads to the registration or to another try', async ({ app, page }) => {
  await app.openAt(null, 'ForgotPasswordScreen');
  await requestCode(page, 'nobody@velumo.test');
  await expect(page.getByText('Sorry, can’t find your account')).toBeVisible();
  await press(page, 'Try Again');
  await requestCode(page, 'nobody@velumo.test');
  await press(page, 'Sign Up');
  await expect(app.screen('RegisterV3')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('LoginScreen')).toBeVisible();
});

for (const [how, response] of [
  ['refused', { refuse: { code: 503, message: 'Coba sebentar lagi ya' } }],
  ['left without a response', { drop: true }],
] as const) {
  test(`a recovery step that is ${how} keeps its entries and succeeds on the second try`, async ({ app, control, page }) => {
    const { email } = await control.member('free');
    for (const path of ['/v1/authentication/forgot_password', CODE, CHANGE]) await control.mock({ path, ...response });
    const dismiss = async (button: string) => {
      await expect(page.getByText(how === 'refused' ? 'Coba sebentar lagi ya' : 'Oops!')).toBeVisible();
      await press(page, button);
    };
    await app.openAt(null, 'ForgotPasswordScreen');
    await requestCode(page, email);
    await dismiss('OK');
    await press(page, 'Send Recovery Email');

    const code = page.getByLabel('Kode 6 angka');
    await expect(code).toBeVisible();
    const right = await codeOf(control, email);
    await code.fill(right);
    await press(page, 'Next');
    await dismiss('OK');
    await expect(code).toHaveValue(right);
    await press(page, 'Next');

    await page.getByLabel('Password Baru').fill(NEW);
    await page.getByLabel('Konfirmasi Password').fill(NEW);
    await press(page, 'Ubah Password');
    await dismiss(how === 'refused' ? 'Try Again' : 'OK');
    await expect(page.getByLabel('Password Baru')).toHaveValue(NEW);
    await press(page, 'Ubah Password');
    await expect(page.getByText('Password berhasil diubah')).toBeVisible();
  });
}
