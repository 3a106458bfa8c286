import { expect, galleryTest as test } from './fixtures';
import { button, closeAlert } from './page';

test('the old password recovery sets a new password, and refuses a wrong code', async ({ page, control }) => {
  const { email } = await control.member('free');
  await page.goto('/?page=Older recovery');
  await button(page, 'Send Recovery Code').click();
  await closeAlert(page, 'Please fill the form correctly');
  await page.getByLabel('Email').fill(email);
  await button(page, 'Send Recovery Code').click();
  await expect(page.getByText(`We have sent reset password code to your email (${email}).`)).toBeVisible();
  await button(page, 'Continue').click();

  const code = page.getByLabel('Kode 6 angka');
  await code.fill('12345');
  await button(page, 'Continue').last().click();
  await closeAlert(page, 'Please fill the form correctly');
  await code.fill('000000');
  await button(page, 'Continue').last().click();
  await closeAlert(page, 'Incorrect recovery code');
  await code.fill((await control.member('free')).recovery_code ?? '');
  await button(page, 'Continue').last().click();

  await page.getByLabel('New Password', { exact: true }).fill('lagu-baru');
  await page.getByLabel('Confirm New Password').fill('lagu-lama');
  await button(page, 'Change Password').click();
  await closeAlert(page, 'Passwords are not the same');
  await page.getByLabel('Confirm New Password').fill('lagu-baru');
  await button(page, 'Change Password').click();
  await expect(page.getByText('Password has been saved, please login')).toBeVisible();
  await button(page, 'Continue').last().click();
  await expect(page.getByTestId('LoginScreen')).toBeVisible();
  await expect(page.getByTestId('MessageScreen')).toHaveCount(0);
});

test('a mention that is chosen from the suggestions is sent as markup', async ({ app, page, control }) => {
  await app.openAs('812', '/?page=Comment widgets');
  const field = page.getByLabel('Write a comment');
  await expect(button(page, 'Post')).toHaveCount(0);
  await field.pressSequentially('Halo @ayu');
  await button(page, 'Ayu Larasati').click();
  await button(page, 'Post').click();
  await expect(field).toHaveValue('');
  const sent = (await control.requests()).find(({ method, path }) => method === 'POST' && /comment/.test(path));
  expect(sent?.body.comment).toBe('Halo <mention id=813>Ayu Larasati</mention>');
});

test("at most two topics can be chosen, and a failed list doesn't deselect any", async ({ app, page, control }) => {
  const path = '/v1/timeline/list_topic';
  // The page loads the list again when the member's record arrives. So drop every response until the retry button is visible.
  await control.mock({ path, drop: true, times: 0 });
  await app.openAs('812', '/?page=Topic chooser');
  await button(page, 'Select Topic').click();
  const sheet = page.getByRole('dialog');
  const retryButton = sheet.getByText('Coba lagi');
  await retryButton.waitFor();
  await control.mock({ path, times: 0 });
  await retryButton.click();
  const topics = sheet.getByRole('checkbox');
  await expect(topics.first()).toBeVisible();
  await expect(sheet.getByText('(1 remaining)')).toBeVisible();
  const free = sheet.getByRole('checkbox', { checked: false });
  await free.first().click();
  await expect(sheet.getByText('(0 remaining)')).toBeVisible();
  await free.first().click();
  await expect(sheet.getByRole('checkbox', { checked: true })).toHaveCount(2);
  await sheet.getByRole('button', { name: 'Done' }).click();
  await expect(button(page, 'Select Topic')).toBeDisabled();
});

test('feedback text stays in its field until it was sent', async ({ app, page, control }) => {
  await app.openAs('812', '/?page=Feedback');
  await button(page, 'Tidak suka').click();
  await expect(button(page, 'Submit!')).toBeDisabled();
  await page.getByLabel('Type here...').fill('Terlalu ramai');
  await control.mock({ path: '/v1/settings/send_reason_feedback', drop: true });
  await button(page, 'Submit!').click();
  await closeAlert(page, 'Please try again');
  await button(page, 'Submit!').click();
  await expect(page.getByText('Would you tell us why?')).toHaveCount(0);
  const sent = (await control.requests()).filter(({ path }) => /feedback/.test(path)).map(({ body }) => body);
  expect(sent[0]).toEqual({ id_user: '812', is_feedback: '-1' });
  expect(sent[2]).toEqual({ id_user: '812', description: 'Terlalu ramai' });
});
