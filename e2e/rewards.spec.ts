import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { button, closeAlert, text } from './page';

const OVERVIEW = '/v2/gamification';
const CHECK_IN = '/v2/gamification/checkin';

/**
 * Prevents the review prompt, a dialog that asks the member to review the app. It would cover the screen after a check-in,
 * for example. The app shows it at most once a day. So this function stores the current time as the time of the last prompt.
 */
const preventReviewPrompt = (page: Page) =>
  page.addInitScript(() => window.localStorage.setItem('@velumo:reviewlasttime', String(Math.floor(Date.now() / 1000))));

test.describe('the points programme', () => {
  test('a check-in counts once, and a failed reload keeps the points on the screen', async ({ app, control, page }) => {
    await app.openAt('812', 'LuckyTovoScreen');
    await expect(text(page, '40 points')).toBeVisible();
    await control.mock({ path: CHECK_IN, refuse: { code: 500, message: 'Programnya sedang istirahat' } });
    await button(page, 'Check-In').click();
    await closeAlert(page, 'Programnya sedang istirahat');
    await expect(text(page, /^Mendapat/)).toHaveCount(0);

    await control.mock({ path: CHECK_IN, delayMs: 300 });
    await button(page, 'Check-In').dblclick();
    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toBeVisible();
    expect(await control.requests(CHECK_IN)).toHaveLength(2);
    await button(page.getByRole('alertdialog', { name: 'Suka Velumo?' }), 'Tutup').click();
    await button(page, 'Ambil Poin').click();
    await expect(text(page, '45 points')).toBeVisible();
    await expect(button(page, 'Check-In')).toBeDisabled();
    await expect(text(page, 'Check-In lagi besok untuk mendapat')).toBeVisible();

    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toHaveCount(0);
    for (const silence of [{ body: { code: 200 } }, { drop: true }] as const) {
      await control.mock({ path: OVERVIEW, ...silence, times: 0 });
      await app.phone('back');
      await expect(app.screen('LuckyTovoScreen')).toHaveCount(0);
      const loads = (await control.requests(OVERVIEW)).length;
      await app.goTo('LuckyTovoScreen');
      await expect.poll(async () => (await control.requests(OVERVIEW)).length).toBeGreaterThan(loads);
      await expect(text(page, '45 points')).toBeVisible();
    }
    await expect(button(page, /Mikrofon kondensor/)).toBeVisible();
    await expect(button(page, /Wira Atmaja/)).toBeVisible();
  });

  test('after a check-in on another phone, the button is disabled as soon as it is pressed', async ({ app, page }) => {
    await app.openAt('812', 'LuckyTovoScreen');
    await expect(button(page, 'Check-In')).toBeEnabled();
    await page.request.post(CHECK_IN, { data: { id_user: '812' } });
    await button(page, 'Check-In').click();
    await closeAlert(page);
    await expect(button(page, 'Check-In')).toBeDisabled();
    await expect(text(page, '45 points')).toBeVisible();
  });

  test('a failed first load can be retried, and guests must sign in to take part', async ({ app, control, page }) => {
    await control.mock({ path: OVERVIEW, drop: true });
    await app.openAt(null, 'LuckyTovoScreen');
    await button(page, 'Coba lagi').click();
    await button(page, 'Check-In').click();
    await expect(app.screen('LoginScreen')).toBeVisible();
    expect(await control.requests(CHECK_IN)).toEqual([]);
  });

  test('the check-in on the seventh day wins a lucky box, which appears in the gift box', async ({ app, control, page }) => {
    await preventReviewPrompt(page);
    await app.openAt((await control.member('lucky box day')).id_user, 'LuckyTovoScreen');
    await button(page, 'Check-In').click();
    await expect(text(page, 'Lucky Box & 25 Poin')).toBeVisible();
    await button(page, 'Ambil Poin & Hadiah').click();
    await expect(app.screen('LuckyBoxScreen')).toBeVisible();
    await expect(button(page, /^Lucky Box/)).toHaveCount(1);
    await app.phone('back');
    // The seven days start again tomorrow, and the first day gives 5 points.
    await expect(text(page, '5 poin.')).toBeVisible();
  });

  test("lucky boxes contain points, vouchers or items, and one that fails to open isn't lost", async ({ app, control, page }) => {
    await app.openAt('812', 'LuckyBoxScreen');
    const boxes = button(page, /^Lucky Box/);
    await control.mock({ path: '/v2/gamification/open_luckyBox', drop: true });
    await boxes.first().click();
    await closeAlert(page);
    await expect(boxes).toHaveCount(3);

    await boxes.first().click();
    await expect(text(page, 'Mendapat 25 Poin Tambahan')).toBeVisible();
    await button(page, 'Ambil Poin').click();
    await expect(boxes).toHaveCount(2);
    await boxes.last().click();
    await expect(page.getByRole('heading', { name: 'Kaos Velumo' })).toBeVisible();
    await expect(page.getByText(/undefined/)).toHaveCount(0);
    // The popup has two buttons named "Tutup": a cross at the top, and a button at the bottom. Click the second one.
    await button(page, 'Tutup').last().click();
    await expect(boxes).toHaveCount(1);
    await boxes.click();
    await button(page, 'Lihat Voucher').click();
    await expect(app.screen('VoucherDetailScreen')).toBeVisible();
    await expect(text(page, 'Tiket Velumo Connect')).toBeVisible();
  });

  test('a lucky box that has expired wins nothing', async ({ app, control, page }) => {
    await app.openAt('812', 'LuckyBoxScreen');
    const boxes = button(page, /^Lucky Box/);
    await expect(boxes).toHaveCount(3);
    await control.mock({ path: '/v2/gamification/open_luckyBox', refuse: { code: 500, message: 'Sudah kedaluwarsa' } });
    await control.mock({ path: '/v2/gamification/gift_box', body: { code: 200, result: [] } });
    await boxes.first().click();
    await closeAlert(page, 'Sudah kedaluwarsa');
    await expect(page.getByText(/Selamat!/)).toHaveCount(0);
  });

  test('a mission opens the screen where it is done, and then shows its new progress', async ({ app, control, page }) => {
    await app.openAt('812', 'MissionScreen');
    await button(page, /^Misi harian, 35/).click();
    await button(page, /Sukai 5 post 3\/5/).click();
    await expect(app.screen('TimelineScreen')).toBeVisible();
    await app.screen('TimelineScreen').getByRole('button', { name: /^Like/ }).first().click();
    await expect.poll(() => control.requests('/v1/timeline/send_like')).toHaveLength(1);
    await app.phone('back');
    await expect(button(page, /Sukai 5 post 4\/5/)).toBeVisible();
  });

  test('a link opens the points programme at one of its sections', async ({ app, control, page }) => {
    await app.openAs('812', '/lucky_tovo/ranking');
    await expect(page.getByRole('heading', { name: 'Peringkat Sementara' })).toBeInViewport();

    // The placeholders are visible until the response arrives, and their height differs from the height of the content. So the
    // app must wait for the content before it scrolls.
    await control.mock({ path: OVERVIEW, delayMs: 1000 });
    await app.openAs('812', '/lucky_tovo/mission');
    const heading = page.getByRole('heading', { name: 'Misi', exact: true });
    await expect.poll(async () => (await heading.boundingBox())?.y).toBeLessThan(100);
  });

  test('a reward is paid with points only after the service has accepted the claim', async ({ app, control, page }) => {
    await preventReviewPrompt(page);
    const CLAIM = '/v2/gamification/claim_reward';
    await app.openAt((await control.member('points to spend')).id_user, 'RewardDetailScreen', { id_reward: '21' });
    await button(page, 'Tukar Poinmu').click();
    await button(page, 'Ya, Tukar Sekarang').click();
    const fields: [placeholder: string, value: string][] = [
      ['Pastikan nama pemenang dan penerima sama', 'Wira Atmaja'],
      ['Masukan email aktifmu', 'wira@velumo.test'],
      ['Tenang saja, alamatmu tidak akan tersebar', 'Jalan Melati 7\nSurabaya'],
      ['Pastikan tersambung dengan Whatsapp', '0812 3456 7890'],
    ];
    for (const [placeholder, value] of fields) await page.getByPlaceholder(placeholder).fill(value);
    await expect(button(page, 'Kirim')).toBeDisabled();
    await page.getByRole('checkbox').click();
    for (const failure of [{ refuse: { code: 500, message: 'Stok sedang dihitung' } }, { drop: true } as const]) {
      await control.mock({ path: CLAIM, ...failure });
      await button(page, 'Kirim').click();
      await closeAlert(page);
      for (const [placeholder, value] of fields) await expect(page.getByPlaceholder(placeholder)).toHaveValue(value);
    }
    await button(page, 'Kirim').click();
    await expect(text(page, 'Selamat menikmati hadiahmu!')).toBeVisible();
    expect((await control.requests(CLAIM))[2]?.body).toMatchObject({
      id_reward: '21',
      phone: '0812 3456 7890',
      address: 'Jalan Melati 7\nSurabaya',
    });
    await app.phone('back');
    await expect(app.screen('LuckyBoxScreen')).toBeVisible();
    await expect(button(page, /Mikrofon kondensor/)).toBeVisible();
    // `LuckyTovoScreen` is already open behind `LuckyBoxScreen`. It loads its data again when the member goes back to it.
    await expect(text(page, '300 points')).toBeAttached();
    const loads = (await control.requests(OVERVIEW)).length;
    await app.phone('back');
    await expect(text(page, '300 points')).toBeVisible();
    await expect.poll(() => control.requests(OVERVIEW)).toHaveLength(loads + 1);
  });

  test('a member without enough points is sent to the missions, and can claim as soon as they have enough', async ({
    app,
    control,
    page,
  }) => {
    const detail = { path: '/v2/gamification/reward' };
    await app.openAt('812', 'RewardDetailScreen', { id_reward: '22' });
    await button(page, 'Tukar Poinmu').click();
    await expect(text(page, 'Poin kamu masih kurang nih..')).toBeVisible();
    // The service decides whether a reward is still available, not the date of the phone.
    const reward = {
      id_reward: 22,
      reward_name: 'Set senar gitar',
      total_point: '150',
      available_stock: '40',
      endDate: '2020-01-01',
    };
    await control.mock({ ...detail, body: { code: 200, result: { detail: reward, user: { total_point: '150', claimed: 0 } } } });
    await button(page, 'Ikuti Misi').click();
    await expect(app.screen('MissionScreen')).toBeVisible();
    await app.phone('back');
    await expect.poll(async () => (await control.requests(detail.path)).length).toBe(2);
    await expect(async () => {
      await button(page, 'Tukar Poinmu').click();
      await expect(text(page, 'Dapatkan hadiah ini')).toBeVisible({ timeout: 500 });
    }).toPass();
  });
});

