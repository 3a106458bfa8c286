import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { storageItem } from './page';

const LOGIN = '/v1/authentication/login';
const PASSWORD = 'velumo123';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

/** Opens the sign-in by liking a post as a guest. */
async function openSignIn(app: App, page: Page, path = '/') {
  await app.open(path);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await app
    .screen('TimelineScreen')
    .getByRole('button', { name: /^(Suka|Like)/ })
    .first()
    .click();
  await expect(app.screen('LoginScreen')).toBeVisible();
}

async function logIn(page: Page, email: string, password: string) {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await press(page, 'Log In');
}

/** Finds the sign-in page of Google, Facebook or Apple, which the app shows in a frame. */
const provider = (page: Page, name: string) => page.frameLocator(`iframe[title="Masuk dengan ${name.toLowerCase()}"]`);

async function expectSignedIn(app: App, page: Page, idUser: string) {
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect.poll(() => storageItem(page, '@velumo:user:id')).toBe(idUser);
  await expect(app.screen('LoginScreen')).toHaveCount(0);
}

/** Expects that neither error reports nor analytics contain these secrets. */
async function expectNoSecrets(control: Control, secrets: readonly string[]) {
  const telemetry = JSON.stringify(await control.telemetry());
  for (const secret of secrets) expect(telemetry).not.toContain(secret);
}

test('an unknown e-mail address and a wrong password each offer a next step', async ({ app, control, page }) => {
  const { email } = await control.member('free');
  await app.openAt(null, 'LoginEmailScreen');
  await expect(page.getByRole('button', { name: 'Log In' })).toBeDisabled();
  await logIn(page, 'ana@nodomain', 'rahasia-sekali');
  await expect(page.getByText('Email belum terdaftar. Daftar sekarang!')).toBeVisible();
  expect(await control.requests(LOGIN)).toEqual([]);

  await logIn(page, 'nobody@velumo.test', 'rahasia-sekali');
  await expect(page.getByText('Email belum terdaftar. Daftar Sekarang!')).toBeVisible();

  for (const password of ['rahasia-sekali', 'rahasia-lagi']) {
    await logIn(page, email, password);
    await expect(page.getByText('Password kamu salah. Lupa password?')).toBeVisible();
    await page.getByLabel('Password', { exact: true }).fill('');
    await expect(page.getByText('Password kamu salah.')).toHaveCount(0);
  }
  await logIn(page, email, 'rahasia-sekali');
  await page.getByText('Password kamu salah.').click();
  await expect(app.screen('ForgotPasswordScreen')).toBeVisible();
  await expectNoSecrets(control, ['rahasia']);
});

test("the right password signs the member in, also after a reload, and deletes the guest's data", async ({
  app,
  control,
  page,
}) => {
  const { id_user, email } = await control.member('free');
  await app.openAt(null, 'LoginEmailScreen');
  await page.evaluate(() => window.localStorage.setItem('@velumo:recent:search', '["dangdut"]'));
  await logIn(page, `${email} `, PASSWORD);
  await expectSignedIn(app, page, id_user);
  expect(await storageItem(page, '@velumo:recent:search')).toBeNull();
  expect(await storageItem(page, '@velumo:user:registration:v3')).toBeNull();
  expect((await control.requests(LOGIN)).map(({ body }) => body)).toEqual([{ email, password: PASSWORD }]);

  await page.reload();
  await expectSignedIn(app, page, id_user);
  await expectNoSecrets(control, [PASSWORD]);
});

test('the first tap on "Log In" works while the keyboard covers half of the screen', async ({ app, control, page }) => {
  const { id_user, email } = await control.member('free');
  await app.openAt(null, 'LoginEmailScreen');
  await page.setViewportSize({ width: 360, height: 380 });
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
  await page.getByRole('button', { name: 'Log In' }).tap();
  await expectSignedIn(app, page, id_user);
});

