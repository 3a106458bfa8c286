import type { Page } from '@playwright/test';

import type { PremiumPackage } from '../core/api/records/settingValues';

import { expect, delayResponses, dropResponses, test } from './fixtures';
import { button, closeAlert, answerDuplicateDialog, requestBodies, text } from './page';

/** Finds the payment page, which the app shows in a frame. */
const paymentPage = (page: Page) => page.frameLocator('iframe');

const ORDER = '/v1/payment/premium_user';
const CHECK = '/v1/voucher/detail';
const PRO = { package: 'Pro', package_count: 3 };

const code = (page: Page) => page.getByPlaceholder('Tulis kode vouchermu');

async function useVoucher(page: Page, typed: string) {
  await code(page).fill(typed);
  await button(page, 'Pakai').click();
}

test('the place where the membership offer was opened is logged, and a voucher reduces the price', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'TimelineScreen');
  await button(page, 'Jadi member Premium').click();
  await button(page, /^PRO/).click();
  expect(await control.requests('/v1/log/premium_screen')).toMatchObject([
    { body: { id_user: '812', previous_screen: 'timeline' } },
  ]);

  await expect(page.getByRole('radio', { name: /1 Bulan/ })).toBeChecked();
  await useVoucher(page, 'hemat15 ');
  await expect(text(page, 'Voucher (diskon 15%)')).toBeVisible();
  await expect(text(page, 'IDR 50.150')).toBeVisible();
  await expect(text(page, 'Voucher kamu telah aktif')).toBeVisible();
  await code(page).fill('HEMAT15X');
  await expect(text(page, 'IDR 50.150')).toHaveCount(0);
  await expect(text(page, /Voucher \(diskon|telah aktif/)).toHaveCount(0);
});

