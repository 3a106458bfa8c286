import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { button, chooseFile, closeAlert, pressWhenStable, storageItem, searchFor } from './page';

const SUBMIT = '/v2/registration/submit';
const SEND_LINK = '/v2/registration/send_verification_email';
const PICTURE = 'assets/images/collaboration.png';

const alertBox = (page: Page) => page.getByRole('alertdialog');

/** Opens the picker of a field and chooses a suggestion. */
async function pick(page: Page, field: string, search: string, name: string, index = 0) {
  await page.getByText(field, { exact: true }).nth(index).click();
  const sheet = page.getByRole('dialog');
  // Wait for the search results, because they replace the names that the picker shows at first.
  const results = page.waitForResponse((response) => response.url().includes(name));
  await sheet.getByLabel(search).fill(name);
  await results;
  await sheet.getByRole('button', { name, exact: true }).click();
  await expect(sheet).toHaveCount(0);
}

const pickJob = async (page: Page, index: number, title: string, company: string) => {
  await pick(page, 'Job title', 'Search job here...', title, index);
  await pick(page, 'Company', 'Search company here...', company, index);
};

async function choosePhoto(page: Page) {
  await button(page, 'Pilih foto').click();
  await chooseFile(button(page, 'Select from library'), PICTURE);
  await expect(button(page, 'Next')).toBeEnabled();
}

/**
 * Submits a step of the registration three times. The first request is refused, and the second one gets no response. Both
 * times, the app shows an error and stays on this step. The third request succeeds.
 */
async function submitWithRetries(page: Page, control: Control, app: App, route: string, path = SUBMIT) {
  await control.mock({ path, refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'Next').click();
  await closeAlert(page, 'Nanti lagi');
  await control.mock({ path, drop: true });
  await button(page, 'Next').click();
  await closeAlert(page, 'Please try again');
  await expect(app.screen(route)).toBeVisible();
  await button(page, 'Next').click();
}

const startAs = async (app: App, control: Control, about: string) => {
  const { id_user } = await control.member(`unfinished older registration ${about}`);
  await app.openAs(id_user);
  return id_user;
};

test('an old registration can be completed even if every step fails twice', async ({ app, control, page }) => {
  const id_user = await startAs(app, control, 'step 1');
  await expect(app.screen('RegisterLocationJobScreen')).toBeVisible();
  await app.phone('back');
  await expect(button(page, 'Next')).toBeDisabled();

  await pick(page, 'Where do you live?', 'Search city here...', 'Bandung');
  await pickJob(page, 0, 'Vocalist', 'Freelance');
  for (const [index, title] of [
    [1, 'Guitarist'],
    [2, 'Drummer'],
    [3, 'Bassist'],
  ] as const) {
    await button(page, 'Add another job').click();
    await pickJob(page, index, title, 'Freelance');
  }
  await button(page, 'Hapus pekerjaan 2').click();
  await expect(app.screen('RegisterLocationJobScreen').getByText('Drummer')).toHaveCount(0);
  await page.getByLabel('Add referral code (optional)').fill('SALAH');
  await control.mock({ path: '/v1/referral/detail', drop: true });
  await button(page, 'Check').click();
  await closeAlert(page, 'Oops!');
  await button(page, 'Check').click();
  await expect(page.getByText('Your code is invalid')).toBeVisible();
  await page.getByLabel('Add referral code (optional)').fill('');
  await expect(page.getByText(/^Your code is/)).toHaveCount(0);
  await submitWithRetries(page, control, app, 'RegisterLocationJobScreen');
  await expect(app.screen('RegisterPhotoScreen')).toBeVisible();
  const [first] = (await control.requests(SUBMIT)).slice(-1);
  expect(first?.body).toEqual({
    id_user,
    id_city: expect.any(String),
    job_title: 'Vocalist',
    company_name: 'Freelance',
    referral_code: '',
    another_job_title: ['Guitarist', 'Bassist'],
    another_company_name: ['Freelance', 'Freelance'],
  });

  await expect(page.getByText('Vocalist, Bandung')).toBeVisible();
  await expect(button(page, 'Next').last()).toBeDisabled();
  await choosePhoto(page);
  await submitWithRetries(page, control, app, 'RegisterPhotoScreen');

  await expect(app.screen('RegisterGenreScreen')).toBeVisible();
  for (const genre of ['Rock', 'Pop', 'Jazz']) {
    await expect(button(page, 'Next')).toBeDisabled();
    await button(page, genre).click();
  }
  await submitWithRetries(page, control, app, 'RegisterGenreScreen');
  expect((await control.requests(SUBMIT)).at(-1)?.body).toEqual({ id_user, interest_name: ['Rock', 'Pop', 'Jazz'] });

  await expect(app.screen('RegisterVerificationScreen').getByRole('heading', { name: 'Verify Your Email' })).toBeVisible();
  await control.patchMember(id_user, { email_status: 'verified' });
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('RegisterVerificationScreen')).toHaveCount(0);
  await app.open();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('RegisterVerificationScreen')).toHaveCount(0);
});

test('a member who signed up with Google needs no new picture and no e-mail verification', async ({ app, control, page }) => {
  await startAs(app, control, 'with Google');
  await expect(app.screen('RegisterPhotoScreen')).toBeVisible();
  await control.mock({ path: '/v2/genre/top_genre', drop: true });
  await button(page, 'Next').click();
  await page.getByText('Coba lagi').click();
  for (const genre of ['Rock', 'Pop', 'Jazz']) await button(page, genre).click();
  await button(page, 'Next').click();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('RegisterGenreScreen')).toHaveCount(0);

  // The member restarts the app, but the request for the member's record gets no response. Even so, the app must not open the
  // completed registration again.
  await control.mock({ path: '/v1/users', drop: true, times: 0 });
  await app.open();
  await page.getByRole('tab', { name: 'Feed', exact: true }).click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
});