for (const [how, response] of [
  // This response reports a fault in the service. For a wrong password, it would also contain `status: 'failed'`.
  ['refused', { body: { code: 500, message: 'Coba sebentar lagi ya', result: null } }],
  ['left without a response', { drop: true }],
] as const) {
  test(`a sign-in that is ${how} keeps its entries and succeeds on the second try`, async ({ app, control, page }) => {
    const { id_user, email } = await control.member('free');
    await app.openAt(null, 'LoginEmailScreen');
    await control.mock({ path: LOGIN, ...response });
    await logIn(page, email, PASSWORD);
    await expect(page.getByRole('alertdialog')).toContainText(how === 'refused' ? 'Coba sebentar lagi ya' : 'Oops!');
    await press(page, /^OK$/);
    await expect(page.getByLabel('Email', { exact: true })).toHaveValue(email);
    await press(page, 'Log In');
    await expectSignedIn(app, page, id_user);
  });

  test(`a sign-in with Google that is ${how} shows an error and succeeds after a retry`, async ({ app, control, page }) => {
    await openSignIn(app, page);
    await control.mock({ path: '/v3/registration/social_media/google', ...response });
    await control.mock({ path: '/v1/users', method: 'GET', ...response });
    for (const attempt of ['the account', 'the record']) {
      await press(page, 'Continue with Google');
      await provider(page, 'google')
        .getByRole('button', { name: /Raka Pratama/ })
        .click();
      await expect(page.getByRole('alertdialog'), attempt).toBeVisible();
      await press(page, /^OK$/);
      await expect(app.screen('LoginScreen')).toBeVisible();
    }
    await press(page, 'Continue with Google');
    await provider(page, 'google')
      .getByRole('button', { name: /Raka Pratama/ })
      .click();
    await expectSignedIn(app, page, '812');
  });
}

test('a member whose data fails to load is still signed in, and gets the data later', async ({ app, control, page }) => {
  const { id_user, email } = await control.member('free');
  await control.mock({ path: '/v1/users', drop: true, times: 0 });
  await app.openAt(null, 'LoginEmailScreen');
  await logIn(page, email, PASSWORD);
  await expectSignedIn(app, page, id_user);
  const compose = async () => {
    await page.getByRole('tab', { name: 'Feed' }).click();
    await page.getByRole('button', { name: 'Buat postingan' }).click();
    await expect(app.screen('FeedPostScreen')).toBeVisible();
    await app.phone('back');
    await press(page, 'Batalkan');
    await expect(app.screen('FeedPostScreen')).toHaveCount(0);
  };
  await compose();

  await control.mock({ path: '/v1/users', times: 0 });
  await control.patchMember(id_user, { full_name: 'Raka Baru' });
  await app.phone('network', { connected: false });
  await app.phone('network', { connected: true });
  await compose();
  await page.getByRole('tab', { name: /^Profile/ }).click();
  await expect(page.getByText('Raka Baru')).toBeVisible();
});

test('cancelling the sign-in page of Google or Facebook sends nothing, and signing in leads to the previous screen', async ({
  app,
  control,
  page,
}) => {
  await openSignIn(app, page);
  await expect(page.getByRole('button', { name: /^Continue with/ })).toHaveText([/Facebook/, /Google/]);
  for (const name of ['Facebook', 'Google']) {
    await press(page, `Continue with ${name}`);
    await provider(page, name).getByRole('button', { name: 'Batalkan' }).click();
  }
  expect((await control.requests()).filter(({ path }) => path.includes('social_media'))).toEqual([]);

  await press(page, 'Continue with Facebook');
  await provider(page, 'facebook')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect.poll(() => storageItem(page, '@velumo:user:id')).toBe('812');
  const [sent] = await control.requests('/v3/registration/social_media/facebook');
  expect(Object.keys(sent?.body ?? {}).sort()).toEqual(['email', 'id', 'name', 'picture']);
});

test("leaving the sign-in while Google's page is open creates no account", async ({ app, control, page }) => {
  await openSignIn(app, page);
  await press(page, 'Continue with Google');
  await app.phone('push', { tapped: true, data: { url_mobile: 'external_link', url: `${control.url}/outside?url=a` } });
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();
  await provider(page, 'google')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await page.waitForTimeout(500);
  expect((await control.requests()).filter(({ path }) => path.includes('social_media'))).toEqual([]);
});