test('a voucher is refused for another duration, and only the newest check counts', async ({ app, page }) => {
  await app.openAt('812', 'MembershipDurationScreen', PRO);
  await page.getByRole('radio', { name: /12 Bulan/ }).click();
  await useVoucher(page, 'TAHUNAN20');
  await expect(text(page, 'IDR 439.200')).toBeVisible();
  await page.getByRole('radio', { name: /1 Bulan/ }).click();
  await expect(text(page, 'Voucher tidak dapat digunakan')).toBeVisible();
  await button(page, 'Ubah Pembelian').click();
  await expect(code(page)).toHaveValue('');
  await expect(text(page, 'IDR 59.000')).toHaveCount(2);

  const release = await delayResponses(page, /voucher_code=HEMAT15/, 1);
  await useVoucher(page, 'HEMAT15');
  await expect(button(page, 'Pilih Metode Pembayaran')).toBeDisabled();
  await useVoucher(page, 'SALAH');
  await button(page, 'Ulangi').click();
  await release();
  await expect(button(page, 'Pilih Metode Pembayaran')).toBeEnabled();
  await expect(text(page, /Voucher \(diskon/)).toHaveCount(0);
});

test("a voucher that couldn't be checked for another duration can be checked again", async ({ app, control, page }) => {
  await app.openAt('812', 'MembershipDurationScreen', PRO);
  await useVoucher(page, 'HEMAT15');
  await expect(text(page, 'IDR 50.150')).toBeVisible();
  await control.mock({ path: CHECK, drop: true });
  await page.getByRole('radio', { name: /12 Bulan/ }).click();
  await closeAlert(page);
  await expect(text(page, 'IDR 466.650')).toBeVisible();
  await button(page, 'Pakai').click();
  await button(page, 'Pilih Metode Pembayaran').click();
  await button(page, 'GoPay').click();
  await expect(paymentPage(page).getByText('Rp466.650')).toBeVisible();
});

test('a refused or lost order can be sent again, and is then paid on the payment page', async ({ app, control, page }) => {
  await app.openAt('812', 'TimelineScreen');
  await expect(button(page, 'Jadi member Premium')).toBeVisible();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(button(page, 'Premium')).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).click();
  await app.goTo('MembershipDurationScreen', PRO);
  await button(page, 'Pilih Metode Pembayaran').click();
  await control.mock({ path: ORDER, refuse: { code: 500, message: 'Bank sedang tutup' } });
  await button(page, 'GoPay').click();
  await closeAlert(page, 'Bank sedang tutup');
  await control.mock({ path: ORDER, drop: true });
  await button(page, 'GoPay').click();
  await closeAlert(page);
  await expect(app.screen('PaymentMethodScreen')).toBeVisible();

  const release = await delayResponses(page, /payment\/premium_user/);
  await button(page, 'PERMATA_VA').dblclick();
  // While the order is being sent, the back button must do nothing. Otherwise, the member could order a second time.
  await app.phone('back');
  await expect(app.screen('PaymentMethodScreen')).toBeVisible();
  await release();
  await expect(paymentPage(page).getByText('Rp59.000')).toBeVisible();
  await expect.poll(async () => (await control.telemetry()).events).toContainEqual({ name: 'PaymentWebView', user: '812' });
  const orders = await control.requests(ORDER);
  expect(orders).toHaveLength(3);
  expect(orders[2]?.body).toEqual({
    package_type: 'Pro',
    token_voucher: null,
    duration: '1 bulan',
    id_user: '812',
    payment_channel: 'permata_va',
  });

  await app.phone('back');
  await expect(text(page, 'Pembayaran Belum Selesai')).toBeVisible();
  await button(page, 'Lanjutkan Pembayaran').click();
  await paymentPage(page).getByRole('button', { name: 'Bayar Sekarang' }).click();
  await expect(text(page, 'Pembayaran Berhasil')).toBeVisible();
  await expect(app.screen('PaymentHistory')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('SettingScreen')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ProfileScreen').filter({ visible: true })).toBeVisible();
  // Both tabs were opened before the purchase and offered a membership. Now they show the new status, without a restart.
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(button(page, 'Premium Membership')).toBeVisible();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(button(page, 'Edit Profile')).toBeVisible();
  await expect(button(page, 'Premium')).toBeHidden();
});

test('an order whose response was lost is found, and a second one needs a confirmation', async ({ app, control, page }) => {
  await app.openAt('812', 'PaymentMethodScreen', {
    payment_type: 'membership',
    body: { package_type: 'Pro', duration: '1 bulan' },
  });
  await dropResponses(page, /payment\/premium_user/, 2);
  await button(page, 'GoPay').click();
  await closeAlert(page);
  await button(page, 'BCA Virtual Account').click();
  await answerDuplicateDialog(page, 'Premium Pro 1 bulan', 'Kirim lagi');
  // The response to the second order was lost, too. So the app asks again.
  await closeAlert(page);
  await button(page, 'BCA Virtual Account').click();
  await answerDuplicateDialog(page, 'Premium Pro 1 bulan', 'Tidak usah');
  await expect(paymentPage(page).getByText('Rp59.000')).toBeVisible();
  expect(await control.requests(ORDER)).toHaveLength(2);
});

test('a voucher for the full price makes the choice of a payment method unnecessary', async ({ app, control, page }) => {
  await app.openAt('812', 'MembershipDurationScreen', PRO);
  await useVoucher(page, 'GRATIS100');
  await control.mock({ path: ORDER, refuse: { code: 500, message: 'Coba sebentar lagi' } });
  await button(page, 'Daftar Premium').click();
  await closeAlert(page);
  await expect(app.screen('MembershipDurationScreen')).toBeVisible();
  await button(page, 'Daftar Premium').click();
  await expect(app.screen('ProfileScreen')).toBeVisible();
  const [, order] = await control.requests(ORDER);
  expect(order?.body).toMatchObject({ payment_channel: null, token_voucher: expect.any(String) });
});

test('an unpaid order opens its payment page, and an order without a payment page opens the list of orders', async ({
  app,
  control,
  page,
}) => {
  await control.mock({ path: '/v1/payment/list', drop: true });
  await app.openAt('813', 'PaymentHistory');
  await button(page, 'Coba lagi').click();
  await expect(text(page, 'Pembayaran Berhasil')).toHaveCount(2);
  await expect(text(page, 'Pembayaran Gagal')).toHaveCount(1);
  await expect(text(page, /^Batas pembayaran: \d\d\/\d\d\/\d{4} \| \d\d:\d\d$/)).toHaveCount(1);
  await expect(button(page, /^Order ID/)).toHaveCount(1);
  await button(page, /Menunggu Pembayaran/).click();
  await expect(paymentPage(page).getByText('Rp269.000')).toBeVisible();
  // A spinner covers the page until the next page has loaded. A failed payment doesn't close the payment page.
  const spinner = app.screen('PaymentWebView').getByRole('progressbar');
  await expect(spinner).toHaveCount(0);
  const release = await delayResponses(page, /payment\/gateway/);
  await paymentPage(page).getByRole('button', { name: 'Gagalkan pembayaran' }).click();
  await expect(spinner).toBeVisible();
  await release();
  await expect(paymentPage(page).getByText('Pembayaran gagal')).toBeVisible();
  await expect(spinner).toHaveCount(0);
  await button(page, 'Kembali').last().click();
  await button(page, 'Keluar').click();
  await expect(text(page, 'Pembayaran Gagal')).toHaveCount(2);

  await control.mock({ path: ORDER, body: { code: 200, result: {} } });
  await app.goTo('PaymentMethodScreen', { payment_type: 'membership', body: { package_type: 'Pro', duration: '1 bulan' } });
  await button(page, 'GoPay').click();
  await expect(app.screen('PaymentMethodScreen')).toHaveCount(0);
  await expect(app.screen('PaymentHistory')).toBeVisible();
  await expect(app.screen('PaymentWebView')).toHaveCount(0);
});

test('an order for a live session contains the entries of its form', async ({ app, control, page }) => {
  const body = { id_user: '812', id_ads: '2701', whatsapp: '0812', full_name: 'Raka', email: 'raka@velumo.test' };
  await app.openAt('812', 'PaymentMethodScreen', { payment_type: 'join_session', body });
  await button(page, 'GoPay').click();
  await expect(app.screen('PaymentWebView')).toBeVisible();
  expect(await control.requests('/v2/ads/join_session')).toMatchObject([{ body: { ...body, payment_channel: 'gopay' } }]);
});

test('the old purchase screens charge the price that they show, and Maestro includes a ticket', async ({
  app,
  control,
  page,
}) => {
  await app.openAs('812', '/premium');
  await button(page, 'See Premium Member Benefits').click();
  await expect(button(page, 'Choose Basic Plan')).toBeVisible();
  await page.getByText('MAESTRO Limited Offer').scrollIntoViewIfNeeded();
  await button(page, 'Choose Maestro Plan').click();

  const field = page.getByPlaceholder('Enter voucher code');
  await field.fill('HEMAT15');
  await button(page, 'APPLY').click();
  await expect(text(page, 'IDR 269000')).toBeVisible();
  await expect(text(page, 'Disc. 15%')).toBeVisible();
  await expect(text(page, 'IDR 228.650')).toBeVisible();
  // The service can refuse a voucher in two ways: the response contains an error code, or the status `failed`.
  await control.mock({
    path: CHECK,
    query: { voucher_code: 'LAMA' },
    body: { code: 200, status: 'failed', result: null },
  });
  for (const wrong of ['SALAH', 'LAMA']) {
    await field.fill(wrong);
    await button(page, 'APPLY').click();
    await closeAlert(page);
    await expect(field).toHaveValue(wrong);
    await expect(text(page, 'IDR 228.650')).toBeVisible();
    await expect(text(page, 'Disc. 15%')).toBeVisible();
  }

  // The voucher stays applied when another package is chosen.
  await button(page, 'CHANGE').click();
  await app.screen('PackageScreen').getByText('PRO', { exact: true }).scrollIntoViewIfNeeded();
  await button(page, 'Choose Pro Plan').click();
  await expect(text(page, 'IDR 135.150')).toBeVisible();
  const checks = await control.requests(CHECK);
  expect(checks.map(({ query }) => query.premium_type)).toEqual(['Maestro', 'Maestro', 'Maestro']);
  await button(page, 'CHANGE').click();
  await app.screen('PackageScreen').getByText('MAESTRO Limited Offer').scrollIntoViewIfNeeded();
  await button(page, 'Choose Maestro Plan').click();
  await expect(text(page, 'IDR 228.650')).toBeVisible();

  await button(page, 'PROCEED TO PAYMENT').click();
  await expect(paymentPage(page).getByText('Rp228.650')).toBeVisible();
  await paymentPage(page).getByRole('button', { name: 'Bayar Sekarang' }).click();
  await expect(text(page, 'Welcome to the Club!')).toBeVisible();
  // The URL of the payment page identifies the buyer, so it must not appear in error reports or analytics events.
  expect(JSON.stringify(await control.telemetry())).not.toMatch(/vtweb|velumo\.test/);
  await button(page, 'Check My Voucher').click();
  await expect(app.screen('VoucherListScreen')).toBeVisible();
  const tickets = await fetch(`${control.url}/v1/voucher/user?id_user=812`).then((response) => response.json());
  expect(tickets.result).toHaveLength(3);
});

test('a member who still has to transfer the money sees the unpaid order instead of a welcome', async ({ app, page }) => {
  await app.openAt('812', 'PromoteUser4', { artistData: { voucher_code: null, quantity: 1, type: 'pro', paymentStatus: 'new' } });
  await paymentPage(page).getByRole('button', { name: 'Transfer nanti' }).click();
  await expect(button(page, /Premium Pro 1 bulan[^]*Menunggu Pembayaran[^]*Batas pembayaran/)).toBeVisible();
  await expect(app.screen('FinishScreen')).toHaveCount(0);
});

test('guests can see the membership offer, but must sign in to buy', async ({ app, control, page }) => {
  await control.mock({ path: '/v1/users/premium_membership', refuse: { code: 500, message: 'Sebentar lagi' } });
  await app.openAt(null, 'MembershipScreen', { paymentSource: 'Song Popup' });
  await expect(text(page, 'Sebentar lagi')).toBeVisible();
  expect(await control.requests('/v1/log/premium_screen')).toEqual([]);
  await button(page, 'Coba lagi').click();
  await button(page, /^PRO/).click();
  await expect(app.screen('LoginScreen')).toBeVisible();
  expect(await control.requests('/v1/log/premium_screen')).toMatchObject([{ body: { previous_screen: 'Song Popup' } }]);
});

test('nothing can be bought until a package is chosen', async ({ app, control, page }) => {
  await app.openAt('812', 'PromoteUser3');
  await expect(button(page, 'PROCEED TO PAYMENT')).toBeDisabled();
  await button(page, 'CHANGE').click();
  await button(page, 'Choose Basic Plan').click();
  await expect(text(page, 'IDR 79.000')).toBeVisible();
  const prices = await control.requests('/v1/settings/detail');
  expect(prices.flatMap(({ query }) => query.package ?? [])).toEqual(['basic']);
  await button(page, 'PROCEED TO PAYMENT').click();
  await paymentPage(page).getByRole('button', { name: 'Bayar Sekarang' }).click();
  await button(page, 'Go to Profile').click();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('FinishScreen')).toHaveCount(0);
});