test('a verification link can be sent again after ten seconds, or immediately if the first request was refused', async ({
  app,
  control,
  page,
}) => {
  await startAs(app, control, 'step 4');
  const send = button(page, 'Send verification link');
  await control.mock({ path: SEND_LINK, refuse: { code: 500, message: 'Nanti lagi' } });
  await send.click();
  await closeAlert(page, 'Nanti lagi');
  await expect(send).toBeEnabled();
  await send.click();
  await expect(alertBox(page)).toContainText('Verify Your Email');
  await closeAlert(page, 'Check your email inbox now');
  await expect(page.getByText(/^You can send verification link on \(\d+s\)$/)).toBeVisible();
  await expect(send).toBeDisabled();
  await expect(send).toBeEnabled();
  expect(await control.requests(SEND_LINK)).toHaveLength(2);
});

test('the old sign-up form refuses two different passwords, and then opens the first registration step', async ({
  app,
  control,
  page,
}) => {
  await app.openAt(null, 'RegisterPersonalScreen');
  await page.getByLabel('What is your name?').fill('Bima Aditya');
  await page.getByLabel('What is your E-mail address?').fill('bima@velumo.test');
  await page.getByLabel('Password', { exact: true }).fill('rahasia');
  await expect(button(page, 'Next')).toBeDisabled();
  await page.getByLabel('Confirm Password').fill('rahasia?');
  await button(page, 'Next').click();
  await closeAlert(page, 'Password confirmation does not match');
  await page.getByLabel('Confirm Password').fill('rahasia');
  // The service accepts the request, but its response doesn't contain the id of the new account.
  await control.mock({ path: SUBMIT, body: { code: 200, result: {} } });
  await button(page, 'Next').click();
  await closeAlert(page, 'Please try again');
  await page.getByLabel('What is your E-mail address?').fill('bima.aditya@velumo.test');
  await button(page, 'Next').click();
  await expect(app.screen('RegisterLocationJobScreen')).toBeVisible();
  const { id_user } = (await control.members()).find(({ email }) => email === 'bima.aditya@velumo.test') ?? {};
  expect(await storageItem(page, '@velumo:user:id')).toBe(id_user);
});

test('the oldest registration steps require their fields, and a verified member enters the app', async ({
  app,
  control,
  page,
}) => {
  const { id_user } = await control.member('free');
  await control.patchMember(id_user, { email_status: 'waiting' });
  await app.openAt(id_user, 'RegisterJobScreen');
  // The app loads the font of the title only now. The new font moves the button below the title, so wait for the font before
  // the first click.
  await page.evaluate(async () => void (await document.fonts.ready));
  await button(page, 'Next').click();
  await closeAlert(page, 'Please fill the form correctly');
  await pick(page, 'Job Title', 'Search profession here…', 'Vocalist');
  await button(page, 'Next').click();
  await expect(app.screen('RegisterLocationScreen')).toBeVisible();
  const [job] = await control.requests('/v1/authentication/create_headline_experience');
  expect(job?.body).toEqual({ job_title: 'Vocalist', id_user });
  await pick(page, 'City', 'Search city here…', 'Bandung');
  await button(page, 'Next').last().click();
  await closeAlert(page, 'Please fill the form correctly');
  await button(page, 'skip').click();
  await expect(app.screen('RegisterPhotoScreen')).toBeVisible();
  expect(await page.evaluate(() => Object.entries(window.localStorage).find(([key]) => /skip/i.test(key))?.[1])).toBe('3');

  await app.goTo('RegisterVerifyEmailScreen');
  await expect(app.screen('RegisterVerifyEmailScreen')).toBeVisible();
  await control.patchMember(id_user, { email_status: 'verified' });
  await expect(button(page, 'Continue')).toBeVisible();
  await app.phone('back');
  await expect(button(page, 'Continue')).toHaveCount(0);
  await button(page, 'Continue').click();
  const interests = app.screen('RegisterGenreInterestScreen');
  await expect(button(page, 'Next')).toBeDisabled();
  // The list of suggestions stays open after a choice. The first press on a button below the list must work, and not only
  // close the list.
  await searchFor(page.getByLabel('Search genre here…'), 'Jaz');
  await button(page, 'Jazz').click();
  await expect(button(page, 'Hapus Jazz')).toBeVisible();
  await expect(button(page, 'Pop')).toBeVisible();
  await button(page, 'Hapus Folk').click();
  await expect(button(page, 'Hapus Folk')).toHaveCount(0);
  await control.mock({ path: '/v1/interest/create_interest', drop: true });
  await button(page, 'Next').click();
  await closeAlert(page, 'Please try again');
  // The search field has the focus again. So its suggestions open, and move the button down.
  await pressWhenStable(button(page, 'Next'));
  await expect(interests).toHaveCount(0);
  await expect(app.screen('ExploreScreen')).toBeVisible();
  expect((await control.requests('/v1/interest/create_interest')).at(-1)?.body).toEqual({
    id_user,
    interest_name: ['Indie', 'Rock', 'Jazz'],
  });
});

test("a registration step that succeeds after signing out doesn't sign the member in again", async ({ app, control, page }) => {
  await app.openAt((await control.member('free')).id_user, 'RegisterPhotoScreen');
  await choosePhoto(page);
  const release = await delayResponses(page, /registration\/submit/);
  await button(page, 'Next').click();
  await app.goTo('SettingScreen');
  await button(page, 'Log out').click();
  await expect(app.screen('SettingScreen')).toHaveCount(0);
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await release();
  await page.getByRole('tab', { name: /^Profile/ }).click();
  await expect(app.screen('LoginScreen')).toBeVisible();
});
