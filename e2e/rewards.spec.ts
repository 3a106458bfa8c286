import type { Page } from '@playwright/test';

import { expect, delayResponses, dropResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { button, closeAlert, storageItem, text } from './page';

const OVERVIEW = '/v2/gamification';
const CHECK_IN = '/v2/gamification/checkin';

/** The question for a review would lie over the popup: it has been asked today. */
const noReviews = (page: Page) =>
  page.addInitScript(() => window.localStorage.setItem('@velumo:reviewlasttime', String(Math.floor(Date.now() / 1000))));

test.describe('the points programme', () => {
  test('a check-in counts once, and without answers what was there stays', async ({ app, control, page }) => {
    await app.openAt('812', 'LuckyTovoScreen');
    await expect(text(page, '40 points')).toBeVisible();
    await control.answer({ path: CHECK_IN, refuse: { code: 500, message: 'Programnya sedang istirahat' } });
    await button(page, 'Check-In').click();
    await closeAlert(page, 'Programnya sedang istirahat');
    await expect(text(page, /^Mendapat/)).toHaveCount(0);

    await control.answer({ path: CHECK_IN, delayMs: 300 });
    await button(page, 'Check-In').dblclick();
    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toBeVisible();
    expect(await control.requests(CHECK_IN)).toHaveLength(2);
    // It is time to ask for a review, but first the member takes the prize.
    await expect.poll(() => storageItem(page, '@velumo:reviewlasttime')).toBeTruthy();
    await button(page, 'Ambil Poin').click();
    await button(page.getByRole('alertdialog', { name: 'Suka Velumo?' }), 'Tutup').click();
    await expect(text(page, '45 points')).toBeVisible();
    await expect(button(page, 'Check-In')).toBeDisabled();
    await expect(text(page, 'Check-In lagi besok untuk mendapat')).toBeVisible();

    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toHaveCount(0);
    for (const silence of [{ body: { code: 200 } }, { drop: true }] as const) {
      await control.answer({ path: OVERVIEW, ...silence, times: 0 });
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

  test('a check-in on a remembered overview counts, though the service then falls silent', async ({ app, control, page }) => {
    await noReviews(page);
    await app.openAt('812', 'LuckyTovoScreen');
    await expect(button(page, 'Check-In')).toBeEnabled();
    await control.answer({ path: OVERVIEW, drop: true, times: 0 });
    await app.phone('back');
    await app.goTo('LuckyTovoScreen');
    await button(page, 'Check-In').click();
    await button(page, 'Ambil Poin').click();
    await expect(button(page, 'Check-In')).toBeDisabled();
    await app.phone('back');
    await app.goTo('LuckyTovoScreen');
    await expect(button(page, 'Check-In')).toBeDisabled();
  });

  test('a first load that fails offers another try; guests look round, and sign in to take part', async ({ app, control, page }) => {
    await control.answer({ path: OVERVIEW, drop: true });
    await app.openAt(null, 'LuckyTovoScreen');
    await button(page, 'Coba lagi').click();
    await button(page, 'Check-In').click();
    await expect(app.screen('LoginScreen')).toBeVisible();
    expect(await control.requests(CHECK_IN)).toEqual([]);
  });

  test('the seventh day wins a lucky box, which waits in the gift box', async ({ app, control, page }) => {
    await noReviews(page);
    await app.openAt((await control.member('lucky box day')).id_user, 'LuckyTovoScreen');
    await button(page, 'Check-In').click();
    await expect(text(page, 'Lucky Box & 25 Poin')).toBeVisible();
    await button(page, 'Ambil Poin & Hadiah').click();
    await expect(app.screen('LuckyBoxScreen')).toBeVisible();
    await expect(button(page, /^Lucky Box/)).toHaveCount(1);
  });

  test('lucky boxes hold points, vouchers and things, and one that stays shut is still there', async ({ app, control, page }) => {
    await app.openAt('812', 'LuckyBoxScreen');
    const boxes = button(page, /^Lucky Box/);
    await control.answer({ path: '/v2/gamification/open_luckyBox', drop: true });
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
    // The list behind the prize has it, too.
    await button(page, 'Tutup').last().click();
    await expect(boxes).toHaveCount(1);
    await boxes.click();
    await button(page, 'Lihat Voucher').click();
    await expect(app.screen('VoucherDetailScreen')).toBeVisible();
    await expect(text(page, 'Tiket Velumo Connect')).toBeVisible();
  });

  test('a lucky box that has run out wins nothing', async ({ app, control, page }) => {
    await app.openAt('812', 'LuckyBoxScreen');
    const boxes = button(page, /^Lucky Box/);
    await expect(boxes).toHaveCount(3);
    await control.answer({ path: '/v2/gamification/open_luckyBox', refuse: { code: 500, message: 'Sudah kedaluwarsa' } });
    await control.answer({ path: '/v2/gamification/gift_box', body: { code: 200, result: [] } });
    await boxes.first().click();
    await closeAlert(page, 'Sudah kedaluwarsa');
    await expect(page.getByText(/Selamat!/)).toHaveCount(0);
  });

  test('what a check-in or a lucky box gave is told, though the answer got lost', async ({ app, control, page }) => {
    await noReviews(page);
    await app.openAt('812', 'LuckyTovoScreen');
    await dropResponses(page, /checkin/);
    await button(page, 'Check-In').click();
    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toBeVisible();
    await button(page, 'Ambil Poin').click();
    await expect(text(page, '45 points')).toBeVisible();

    await app.goTo('LuckyBoxScreen');
    const boxes = button(page, /^Lucky Box/);
    const open = '/v2/gamification/open_luckyBox';
    for (const [left, title, action] of [
      [2, 'Mendapat Poin Tambahan', 'Ambil Poin'],
      [1, 'Voucher Velumo Connect', 'Lihat Voucher'],
    ] as const) {
      await dropResponses(page, new RegExp(open));
      await boxes.first().click();
      await expect(page.getByRole('dialog').getByRole('heading', { name: title })).toBeVisible();
      await expect(boxes).toHaveCount(left);
      await button(page, action).click();
    }
    await expect(app.screen('VoucherDetailScreen')).toBeVisible();
    expect(await control.requests(open)).toHaveLength(2);
  });

  test('the question for a review stays with the screen that it belongs to', async ({ app, page }) => {
    await app.openAt('812', 'LuckyTovoScreen');
    await button(page, 'Check-In').click();
    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toBeVisible();
    await expect.poll(() => storageItem(page, '@velumo:reviewlasttime')).toBeTruthy();
    await app.goTo('MissionScreen');
    await expect(button(page, /^Misi harian, 35/)).toBeVisible();
    // Time enough for the popup to go, and for the question to come.
    await page.waitForTimeout(1000);
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });

  test('a mission leads to where it is done, and has counted when the member comes back', async ({ app, control, page }) => {
    await app.openAt('812', 'MissionScreen');
    await button(page, /^Misi harian, 35/).click();
    await button(page, /Sukai 5 post 3\/5/).click();
    await expect(app.screen('TimelineScreen')).toBeVisible();
    await app.screen('TimelineScreen').getByRole('button', { name: /^Like/ }).first().click();
    await expect.poll(() => control.requests('/v1/timeline/send_like')).toHaveLength(1);
    await app.phone('back');
    await expect(button(page, /Sukai 5 post 4\/5/)).toBeVisible();
  });

  test('a link opens the programme at its ranking', async ({ app, page }) => {
    await app.openAs('812', '/lucky_tovo/ranking');
    await expect(page.getByRole('heading', { name: 'Peringkat Sementara' })).toBeInViewport();
  });

  test('points buy a reward once the service has accepted', async ({ app, control, page }) => {
    await noReviews(page);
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
      await control.answer({ path: CLAIM, ...failure });
      await button(page, 'Kirim').click();
      await closeAlert(page);
      for (const [placeholder, value] of fields) await expect(page.getByPlaceholder(placeholder)).toHaveValue(value);
    }
    await button(page, 'Kirim').click();
    await expect(text(page, 'Selamat menikmati hadiahmu!')).toBeVisible();
    expect((await control.requests(CLAIM))[2]?.body).toMatchObject({ id_reward: '21', phone: '0812 3456 7890', address: 'Jalan Melati 7\nSurabaya' });
    await app.phone('back');
    await expect(app.screen('LuckyBoxScreen')).toBeVisible();
    await expect(button(page, /Mikrofon kondensor/)).toBeVisible();
    // The programme's home was opened beneath the gift box, and has never been in front.
    await expect(text(page, '300 points')).toBeAttached();
    const loads = (await control.requests(OVERVIEW)).length;
    await app.phone('back');
    await expect(text(page, '300 points')).toBeVisible();
    await expect.poll(() => control.requests(OVERVIEW)).toHaveLength(loads + 1);
  });

  test('whoever is short of points is led to the missions, and can claim once they suffice', async ({ app, control, page }) => {
    const detail = { path: '/v2/gamification/reward' };
    await app.openAt('812', 'RewardDetailScreen', { id_reward: '22' });
    await button(page, 'Tukar Poinmu').click();
    await expect(text(page, 'Poin kamu masih kurang nih..')).toBeVisible();
    const reward = { id_reward: 22, reward_name: 'Set senar gitar', total_point: '150', available_stock: '40' };
    await control.answer({ ...detail, body: { code: 200, result: { detail: reward, user: { total_point: '150', claimed: 0 } } } });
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

test.describe('on a phone in New York', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('the next day begins at midnight in Jakarta, and the countdown is right after a pause', async ({ app, control, page }) => {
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

  test('who has checked in can do so again after midnight, though the phone has no connection yet', async ({ app, control, page }) => {
    await noReviews(page);
    await page.clock.install({ time: new Date('2026-12-25T16:59:30Z') });
    await app.openAt('812', 'LuckyTovoScreen');
    await button(page, 'Check-In').click();
    await button(page, 'Ambil Poin').click();
    await expect(button(page, 'Check-In')).toBeDisabled();
    await control.answer({ path: OVERVIEW, drop: true, times: 0 });
    await page.clock.fastForward(60_000);
    await expect(button(page, 'Check-In')).toBeEnabled();
  });

  test('yesterday’s check-in is over for whoever comes back the next day', async ({ app, control, page }) => {
    await noReviews(page);
    await page.clock.install({ time: new Date('2026-12-25T16:00:00Z') });
    await app.openAt('812', 'LuckyTovoScreen');
    await button(page, 'Check-In').click();
    await button(page, 'Ambil Poin').click();
    await expect(button(page, 'Check-In')).toBeDisabled();
    await expect(text(page, 'Mendapat 5 Poin Tambahan')).toHaveCount(0);
    await app.phone('back');
    await expect(app.screen('LuckyTovoScreen')).toHaveCount(0);
    await control.answer({ path: OVERVIEW, drop: true, times: 0 });
    await page.clock.fastForward(3_600_000);
    await app.goTo('LuckyTovoScreen');
    await expect(button(page, 'Check-In')).toBeEnabled();
  });
});

test('an invitation carries the code, and the friend counts after the next start', async ({ app, control, page }) => {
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

  /** The button of the reward with this name. */
  const claimOf = (page: Page, name: string) =>
    page.getByTestId('MyRewardScreen').getByRole('button', { name: 'Claim', exact: true }).nth(REWARDS.indexOf(name));
  const REWARDS = [
    'Akses gratis satu album podcast', 'Lencana Pro di profilmu', 'Tiket gratis Velumo Connect', 'Tiket sesi spesial', 'Paket merchandise Velumo',
  ];

  async function openAsLegend(app: App, control: Control) {
    const { id_user } = await control.member('star legend');
    await app.openAt(id_user, 'MyRewardScreen');
    return id_user;
  }

  test('an album opens once, and what lies higher is refused without a request', async ({ app, control, page }) => {
    await app.openAt('812', 'MyRewardScreen');
    await button(page, /^Tulis post di Feed/).click();
    await expect(app.screen('TimelineScreen')).toBeVisible();
    await app.phone('back');
    await claimOf(page, 'Paket merchandise Velumo').click();
    await expect(page.getByText(/^You’re not there yet/)).toBeVisible();
    await button(page, 'Get My Stars').click();
    expect(await control.requests(CHECK)).toEqual([]);
    // Nothing in the app claims a badge.
    await claimOf(page, 'Lencana Pro di profilmu').click();
    await expect(text(page, 'Your badge shows on your profile by itself')).toBeVisible();
    await button(page, 'Get My Stars').click();

    await claimOf(page, 'Akses gratis satu album podcast').click();
    await expect(button(page, 'Next')).toBeDisabled();
    await page.getByRole('checkbox', { name: /Ruang Tengah/ }).click();
    await button(page, 'Next').click();
    await button(page, 'Get Free Access').click();
    await expect(app.screen('VelucastDetail')).toBeVisible();
    expect((await control.requests(CLAIM))[0]?.body).toMatchObject({ id_user: '812', type: 'PRO', feature: 'vl_play', id_ads: '2801' });
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();

    await app.goTo('MyRewardScreen');
    await claimOf(page, 'Akses gratis satu album podcast').click();
    await expect(text(page, 'You have already claimed this reward')).toBeVisible();
  });

  test('a session’s registration has the ticket', async ({ app, control, page }) => {
    await openAsLegend(app, control);
    await claimOf(page, 'Tiket gratis Velumo Connect').click();
    await page.getByRole('checkbox').first().click();
    await button(page, 'Next').click();
    await control.answer({ path: CLAIM, refuse: { code: 500, message: 'Kursinya baru saja habis' } });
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

  test('an answer that comes after the member has gone on calls nobody back', async ({ app, control, page }) => {
    await openAsLegend(app, control);
    const answerCheck = await delayResponses(page, /gamification\/check_claim/, 1);
    await claimOf(page, 'Akses gratis satu album podcast').click();
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();
    await expect.poll(() => control.requests(CHECK)).toHaveLength(1);
    await answerCheck();

    await app.goTo('MyRewardScreen');
    await claimOf(page, 'Akses gratis satu album podcast').click();
    await page.getByRole('checkbox').first().click();
    await button(page, 'Next').click();
    const answerClaim = await delayResponses(page, /gamification\/claim/, 1);
    await button(page, 'Get Free Access').click();
    await app.goTo('InviteFriendsScreen');
    await expect.poll(() => control.requests(CLAIM)).toHaveLength(1);
    await answerClaim();
    await expect(app.screen('ClaimAlbumList')).toHaveCount(0);
    await expect(app.screen('InviteFriendsScreen')).toBeVisible();
    await app.phone('back');
    await expect(app.screen('MyRewardScreen')).toBeVisible();
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();
  });

  test('a claim whose answer was lost is called claimed, not refused', async ({ app, control, page }) => {
    await openAsLegend(app, control);
    await claimOf(page, 'Akses gratis satu album podcast').click();
    await page.getByRole('checkbox').first().click();
    await dropResponses(page, /gamification\/claim/);
    await button(page, 'Next').click();
    await button(page, 'Get Free Access').click();
    await closeAlert(page);
    await button(page, 'Next').click();
    await button(page, 'Get Free Access').click();
    await expect(text(page, 'Already claimed')).toBeVisible();
    await expect(text(page, 'Sorry')).toHaveCount(0);
    await button(page, 'Back to My Rewards').click();
    await expect(app.screen('MyRewardScreen')).toBeVisible();
  });

  test('a prize is sent to an address that survives a lost answer', async ({ app, control, page }) => {
    const id_user = await openAsLegend(app, control);
    await claimOf(page, 'Paket merchandise Velumo').click();
    await page.getByPlaceholder('Enter Full Name for Delivery').fill('Ratna Kencana');
    await page.getByPlaceholder(/^Ex: /).fill('0812 3456 7890');
    await page.getByPlaceholder('Enter Address for Delivery').fill('Jalan Anggrek 3, Malang');
    await control.answer({ path: CLAIM, drop: true });
    await button(page, 'Continue').click();
    await button(page, 'Yes').click();
    await closeAlert(page);
    await expect(page.getByPlaceholder('Enter Address for Delivery')).toHaveValue('Jalan Anggrek 3, Malang');
    await button(page, 'Continue').click();
    await button(page, 'Yes').click();
    await expect(text(page, 'Thank you')).toBeVisible();
    expect((await control.requests(CLAIM))[1]?.body).toMatchObject({ id_user, whatsapp: '081234567890', address: 'Jalan Anggrek 3, Malang' });
    await button(page, 'Okay, Got it').click();
    await expect(app.screen('ExploreScreen')).toBeVisible();
  });
});