test("a payment can finish even if the app isn't allowed to read the payment page", async ({ app, page }) => {
  // Remove `allow-same-origin` from the frame, so that the app can't read the payment page. The same happens if the app and
  // the service run on different ports.
  await page.addInitScript(() => {
    const setAttribute = Element.prototype.setAttribute;
    Element.prototype.setAttribute = function (name, value) {
      setAttribute.call(this, name, name === 'sandbox' ? value.replace('allow-same-origin', '') : value);
    };
  });
  await app.openAt('813', 'PaymentHistory');
  await button(page, /Menunggu Pembayaran/).click();
  await paymentPage(page).getByRole('button', { name: 'Bayar Sekarang' }).click();
  await expect(app.screen('PaymentWebView')).toHaveCount(0);
  await expect(text(page, 'Pembayaran Berhasil')).toHaveCount(3);
});

test('the list of orders shows a payment that arrives while the list is open', async ({ app, control, page }) => {
  await app.openAt('813', 'PaymentHistory');
  const unpaid = button(page, /Menunggu Pembayaran/);
  const [, id = ''] = /Order ID (\S+)/.exec(await unpaid.innerText()) ?? [];
  await page.request.post(`${control.url}/payment/gateway?order_id=${id}`, { form: { result: 'paid' } });
  // The service has sent this event, too. But the app may not have been connected yet, so repeat the event.
  await expect
    .poll(async () => {
      await control.emit('813', 'refresh_profile', {});
      return text(page, 'Pembayaran Berhasil').count();
    })
    .toBe(3);
});

