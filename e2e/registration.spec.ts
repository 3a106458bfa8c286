import type { Page } from '@playwright/test';

import { expect, delayResponses, dropResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { requestBodies, button, chooseFile, clickTwice, closeAlert, searchFor, storageItem } from './page';

const EMAIL = 'laras.baru@velumo.test';
const PASSWORD = 'kata-rahasia';
const DRAFT = '@velumo:user:registration:v3';
const V3 = '/v3/registration';
const CHECK = '/v1/authentication/check_email';

const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const title = (app: App, name: string) => app.screen('RegisterV3').getByRole('heading', { name, exact: true }).first();

async function openRegistration(app: App) {
  await app.openAt(null, 'RegisterV3');
  await expect(title(app, 'Create New Account')).toBeVisible();
}

async function idOf(control: Control, email = EMAIL): Promise<string> {
  const member = (await control.members()).find((one) => one.email === email);
  if (!member) throw new Error(`Nobody has registered as ${email}`);
  return member.id_user;
}

interface Step {
  /** The title of the step. */
  name: string;
  /** The path of the request that the step sends. */
  path: string;
  fill: (page: Page) => Promise<void>;
  send: (page: Page) => Promise<void>;
  /** Checks that the step still shows what the member has entered, for example after a failed request. */
  expectFilled: (page: Page) => Promise<void>;
}

const account: Step = {
  name: 'Create New Account',
  path: `${V3}/submit`,
  async fill(page) {
    await field(page, 'Email').fill(EMAIL);
    await field(page, 'Password').fill(PASSWORD);
  },
  async send(page) {
    await button(page, 'Buat Akun').click();
    await button(page, 'Ya, Lanjutkan').click();
  },
  async expectFilled(page) {
    await expect(field(page, 'Email')).toHaveValue(EMAIL);
    await expect(field(page, 'Password')).toHaveValue(PASSWORD);
  },
};

const verification: Step = {
  name: 'Verifikasi',
  path: `${V3}/send_verification_email`,
  fill: async () => undefined,
  send: (page) => button(page, 'Kirim Verifikasi').click(),
  expectFilled: (page) => expect(page.getByText(EMAIL)).toBeVisible(),
};

const profile = (type: string, nameField: string, name: string): Step => ({
  name: 'Buat Profile',
  path: `${V3}/setup_profile`,
  async fill(page) {
    await button(page, new RegExp(`^${type}`)).click();
    await field(page, nameField).fill(name);
    await button(page, /^Kota/).click();
    await searchFor(field(page, 'Coba cari Kota'), 'yog');
    await button(page, 'Yogyakarta').click();
    if (type === 'Personal') await page.getByRole('radio', { name: 'Female' }).click();
    await page.getByRole('checkbox', { name: 'Tidak memiliki kode referral' }).click();
  },
  send: (page) => button(page, 'Buat Akun').click(),
  async expectFilled(page) {
    await expect(field(page, nameField)).toHaveValue(name);
    await expect(button(page, /^Kota/)).toContainText('Yogyakarta');
  },
});

const category = (...names: string[]): Step => ({
  name: 'Kategori',
  path: `${V3}/select_job_group`,
  async fill(page) {
    for (const name of names) await page.getByRole('checkbox', { name, exact: true }).click();
  },
  send: (page) => button(page, 'Pilih Kategori').click(),
  async expectFilled(page) {
    for (const name of names) await expect(page.getByRole('checkbox', { name, exact: true })).toBeChecked();
  },
});

const profession: Step = {
  name: 'Buat Profile',
  path: `${V3}/create_company_job`,
  async fill(page) {
    await button(page, /^Profesi/).click();
    await searchFor(field(page, 'Coba cari Profesi'), 'penabuh');
    await button(page, 'Create New').click();
    await button(page, /^Nama Bisnis/).click();
    await searchFor(field(page, 'Coba cari Bisnis / Band / Group'), 'senja');
    await button(page, 'Senja Berisik').click();
  },
  send: (page) => button(page, 'Pilih Profesi').click(),
  async expectFilled(page) {
    await expect(button(page, /^Profesi/)).toContainText('penabuh');
    await expect(button(page, /^Nama Bisnis/)).toContainText('Senja Berisik');
  },
};

const interest: Step = {
  name: 'Genre',
  path: `${V3}/select_genre`,
  async fill(page) {
    await button(page, 'Tambahkan Interest').click();
    for (const name of ['Jazz', 'Rock']) {
      await searchFor(field(page, 'Cari Interest'), name);
      await button(page, name).click();
    }
    await button(page, 'Done').click();
  },
  send: (page) => button(page, 'Pilih Interest').click(),
  expectFilled: (page) => expect(page.getByRole('button', { name: /^Hapus (Jazz|Rock)$/ })).toHaveCount(2),
};

async function verifyEmail(app: App, control: Control) {
  await control.patchMember(await idOf(control), { email_status: 'verified' });
  await expect(title(app, 'Pilih Profile')).toBeVisible();
}

async function expectRegistered(app: App, control: Control, page: Page) {
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect.poll(() => storageItem(page, '@velumo:user:id')).toBe(await idOf(control));
  await expect(app.screen('RegisterV3')).toHaveCount(0);
  expect(await storageItem(page, DRAFT)).toBeNull();
}

test('a musician can register even if the app restarts at every step', async ({ app, control, page }) => {
  test.slow();
  await openRegistration(app);
  await account.fill(page);
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();

  await openRegistration(app);
  await account.fill(page);
  expect(await storageItem(page, DRAFT)).toContain(EMAIL);
  expect(await storageItem(page, DRAFT)).not.toContain(PASSWORD);
  await account.send(page);

  const expectAfterReload = async (step: Step) => {
    await expect(title(app, step.name)).toBeVisible();
    await page.reload();
    await expect(title(app, step.name)).toBeVisible();
    expect(await storageItem(page, DRAFT)).not.toContain(PASSWORD);
  };
  await expectAfterReload(verification);
  await verification.expectFilled(page);
  await verifyEmail(app, control);

  const person = profile('Personal', 'Nama', 'Laras Ayu');
  await person.fill(page);
  await button(page, 'Ganti foto').click();
  await chooseFile(button(page, 'Choose from Library'), 'assets/images/collaboration.png');
  await expect(page.locator('img[src^="data:image/jpg;base64,"]').first()).toBeVisible();
  await expectAfterReload(person);
  await person.expectFilled(page);
  await page.getByRole('checkbox', { name: 'Tidak memiliki kode referral' }).click();
  await person.send(page);

  for (const step of [category('Musician', 'Singer'), profession, interest]) {
    await expectAfterReload(step);
    await step.fill(page);
    await page.reload();
    await step.expectFilled(page);
    await step.send(page);
  }

  await expect(title(app, 'Selamat Bergabung')).toBeVisible();
  await page.reload();
  await expect(title(app, 'Selamat Bergabung')).toBeVisible();
  await app.phone('back');
  await button(page, 'Mulai Sekarang').click();
  await expectRegistered(app, control, page);
  await page.reload();
  await expectRegistered(app, control, page);

  const id_user = await idOf(control);
  const [sent] = await requestBodies(control, person.path);
  expect(sent).toEqual({
    id_user,
    name: 'Laras Ayu',
    id_city: expect.stringMatching(/^\d+$/),
    gender: 'female',
    profile_type: 'personal',
    profile_picture: expect.stringMatching(/^\/9j\//),
    referral_code: null,
  });
  expect((await requestBodies(control, interest.path))[0]).toMatchObject({ id_user, interest_name: ['Jazz', 'Rock'] });
  expect(JSON.stringify(await control.telemetry())).not.toContain(PASSWORD);
});

test('a band registers without choosing a profession, and back skips that step, too', async ({ app, control, page }) => {
  const band = profile('Grup/Band/Organisasi', 'Nama Group/Band', 'Orkes Hujan');
  await openRegistration(app);
  await account.fill(page);
  await account.send(page);
  await expect(title(app, verification.name)).toBeVisible();
  await verifyEmail(app, control);
  await band.fill(page);
  await expect(page.getByRole('radio')).toHaveCount(0);
  await band.send(page);

  await page.getByRole('checkbox', { name: 'Lainnya' }).click();
  await expect(button(page, 'Pilih Kategori')).toBeDisabled();
  await expect(field(page, 'Tuliskan kategori lainnya')).toBeInViewport();
  await expect(field(page, 'Tuliskan kategori lainnya')).toBeFocused();
  await page.keyboard.type('Orkes keliling');
  await page.getByRole('checkbox', { name: 'Band', exact: true }).click();
  await button(page, 'Pilih Kategori').click();
  await expect(button(page, 'Kategori Band, Orkes keliling')).toBeVisible();
  expect((await requestBodies(control, `${V3}/select_job_group`))[0]).toMatchObject({
    job_group_name: ['Band', 'Orkes keliling'],
    profile_type: 'group',
  });

  await app.phone('back');
  await expect(title(app, 'Kategori')).toBeVisible();
  await expect(field(page, 'Tuliskan kategori lainnya')).toHaveValue('Orkes keliling');
  await page.reload();
  await expect(page.getByRole('checkbox', { name: 'Lainnya' })).toBeChecked();
  await button(page, 'Pilih Kategori').click();
  await interest.fill(page);
  await interest.send(page);
  await button(page, 'Mulai Sekarang').click();
  await expectRegistered(app, control, page);
});

test('the second tap of a double tap presses nothing on the step that has just opened', async ({ app, control, page }) => {
  await openRegistration(app);
  await account.fill(page);
  await account.send(page);
  await expect(title(app, verification.name)).toBeVisible();
  await verifyEmail(app, control);
  await button(page, /^Music Enthusiast/).dblclick();
  await field(page, 'Nama').fill('Laras');
  await expect(field(page, 'Coba cari Kota')).toHaveCount(0);
  await button(app.screen('RegisterV3'), 'Kembali').dblclick();
  await button(page, /^Personal/).click();
  await expect(field(page, 'Nama')).toHaveValue('Laras');
});

for (const [how, response] of [
  ['refused', { refuse: { code: 500, message: 'Coba sebentar lagi ya' } }],
  ['left without a response', { drop: true }],
] as const) {
  test(`a registration step that is ${how} keeps its entries and succeeds on the second try`, async ({ app, control, page }) => {
    test.slow();
    const closeError = async () => {
      await expect(page.getByRole('alertdialog')).toContainText(how === 'refused' ? 'Coba sebentar lagi ya' : 'Oops!');
      await page.getByRole('alertdialog').getByRole('button').first().click();
    };
    await openRegistration(app);
    for (const step of [
      account,
      verification,
      profile('Personal', 'Nama', 'Laras'),
      category('DJ', 'Manager'),
      profession,
      interest,
    ]) {
      if (step.name !== 'Buat Profile' || step === profession) await expect(title(app, step.name)).toBeVisible();
      await step.fill(page);
      await control.mock({ path: step.path, ...response });
      await step.send(page);
      await closeError();
      await expect(title(app, step.name)).toBeVisible();
      await step.expectFilled(page);
      await step.send(page);
      if (step === verification) await verifyEmail(app, control);
    }
    await control.mock({ path: '/v1/users', method: 'GET', ...response });
    await button(page, 'Mulai Sekarang').click();
    if (how === 'refused') {
      // The service refuses to return the new member's record, so the account may no longer exist. The app deletes the
      // registration data on the phone, so that the member can start again.
      await closeError();
      await expect(app.screen('LoginScreen')).toBeVisible();
      await expect(app.screen('RegisterV3')).toHaveCount(0);
      expect(await storageItem(page, DRAFT)).toBeNull();
      return;
    }
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await button(page, 'Coba lagi').click();
    await expectRegistered(app, control, page);
  });

  test(`"Skip" can be pressed again if its request is ${how}`, async ({ app, control, page }) => {
    await signInUnfinished(app, control, page, '3');
    await expect(title(app, 'Kategori')).toBeVisible();
    await control.mock({ path: `${V3}/skip_registration`, ...response });
    await button(page, 'Skip').click();
    await button(page, 'OK').click();
    await button(page, 'Skip').click();
    await expect(title(app, 'Selamat Bergabung')).toBeVisible();
  });
}

async function signInUnfinished(app: App, control: Control, page: Page, step: string) {
  const { email, password } = await control.member(`unfinished registration step ${step}`);
  await app.open();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await app
    .screen('TimelineScreen')
    .getByRole('button', { name: /^(Suka|Like)/ })
    .first()
    .click();
  await button(page, 'Login with Email').click();
  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill(password);
  await button(page, 'Log In').click();
}

test('the verification e-mail can be sent again after 30 seconds, and a verified address continues', async ({
  app,
  control,
  page,
}) => {
  await page.clock.install();
  await openRegistration(app);
  await account.fill(page);
  await account.send(page);
  await verification.send(page);
  await expect(page.getByText('Kirim ulang verifikasi (00:30)')).toBeVisible();
  await page.clock.runFor(21_000);
  await expect(page.getByText('Kirim ulang verifikasi (00:09)')).toBeVisible();
  await page.getByText('Kirim ulang verifikasi').click();
  expect(await control.requests(verification.path)).toHaveLength(1);
  await page.clock.runFor(9000);
  await button(page, /^Kirim ulang verifikasi$/).click();
  await expect(page.getByText('Kirim ulang verifikasi (00:30)')).toBeVisible();

  // The member sends the e-mail once more, although they have already opened the link.
  await page.clock.runFor(30_000);
  const release = await delayResponses(page, /send_verification_email/);
  await button(page, /^Kirim ulang verifikasi$/).click();
  await control.patchMember(await idOf(control), { email_status: 'verified' });
  await page.clock.runFor(7500);
  await expect(title(app, 'Pilih Profile')).toBeVisible();
  await release();
  await expect(page.getByText('Email verifikasi telah terkirim')).toHaveCount(0);
});

test('a restarted registration needs another e-mail address, and leaving it deletes the entries', async ({
  app,
  control,
  page,
}) => {
  await openRegistration(app);
  await account.fill(page);
  await account.send(page);
  await verification.send(page);
  await expect(page.getByText(/^Kirim ulang verifikasi/)).toBeVisible();
  await app.phone('back');
  await page.getByText('Ulangi Pendaftaran').click();
  await expect(title(app, 'Create New Account')).toBeVisible();
  await expect(field(page, 'Email')).toHaveValue('');

  await field(page, 'Email').fill('laras.kedua@velumo.test');
  await field(page, 'Password').fill(PASSWORD);
  await account.send(page);
  await expect(title(app, 'Verifikasi')).toBeVisible();
  const sent = await requestBodies(control, account.path);
  expect(sent).toEqual([EMAIL, 'laras.kedua@velumo.test'].map((email) => ({ email, password: PASSWORD })));

  await button(page, 'Kembali').click();
  await expect(app.screen('LoginScreen')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('e-mail address and password are checked while typing, and only the newest check counts', async ({ app, control, page }) => {
  const { email: taken } = await control.member('free');
  await openRegistration(app);
  const email = field(page, 'Email');
  await email.fill('laras@');
  await field(page, 'Password').fill('12345');
  await expect(page.getByText('Email belum sesuai, mohon periksa kembali.')).toBeVisible();
  await expect(page.getByText('Password minimal 6 karakter')).toBeVisible();
  await field(page, 'Password').fill('123456');
  await expect(page.getByText('Password minimal 6 karakter')).toHaveCount(0);
  expect(await control.requests(CHECK)).toEqual([]);

  // The member types an e-mail address that is already taken, and then replaces it with a free one. The late response about
  // the first address must not block the second one.
  const release = await delayResponses(page, /check_email/, 1);
  await email.fill(taken);
  await page.waitForRequest((request) => (request.postData() ?? '').includes(taken));
  await email.fill(EMAIL);
  await release();
  await button(page, 'Buat Akun').click();
  await expect(page.getByText(`Lanjutkan buat akun dengan ${EMAIL}`)).toBeVisible();
  await button(page, 'Batalkan').click();

  await control.mock({ path: account.path, refuse: { code: 409, message: 'EMAIL ALREADY registered' } });
  await account.send(page);
  await expect(page.getByText('Your email address has been used')).toBeVisible();

  await email.fill(taken);
  await expect(page.getByText('Email telah digunakan. Gunakan email lainnya')).toBeVisible();
  await expect(button(page, 'Buat Akun')).toBeDisabled();

  await app.phone('back');
  await page.getByText('Daftar disini').click();
  await expect(email).toHaveValue(taken);
});

test('a double tap on "Buat Akun" (create account) opens the dialog without answering it', async ({ app, control, page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openRegistration(app);
  await account.fill(page);
  await expect.poll(async () => (await control.requests(CHECK)).length).toBe(1);
  const question = page.getByText(`Lanjutkan buat akun dengan ${EMAIL}`);
  for (const pause of [80, 250, 400]) {
    await clickTwice(button(page, 'Buat Akun'), pause);
    await expect(question).toBeVisible();
    await button(page, 'Batalkan').click();
    await expect(question).toHaveCount(0);
  }
  expect(await control.requests(account.path)).toEqual([]);

  // While the app waits for the check of the e-mail address, the button shows a spinner.
  const release = await delayResponses(page, /check_email/);
  await field(page, 'Email').fill(`x${EMAIL}`);
  await button(page, 'Buat Akun').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await release();
  await expect(page.getByText(`Lanjutkan buat akun dengan x${EMAIL}`)).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

test('only a valid referral code is sent, and a list of categories that failed can be retried', async ({
  app,
  control,
  page,
}) => {
  await signInUnfinished(app, control, page, '2');
  await profile('Personal', 'Nama', 'Laras').fill(page);
  const none = page.getByRole('checkbox', { name: 'Tidak memiliki kode referral' });
  await none.click();
  const code = field(page, 'Kode Referral');
  await code.fill('TIDAKADA');
  await expect(page.getByText('Your referral code was invalid')).toBeVisible();
  await expect(button(page, 'Buat Akun')).toBeDisabled();
  await code.fill('VELUMO812');
  await expect(page.getByText('Your referral code is valid')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Your referral code is valid')).toBeVisible();

  await control.mock({ path: '/v1/job/group', drop: true });
  await button(page, 'Buat Akun').click();
  await button(page, 'Coba lagi').click();
  await expect(page.getByRole('checkbox', { name: 'Musician' })).toBeVisible();
  expect((await requestBodies(control, `${V3}/setup_profile`))[0]).toMatchObject({ referral_code: 'VELUMO812' });

  await app.phone('back');
  await none.click();
  await button(page, 'Buat Akun').click();
  await expect(title(app, 'Kategori')).toBeVisible();
  expect((await requestBodies(control, `${V3}/setup_profile`))[1]).toMatchObject({ referral_code: null });
});

test("a registration isn't replaced by an earlier sign-in that finishes late", async ({ app, control, page }) => {
  const { full_name } = await control.member('unfinished older registration with Google');
  await app.openAt(null, 'LoginScreen');
  // Delay the last two responses of the sign-in: the member's picture and city. So the sign-in is still running when the
  // member starts a new registration.
  const release = await delayResponses(page, /location\/city|\/media\//);
  await button(page, 'Continue with Google').click();
  await page.frameLocator('iframe').getByRole('button', { name: full_name }).click();
  await expect.poll(async () => (await control.requests('/v1/users')).length).toBe(1);
  await page.getByText('Daftar disini').click();
  await account.fill(page);
  await account.send(page);
  await expect(title(app, verification.name)).toBeVisible();
  await release();
  await expect(title(app, verification.name)).toBeVisible();
  await verification.expectFilled(page);
  expect(await storageItem(page, DRAFT)).toContain(EMAIL);
});

for (const method of ['Google', 'Email']) {
  test(`a registration continues after the sign-in with ${method}, even if the member's picture never loads`, async ({
    app,
    control,
    page,
  }) => {
    const { full_name, email, password } = await control.member('unfinished older registration with Google');
    await app.openAt(null, 'LoginScreen');
    await page.route(/\/media\//, () => undefined);
    await button(page, new RegExp(`with ${method}`)).click();
    if (method === 'Google') {
      await page.frameLocator('iframe').getByRole('button', { name: full_name }).click();
    } else {
      await field(page, 'Email').fill(email);
      await field(page, 'Password').fill(password);
      await button(page, 'Log In').click();
    }
    await expect(title(app, 'Buat Profile')).toBeVisible();
  });
}

test("a name that is too long is refused, but one from Google isn't cut", async ({ app, control, page }) => {
  const { id_user } = await control.member('unfinished older registration with Google');
  const full_name = 'n'.repeat(60);
  await control.patchMember(id_user, { full_name });
  await app.openAt(null, 'LoginScreen');
  await button(page, 'Continue with Google').click();
  await page.frameLocator('iframe').getByRole('button', { name: full_name }).click();
  const name = field(page, 'Nama');
  await expect(name).toHaveValue(full_name);
  // With `maxlength`, phones would cut off the end of a pasted name.
  await expect(name).not.toHaveAttribute('maxlength');
  await name.press('End');
  await name.press('Backspace');
  await expect(name).toHaveValue('n'.repeat(59));
  await name.fill('Laras');
  await name.fill('l'.repeat(54));
  await expect(name).toHaveValue('Laras');
  await name.fill('l'.repeat(53));
  await expect(name).toHaveValue('l'.repeat(53));
});

test('the registration continues with its account if the response to its creation was lost', async ({ app, control, page }) => {
  await openRegistration(app);
  await account.fill(page);
  await dropResponses(page, /registration\/submit/);
  await account.send(page);
  await closeAlert(page, 'Please try again');
  // When the member tries again, the app finds the account, and doesn't create another one.
  await account.send(page);
  await expect(title(app, verification.name)).toBeVisible();
  expect(await control.requests(account.path)).toHaveLength(1);
  await verifyEmail(app, control);
});