test.describe('on a phone in the time zone of New York', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('the next day starts at midnight in Jakarta, and the countdown is right after a pause', async ({ app, control, page }) => {
    await page.clock.install({ time: new Date('2026-12-25T16:59:30Z') });
    await app.openAt('812', 'LuckyTovoScreen');
    await expect(page.getByRole('timer')).toContainText(/^00:00:/);
    const loads = (await control.requests(OVERVIEW)).length;
    await page.clock.fastForward(60_000);
    await expect(page.getByRole('timer')).toContainText(/^23:59:/);
    await expect(button(page, 'Check-In')).toBeEnabled();
    expect(await control.requests(OVERVIEW)).toHaveLength(loads + 1);
    await page.clock.fastForward(3_600_000);
    await expect(page.getByRole('timer')).toContainText(/^22:5/);
  });
});

test('an invitation contains the referral code, and a new friend counts after the next start', async ({ app, control, page }) => {
  await app.openAt('812', 'InviteFriendsScreen');
  await expect(text(page, '2 Teman diajak')).toBeVisible();
  await page.getByText('Salin').click();
  await expect(page.getByText('VELUMO812 Copied!')).toBeVisible();
  await closeAlert(page);
  await button(page, 'Bagikan kode referalku').click();
  await expect(page.getByText(/\/authentication\/login\?referral_code=VELUMO812/)).toBeVisible();
  await control.patchMember('812', { invited: ['851', '856', '853'] });
  await app.openAt('812', 'InviteFriendsScreen');
  await expect(text(page, '3 Teman diajak')).toBeVisible();
});