const sold = (name: string): PremiumPackage => ({
  package_name: name,
  price: 99000,
  currency_price: 'IDR',
  benefit: [
    { name: 'Kolaborasi', icon: '' },
    { name: 'Velumo Connect', icon: '' },
  ],
});

test('no screen sells a membership on iOS', async ({ app, control, page }) => {
  const { id_user: idUser } = await control.member('maestro offer');
  await app.openAs(idUser, '/?os=ios');
  await button(page, 'Buka penawaran').click();
  await expect(app.screen('PromoteUser3')).toBeVisible();
  await expect(text(page, 'Information')).toBeVisible();
  await expect(text(page, 'Pilihan Paket')).toBeVisible();
  // Only the log of `MembershipScreen` contains `id_ads`. So the check below fails if the popup also sends a log.
  const source = { id_user: idUser, previous_screen: 'Popup Maestro', id_ads: null };
  await expect.poll(() => requestBodies(control, '/v1/log/premium_screen')).toEqual([source]);
  const forSale = page.getByText(/IDR|Upgrade|BEST DEAL/);
  await expect(forSale).toHaveCount(0);
  await expect(button(page, /^PRO/)).toHaveCount(0);

  await app.goTo('MembershipDurationScreen', PRO);
  await expect(text(page, 'Information')).toHaveCount(2);
  await app.goTo('PromoteUser2', { selectedPackage: sold('Maestro') });
  await expect(page.getByText('Unfortunately, you cannot upgrade your membership directly on our apps')).toBeVisible();
  await app.goTo('SubscriptionScreen');
  await expect(text(page, 'Try Our Premium Membership')).toBeVisible();
  await expect(button(page, /Renew|Upgrade/)).toHaveCount(0);
  await expect(forSale).toHaveCount(0);
});