test('a Facebook account without an e-mail address sends no `email`', async ({ app, control, page }) => {
  await control.patchMember('812', { email: '' });
  await openSignIn(app, page);
  await press(page, 'Continue with Facebook');
  await provider(page, 'facebook')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await expectSignedIn(app, page, '812');
  const [sent] = await control.requests('/v3/registration/social_media/facebook');
  expect(Object.keys(sent?.body ?? {}).sort()).toEqual(['id', 'name', 'picture']);
});

test('choosing the sign-in by e-mail cancels a pending sign-in with Google', async ({ app, control, page }) => {
  await openSignIn(app, page);
  const release = await delayResponses(page, /social_media/, 1);
  await press(page, 'Continue with Google');
  await provider(page, 'google')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await press(page, 'Login with Email');
  await expect(app.screen('LoginEmailScreen')).toBeVisible();
  await release();
  expect(await control.requests('/v1/users')).toEqual([]);
  await expect(app.screen('LoginEmailScreen')).toBeVisible();
  expect(await storageItem(page, '@velumo:user:id')).toBeNull();

  // A sign-in that the member has abandoned doesn't block the next one.
  await delayResponses(page, /social_media\/google/, 1);
  await app.phone('back');
  await press(page, 'Continue with Google');
  await provider(page, 'google')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await press(page, 'Login with Email');
  await app.phone('back');
  await press(page, 'Continue with Google');
  await provider(page, 'google')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await expectSignedIn(app, page, '812');
});

test('a sign-in that the member has abandoned shows no error later', async ({ app, control, page }) => {
  const { email } = await control.member('free');
  const leave = async (url: RegExp, path: string, begin: () => Promise<void>) => {
    await openSignIn(app, page);
    await control.mock({ path, drop: true });
    const release = await delayResponses(page, url);
    const request = page.waitForRequest(url);
    await begin();
    await request;
    while (await app.screen('LoginScreen').count()) {
      await app.phone('back');
      await page.waitForTimeout(600);
    }
    await expect(app.screen('TimelineScreen')).toBeVisible();
    await release();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  };
  await leave(/social_media/, '/v3/registration/social_media/google', async () => {
    await press(page, 'Continue with Google');
    await provider(page, 'google')
      .getByRole('button', { name: /Raka Pratama/ })
      .click();
  });
  await leave(/authentication\/login/, LOGIN, async () => {
    await press(page, 'Login with Email');
    await logIn(page, email, PASSWORD);
  });
  await leave(/check_email/, '/v1/authentication/check_email', async () => {
    await press(page, 'Login with Email');
    await logIn(page, email, 'salah-sekali');
  });
});

test('iOS also offers the sign-in with Apple', async ({ app, control, page }) => {
  await openSignIn(app, page, '/?os=ios');
  await press(page, 'Continue with Apple');
  await provider(page, 'apple')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
  await expect.poll(() => storageItem(page, '@velumo:user:id')).toBe('812');
  const [sent] = await control.requests('/v3/registration/social_media/apple');
  // Apple sends the e-mail address only at the first sign-in. This member has signed in before, so the address is missing.
  expect(sent?.body).toEqual({ id: 'apple-812', name: 'Raka Pratama' });
});

test('"Skip" leads back to the app, and signing in continues an unfinished registration', async ({ app, control, page }) => {
  const { email } = await control.member('unfinished registration step 3');
  await openSignIn(app, page);
  await press(page, 'Skip untuk sekarang');
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await app.openAt(null, 'LoginEmailScreen');
  await logIn(page, email, PASSWORD);
  await expect(app.screen('RegisterV3')).toBeVisible();
  expect(await storageItem(page, '@velumo:user:id')).toBeNull();
});

test('a member with an old registration can enter the app without a photo', async ({ app, control, page }) => {
  const { id_user } = await control.member('unfinished older registration');
  await app.openAs(id_user);
  await expect(app.screen('RegisterPhotoScreen')).toBeVisible();
  await press(page, /^Skip$/);
  for (const genre of ['Rock', 'Pop', 'Jazz']) await press(page, genre);
  await app.screen('RegisterGenreScreen').getByRole('button', { name: 'Next' }).click();
  // The e-mail address is already verified, so the app skips the last step, the verification.
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(app.screen('RegisterVerificationScreen')).toHaveCount(0);
});