test.describe('star rewards', () => {
  const CHECK = '/v1/gamification/check_claim';
  const CLAIM = '/v1/gamification/claim';

  /** Finds the "Claim" button of a reward by the reward's name. */
  const claimOf = (page: Page, name: string) =>
    page.getByTestId('MyRewardScreen').getByRole('button', { name: 'Claim', exact: true }).nth(REWARDS.indexOf(name));
  const REWARDS = [
    'Akses gratis satu album podcast',
    'Lencana Pro di profilmu',
    'Tiket gratis Velumo Connect',
    'Tiket sesi spesial',
    'Paket merchandise Velumo',
  ];

  async function openAsLegend(app: App, control: Control) {
    const { id_user } = await control.member('star legend');
    await app.openAt(id_user, 'MyRewardScreen');
    return id_user;
  }

  test('a free album can be claimed only once, and rewards of a higher level not yet', async ({ app, control, page }) => {
    await app.openAt('812', 'MyRewardScreen');
    await button(page, /^Tulis post di Feed/).click();
    await expect(app.screen('TimelineScreen')).toBeVisible();
    await app.phone('back');
    await claimOf(page, 'Paket merchandise Velumo').click();
    await expect(page.getByText(/^You’re not there yet/)).toBeVisible();
    await button(page, 'Get My Stars').click();
    expect(await control.requests(CHECK)).toEqual([]);
    // A badge can't be claimed. It appears on the profile by itself.
    await claimOf(page, 'Lencana Pro di profilmu').click();
    await expect(text(page, 'Your badge shows on your profile by itself')).toBeVisible();
    await app.phone('back');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(app.screen('MyRewardScreen')).toBeVisible();

    await claimOf(page, 'Akses gratis satu album podcast').click();
    await expect(button(page, 'Next')).toBeDisabled();
    await page.getByRole('checkbox', { name: /Ruang Tengah/ }).click();
    await button(page, 'Next').click();
    await button(page, 'Get Free Access').click();
    await expect(app.screen('VelucastDetail')).toBeVisible();
    expect((await control.requests(CLAIM))[0]?.body).toMatchObject({
      id_user: '812',
      type: 'PRO',
      feature: 'vl_play',
      id_ads: '2801',
    });
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();

    await app.goTo('MyRewardScreen');
    await claimOf(page, 'Akses gratis satu album podcast').click();
    await expect(text(page, 'You have already claimed this reward')).toBeVisible();
  });

  test('a claimed ticket is already filled in on the registration form of the session', async ({ app, control, page }) => {
    await openAsLegend(app, control);
    await claimOf(page, 'Tiket gratis Velumo Connect').click();
    await page.getByRole('checkbox').first().click();
    await button(page, 'Next').click();
    await control.mock({ path: CLAIM, refuse: { code: 500, message: 'Kursinya baru saja habis' } });
    await button(page, 'Get Free 1 Ticket').click();
    await expect(text(page, 'Kursinya baru saja habis')).toBeVisible();
    await button(page, 'Back to My Rewards').click();

    await claimOf(page, 'Tiket gratis Velumo Connect').click();
    await page.getByRole('checkbox').first().click();
    await button(page, 'Next').click();
    await button(page, 'Get Free 1 Ticket').click();
    await expect(app.screen('SessionRegisterForm')).toBeVisible();
    await expect(page.getByPlaceholder(/voucher/i)).toHaveValue(/^VL\d+/);
  });

  test("a late response doesn't take the member away from the screen that is open now", async ({ app, control, page }) => {
    await openAsLegend(app, control);
    const releaseCheck = await delayResponses(page, /gamification\/check_claim/, 1);
    await claimOf(page, 'Akses gratis satu album podcast').click();
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();
    await expect.poll(() => control.requests(CHECK)).toHaveLength(1);
    await releaseCheck();
    await expect(app.screen('ClaimAlbumList')).toHaveCount(0);
    await expect(app.screen('ExploreScreen')).toBeVisible();
  });

  test('the delivery address of a prize is kept if the first request gets no response', async ({ app, control, page }) => {
    const id_user = await openAsLegend(app, control);
    await claimOf(page, 'Paket merchandise Velumo').click();
    await page.getByPlaceholder('Enter Full Name for Delivery').fill('Ratna Kencana');
    await page.getByPlaceholder(/^Ex: /).fill('0812 3456 7890');
    await page.getByPlaceholder('Enter Address for Delivery').fill('Jalan Anggrek 3, Malang');
    await control.mock({ path: CLAIM, drop: true });
    await button(page, 'Continue').click();
    await button(page, 'Yes').click();
    await closeAlert(page);
    await expect(page.getByPlaceholder('Enter Address for Delivery')).toHaveValue('Jalan Anggrek 3, Malang');
    await button(page, 'Continue').click();
    await button(page, 'Yes').click();
    await expect(text(page, 'Thank you')).toBeVisible();
    expect((await control.requests(CLAIM))[1]?.body).toMatchObject({
      id_user,
      whatsapp: '081234567890',
      address: 'Jalan Anggrek 3, Malang',
    });
    await button(page, 'Okay, Got it').click();
    await expect(app.screen('ExploreScreen')).toBeVisible();
  });
});