for (const [target, tap] of [
  ['a link', (app: App) => app.phone('link', { path: 'profile/813' })],
  ['a notification', (app: App) => app.phone('push', { tapped: true, data: { id: 7, id_user: 812, url: 'profile/813' } })],
] as const) {
  test(`${target} that a guest has tapped opens its screen after the sign-in`, async ({ app, control, page }) => {
    const { email } = await control.member('free');
    await app.openAt(null, 'LoginEmailScreen');
    await tap(app);
    await logIn(page, email, PASSWORD);
    await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();
  });
}

test('notifications open their targets even if the mapping of URLs to screens fails to load', async ({ app, control, page }) => {
  const { email } = await control.member('free');
  const mapping = { path: '/v1/settings/detail', query: { key_name: 'mapping_screen' } };
  const tap = (url: string) => app.phone('push', { tapped: true, data: { id: 7, id_user: 812, url } });
  await app.openAt(null, 'LoginEmailScreen');
  await control.mock({ ...mapping, times: 0, drop: true });
  await logIn(page, email, PASSWORD);
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await tap('timeline/9001');
  await expect(app.screen('FeedDetailScreen')).toBeVisible();

  // Now the app restarts without a stored mapping. Its first request for the mapping stays pending, so each tap on a
  // notification requests the mapping again. The first tap gets no response, but the second one must open the post.
  await page.evaluate(() => window.localStorage.removeItem('@velumo:notificationMapping'));
  await delayResponses(page, /mapping_screen/, 1);
  await page.reload();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await tap('timeline/9001');
  await control.mock({ ...mapping, times: 0 });
  await tap('timeline/9001');
  await expect(app.screen('FeedDetailScreen')).toBeVisible();
});

test('a page that opens during the registration covers the form, and the back button returns to the form', async ({
  app,
  control,
  page,
}) => {
  await app.openAt(null, 'RegisterV3');
  await page.getByLabel('Email', { exact: true }).fill('laras.baru@velumo.test');
  await app.phone('push', { tapped: true, data: { url_mobile: 'external_link', url: `${control.url}/outside?url=a` } });
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('BrowserScreenNoTab')).toHaveCount(0);
  await expect(page.getByLabel('Email', { exact: true })).toHaveValue('laras.baru@velumo.test');
});

test("live events of the previous member don't count for the next one", async ({ app, control, page }) => {
  const unread = () => storageItem(page, 'unreadMessageCount');
  const next = await control.member('premium');
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect.poll(() => storageItem(page, '@velumo:user:cache')).not.toBeNull();
  await expect.poll(() => storageItem(page, '@velumo:cache:explore')).not.toBeNull();

  // The account is deleted while the app is open.
  await control.mock({
    path: '/v1/users',
    query: { id_user: '812' },
    times: 0,
    refuse: { code: 404, message: 'User not found' },
  });
  const release = await delayResponses(page, /\/v1\/users\?/);
  await page.reload();
  await expect
    .poll(async () => {
      await control.emit('812', 'new_message', {});
      return unread();
    })
    .not.toBeNull();
  await release();
  await expect(app.screen('LoginScreen')).toBeVisible();
  await press(page, 'Login with Email');
  await logIn(page, next.email, PASSWORD);
  await expectSignedIn(app, page, next.id_user);
  const seen = async () => (await control.telemetry()).events;
  // Analytics events have no user until the sign-in has finished. The last such event is the opening of `LoadingScreen`.
  await expect.poll(seen).toContainEqual({ name: 'LoginEmailScreen', user: '' });
  await expect.poll(seen).toContainEqual({ name: 'LoadingScreen', user: '' });

  await expect
    .poll(async () => {
      await control.emit(next.id_user, 'new_message', {});
      return unread();
    })
    .not.toBeNull();
  const before = await unread();
  await Promise.all([1, 2, 3].map(() => control.emit('812', 'new_message', {})));
  await control.emit(next.id_user, 'new_message', {});
  await expect.poll(unread).toBe(String(Number(before) + 1));
});
