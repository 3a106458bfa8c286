import type { Page } from '@playwright/test';

import { expect, delayResponses, dropResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { button, closeAlert } from './page';

const JOIN = '/v2/ads/join_session';
const CHECK = '/v1/voucher/detail';

async function fillIn(page: Page) {
  await page.getByLabel('Nama Lengkap').fill('Raka Pratama');
  await page.getByLabel('Nomor Whatsapp').fill('0812 3456 7890');
}

/**
 * Opens a voucher, chooses a session that accepts it, and fills in the registration form. If `isFromTab` is true, opens the
 * voucher from the notification tab, as members do.
 */
async function registerWithTicket(page: Page, app: App, isFromTab = false) {
  // Open the notification screen first. After the registration for the session, the app must return to this screen and select
  // its activities tab.
  await app.openAt('812', 'NotificationScreen');
  if (isFromTab) {
    await button(page, 'My Voucher').click();
    await page.getByText('Tiket Velumo Connect', { exact: true }).click();
  } else await app.goTo('VoucherDetailScreen', { id_voucher_code: '611' });
  await expect(app.screen('VoucherDetailScreen').getByText('Tiket Velumo Connect', { exact: true })).toBeVisible();
  await button(page, 'Gunakan Sekarang').click();
  const hub = app.screen('VelumeetScreen');
  await expect(hub.getByText('Kontrak dan royalti tanpa takut')).toBeVisible();
  // A voucher can't pay for past sessions or for sessions with their own registration page. So they must not be listed.
  await expect(hub.getByText('Vokal tradisi untuk musik masa kini')).toHaveCount(0);
  await expect(hub.getByText('Sesi sebelumnya')).toHaveCount(0);
  await hub.getByText('Mixing vokal yang hangat').click();
  await button(page, 'Pilih Sesi').click();
  await fillIn(page);
  return hub;
}

test('guests can read both tabs, but must sign in for anything else', async ({ app, page }) => {
  await app.openAt(null, 'VelumeetScreen');
  const hub = app.screen('VelumeetScreen');
  await expect(hub.getByText('Belajar langsung dari pelaku industri musik')).toBeVisible();
  await expect(hub.getByText('Mixing vokal yang hangat')).toBeVisible();
  await page.getByRole('tab', { name: 'PEMBICARA' }).click();
  await hub.getByText('Wulan Safitri').click();
  await expect(app.screen('LoginScreen')).toBeVisible();
  await app.phone('back');
  await button(page, 'Opsi lainnya').click();
  await expect(app.screen('LoginScreen')).toBeVisible();
  await app.phone('back');
  await page.getByRole('tab', { name: 'SESI' }).click();
  await hub.getByText('Mixing vokal yang hangat').click();
  await expect(app.screen('LoginScreen')).toBeVisible();
});

test('the button on the page about the feature goes back to the open list of sessions', async ({ app, page }) => {
  await app.openAt('812', 'VelumeetScreen');
  await button(page, 'Opsi lainnya').click();
  await page.getByText('Tentang Velumo Connect').click();
  await button(page, 'Jelajahi Velumo Connect').click();
  await expect(app.screen('AboutFeatureScreen')).toHaveCount(0);
  await expect(app.screen('VelumeetScreen')).toHaveCount(1);
});

test('a list that fails offers a retry, and an empty one says that there are no sessions', async ({ app, control, page }) => {
  await control.mock({
    path: '/v1/ads',
    query: { category: 'vm_session', status: 'active' },
    refuse: { code: 500, message: 'Ads is empty' },
  });
  await control.mock({
    path: '/v1/ads',
    query: { category: 'vm_session', status: 'expired' },
    refuse: { code: 500, message: 'Ads is empty' },
  });
  await control.mock({ path: '/v1/ads', query: { category: 'vm_speaker' }, drop: true });
  await app.openAt('813', 'VelumeetScreen');
  await expect(page.getByText(/belum ada\s+Sesi yang tersedia/)).toBeVisible();
  await expect(page.getByText('Sesi sebelumnya')).toHaveCount(0);
  // Opening the screen loads each list only once.
  expect(
    await control.requests('/v1/ads').then((all) => all.filter(({ query }) => query.category === 'vm_speaker')),
  ).toHaveLength(1);
  await page.getByRole('tab', { name: 'PEMBICARA' }).click();
  await button(page, /Coba lagi/).click();
  await expect(app.screen('VelumeetScreen').getByText('Wulan Safitri')).toBeVisible();
});

test("a voucher reduces the price, and going back from the payment keeps the form's entries", async ({ app, control, page }) => {
  await app.openAt('813', 'SessionDetail', { id_ads: '2701' });
  await expect(page.getByText('10+ tiket tersedia')).toBeVisible();
  await button(page, 'Daftar').click();
  const pay = button(page, 'Pilih Metode Pembayaran');
  await expect(pay).toBeDisabled();
  await page.getByLabel('Nomor Whatsapp').fill('12345');
  await expect(page.getByText('Enter valid whatsapp number')).toBeVisible();
  await fillIn(page);

  const code = page.getByPlaceholder('Tulis kode vouchermu');
  await code.fill('SALAH');
  await button(page, 'Pakai').click();
  await expect(page.getByText('Your voucher is invalid')).toBeVisible();
  await button(page, 'Remove').click();
  await control.mock({ path: CHECK, drop: true });
  await code.fill('CONNECT50');
  await button(page, 'Pakai').click();
  await closeAlert(page);
  await button(page, 'Pakai').click();
  await expect(page.getByText('Your voucher is valid')).toBeVisible();
  await expect(page.getByText('-25.000')).toBeVisible();
  await expect(page.getByText('IDR 25.000', { exact: true })).toBeVisible();
  await expect(page.getByText('Kamu hemat IDR 75.000 (75%) dari pembelian ini')).toBeVisible();

  await pay.click();
  await expect(app.screen('PaymentMethodScreen')).toBeVisible();
  await app.phone('back');
  await expect(page.getByLabel('Nama Lengkap')).toHaveValue('Raka Pratama');
  await expect(page.getByText('-25.000')).toBeVisible();
  await pay.click();
  await button(page, 'GoPay').click();
  await expect(app.screen('PaymentWebView')).toBeVisible();
  const [order] = await control.requests(JOIN);
  expect(order?.body).toMatchObject({ whatsapp: '081234567890', token_voucher: '603-813', payment_channel: 'gopay' });
  expect(order?.body).not.toHaveProperty('feature');
});

test("a ticket can only be used for one session, and the session's link isn't available yet", async ({ app, control, page }) => {
  const hub = await registerWithTicket(page, app);
  await expect(page.getByText('Voucher kamu telah aktif untuk pendaftaran sesi ini')).toBeVisible();
  // The app requests the value of the voucher first, so that the member sees the price before ordering.
  await expect(page.getByText('FREE ACCESS')).toBeVisible();
  await button(page, 'Ikuti Sesi').dblclick();
  await expect(app.screen('NotificationScreen')).toBeVisible();
  await expect(page.getByRole('tab', { name: /^ACTIVITIES/ })).toHaveAttribute('aria-selected', 'true');
  expect(await control.requests(CHECK)).toHaveLength(2);
  expect(await control.requests(JOIN)).toMatchObject([
    { body: { payment_channel: null, token_voucher: '611-812', id_ads: '2701' } },
  ]);
  await expect(hub).toHaveCount(0);

  await app.goTo('VelumeetScreen');
  await expect(app.screen('VelumeetScreen').getByText('Sesi tersedia')).toBeVisible();
  await app.goTo('SessionDetail', { id_ads: '2701' });
  await expect(page.getByText('Belum tersedia')).toBeVisible();
  await expect(button(page, 'Copy')).toBeDisabled();
  await app.goTo('VoucherListScreen');
  await expect(page.getByText('Tiket hemat Maestro')).toBeVisible();
  await expect(app.screen('VoucherListScreen').getByText('Tiket Velumo Connect')).toHaveCount(0);
});

test('a registration that fails keeps its entries and the ticket', async ({ app, control, page }) => {
  // The voucher stays active even if its value can't be loaded.
  await control.mock({ path: CHECK, drop: true });
  await registerWithTicket(page, app, true);
  await closeAlert(page);
  await expect(page.getByText('Voucher kamu telah aktif untuk pendaftaran sesi ini')).toBeVisible();
  await expect(page.getByText(/NaN|Total pembayaran|Kamu hemat/)).toHaveCount(0);
  await control.mock({ path: JOIN, refuse: { code: 500, message: 'Full booked' } });
  await button(page, 'Ikuti Sesi').click();
  await closeAlert(page, 'Full booked');
  await control.mock({ path: JOIN, drop: true });
  await button(page, 'Ikuti Sesi').click();
  await closeAlert(page);
  await expect(page.getByLabel('Nama Lengkap')).toHaveValue('Raka Pratama');

  await app.phone('back');
  await expect(page.getByText('Proses pendaftaran kamu belum selesai.')).toBeVisible();
  await button(page, 'Lanjutkan').click();
  // For a free ticket, the app must ignore a URL in `redirect_payment`.
  await control.mock({ path: JOIN, body: { code: 200, result: { redirect_payment: `${control.url}/payment/gateway` } } });
  await button(page, 'Ikuti Sesi').click();
  await expect(app.screen('NotificationScreen')).toBeVisible();
  await expect(page.getByRole('tab', { name: /^ACTIVITIES/ })).toHaveAttribute('aria-selected', 'true');
});

test("a member isn't registered twice if the response is lost", async ({ app, control, page }) => {
  await app.openAt('812', 'SessionRegisterForm', { id_ads: '2701' });
  await button(page, 'Use Voucher').click();
  await expect(page.getByText('FREE ACCESS')).toBeVisible();
  await fillIn(page);
  await dropResponses(page, /join_session/);
  await button(page, 'Daftar Sesi Ini').click();
  await closeAlert(page);
  await button(page, 'Daftar Sesi Ini').click();
  await closeAlert(page, 'You have already joined this session');
  await expect(app.screen('PaymentMethodScreen')).toHaveCount(0);
});

test('a ticket that has become invalid stops the order instead of charging the full price', async ({ app, control, page }) => {
  await registerWithTicket(page, app);
  await expect(page.getByText('FREE ACCESS')).toBeVisible();
  await control.mock({ path: CHECK, refuse: { code: 500, message: 'Voucher cannot be used' } });
  await control.mock({ path: JOIN, refuse: { code: 500, message: 'Voucher cannot be used' } });
  await button(page, 'Ikuti Sesi').click();
  await closeAlert(page, 'Voucher cannot be used');
  await expect(app.screen('PaymentMethodScreen')).toHaveCount(0);
});

test('a ticket that is refused when the form opens is no longer shown as valid', async ({ app, control, page }) => {
  await control.mock({ path: CHECK, refuse: { code: 500, message: 'Voucher cannot be used' } });
  await registerWithTicket(page, app);
  await expect(page.getByText('Your voucher is invalid')).toBeVisible();
  await expect(button(page, 'Pilih Metode Pembayaran')).toBeEnabled();
});

test("a member who leaves during the voucher check isn't taken to the payment", async ({ app, page }) => {
  await app.openAt('813', 'SessionRegisterForm', { id_ads: '2701' });
  await fillIn(page);
  await page.getByPlaceholder('Tulis kode vouchermu').fill('CONNECT50');
  await button(page, 'Pakai').click();
  await expect(page.getByText('Your voucher is valid')).toBeVisible();
  const releaseCheck = await delayResponses(page, /voucher\/detail/);
  await button(page, 'Pilih Metode Pembayaran').click();
  await app.phone('back');
  await button(page, 'Batalkan').click();
  await expect(app.screen('SessionRegisterForm')).toHaveCount(0);
  await releaseCheck();
  // Load another screen before the last check. Otherwise, that check could pass too early, and miss a payment
  // screen that opens by mistake.
  await app.goTo('VoucherListScreen');
  await expect(page.getByText('Belum ada Voucher')).toBeVisible();
  await expect(app.screen('PaymentMethodScreen')).toHaveCount(0);
});

test("a registration can't be left while it is being sent", async ({ app, control, page }) => {
  await registerWithTicket(page, app);
  const release = await delayResponses(page, /join_session/);
  await button(page, 'Ikuti Sesi').click();
  await expect.poll(() => control.requests(JOIN)).toHaveLength(1);
  await app.phone('back');
  await expect(app.screen('SessionRegisterForm')).toBeVisible();
  await release();
  await expect(app.screen('NotificationScreen')).toBeVisible();
});

test('a member who has vouchers is offered the first one that is valid for sessions', async ({ app, control, page }) => {
  const vouchers = [
    { voucher_code: 'VL613', voucher_category: 'free_trial' },
    { voucher_code: 'VL611', voucher_category: 'velumo_connect' },
  ];
  await control.mock({ path: '/v1/voucher/user', body: { code: 200, result: vouchers } });
  await app.openAt('812', 'SessionRegisterForm', { id_ads: '2701' });
  await button(page, 'Use Voucher').click();
  await expect(page.getByText('Your voucher is valid')).toBeVisible();
  await expect(page.getByText('FREE ACCESS')).toBeVisible();
});

test('the link of a joined session can be copied, and a past session requested again', async ({
  app,
  context,
  control,
  page,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.openAt('812', 'SessionDetail', { id_ads: '2709' });
  await expect(page.getByText('Cek emailmu untuk info lengkap sesi ini')).toBeVisible();
  await button(page, 'Copy').click();
  await expect(button(page, 'Copied')).toBeDisabled();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('https://webinar.example.com/j/88213004');
  await expect(button(page, 'Copy')).toBeEnabled();

  await app.goTo('SessionDetail', { id_ads: '2707' });
  const request = button(page, 'Request sesi ini');
  await control.mock({ path: '/v1/log/activity', query: { type: 'session_request' }, drop: true });
  await request.click();
  await closeAlert(page);
  await request.click();
  await expect(page.getByText('Request terkirim')).toBeVisible();
  await button(page, 'Cari Sesi Lagi').click();
  await app.goTo('SessionDetail', { id_ads: '2707' });
  await expect(request).toBeDisabled();
});

const UNSAFE =
  '<p>Kata pertama</p><script>window.hacked = 1</script><img src="x" onerror="window.hacked = 1"><a href="javascript:window.hacked = 1">tautan</a>';

async function changedDetail(control: Control, id_ads: string, change: object) {
  const response = await fetch(`${control.url}/v1/ads/detail?id_ads=${id_ads}&id_user=813`).then((response) => response.json());
  await control.mock({
    path: '/v1/ads/detail',
    query: { id_ads },
    times: 0,
    body: { ...response, result: { ...response.result, ...change } },
  });
}

test('back returns step by step from a session to its speaker and to the session before', async ({ app, control, page }) => {
  await changedDetail(control, '2701', { description: UNSAFE });
  await app.openAt('813', 'SessionDetail', { id_ads: '2701' });
  await expect(page.getByText('Kata pertama')).toBeVisible();
  await page.getByText('tautan').click();
  await expect(app.screen('BrowserScreenNoTab')).toHaveCount(0);
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false);

  await button(page, 'Galih Nugroho Sound Engineer').click();
  const speaker = app.screen('SpeakerDetail');
  await expect(speaker.getByText('Karya Galih Nugroho:')).toBeVisible();
  await speaker.getByText('Mixing vokal yang hangat').click();
  await expect(speaker).toBeHidden();
  await expect(app.screen('SessionDetail')).toHaveCount(2);
  await app.phone('back');
  await expect(speaker).toBeVisible();
  await app.phone('back');
  await expect(page.getByText('Kata pertama')).toBeVisible();
  await expect(speaker).toHaveCount(0);
});

test('a deleted session shows a message, and one with its own registration page opens that page', async ({
  app,
  control,
  page,
}) => {
  // An empty response doesn't mean that the session is gone, so the app offers a retry.
  await control.mock({ path: '/v1/ads/detail', body: { code: 200, result: {} } });
  await app.openAt('813', 'SessionRegisterForm', { id_ads: '2701' });
  await button(page, 'Coba lagi').click();
  await expect(page.getByText('IDR 50.000', { exact: true })).toBeVisible();
  await app.openAt('813', 'SessionDetail', { id_ads: '2799' });
  await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
  await button(page, 'Kembali').last().click();
  await app.goTo('SessionDetail', { id_ads: '2705' });
  await button(page, 'Daftar').click();
  await expect(app.screen('BrowserScreenNoTab')).toBeVisible();

  // The session was deleted while another screen was open above its page.
  await control.mock({ path: '/v1/ads/detail', refuse: { code: 500, message: 'Ads is empty' } });
  await app.phone('back');
  await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
});

test('a link opens the list of its category', async ({ app, control, page }) => {
  // The page for speakers must also open if a speaker has no profession. It must not open the page for sessions.
  const { result } = await fetch(`${control.url}/v1/ads?status=active&category=vm_speaker`).then((response) => response.json());
  const speakers = result.map((speaker: object) => ({ ...speaker, profession: '' }));
  await control.mock({ path: '/v1/ads', query: { category: 'vm_speaker' }, body: { code: 200, result: speakers } });
  await app.openAs('813', '/sessions/speaker');
  await expect(page.getByRole('heading', { name: 'Speaker List' })).toBeVisible();
  await app.screen('VmListScreen').getByText('Wulan Safitri').click();
  await expect(page.getByText('Tentang Wulan Safitri:')).toBeVisible();
});

test('a proposed session keeps its entries between the steps and after a refusal', async ({ app, control, page }) => {
  await app.openAt('813', 'CreateSessionContentForm');
  const next = button(page, 'Next');
  await page.getByLabel('Judul').fill('Merekam gitar di kamar');
  await page.getByLabel('Poin materi yang dibawakan').fill('Mikrofon\nRuang\nKesabaran');
  await button(page, /Bulan/).click();
  await page.getByRole('textbox', { name: 'Pilih tanggal' }).fill('2030-03-01');
  await button(page, 'OK').click();
  await page.getByRole('radio', { name: 'Tim Velumo' }).click();
  await expect(next).toBeDisabled();
  await button(page, /^Harga Tiket/).click();
  await button(page, 'Rp 100.000').click();
  await expect(button(page, 'Kurangi')).toBeDisabled();
  await button(page, 'Tambah').dblclick();
  await next.click();

  await page.getByLabel('Nama lengkap').fill('Orang lain');
  await page.getByRole('checkbox', { name: 'Saya sendiri sebagai pembicara' }).click();
  await expect(page.getByLabel('Nama lengkap')).toHaveValue('Ayu Larasati');
  await page.getByLabel('Tentang pembicara').fill('Penyanyi dan penulis lagu');
  await page.getByText('+ Tambah link').click();
  await page.getByText('+ Tambah link').click();
  await page.getByRole('textbox', { name: 'Link portfolio #2' }).fill('https://velumo.test/ayu');
  await button(page, 'Hapus Link portfolio #1').click();
  await app.phone('back');
  await expect(page.getByLabel('Judul')).toHaveValue('Merekam gitar di kamar');
  await next.click();
  await expect(page.getByLabel('Tentang pembicara')).toHaveValue('Penyanyi dan penulis lagu');
  await expect(page.getByRole('textbox', { name: 'Link portfolio #1' })).toHaveValue('https://velumo.test/ayu');

  await control.mock({ path: '/v1/ads/create_session', refuse: { code: 500, message: 'Coba lagi nanti' } });
  await button(page, 'Finish').click();
  await closeAlert(page, 'Coba lagi nanti');
  await button(page, 'Finish').click();
  await expect(page.getByText('Draft sesi diterima')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('NotificationScreen')).toBeVisible();
  const sent = await control.requests('/v1/ads/create_session');
  expect(sent).toHaveLength(2);
  expect(sent[1]?.body).toMatchObject({
    price: '100.000',
    total_seats: 20,
    date_schedule: '03/2030',
    session_moderator: 'Tim Velumo',
    available_presentation: 0,
    speaker_name: 'Ayu Larasati',
    speaker_photo: expect.stringMatching(/^http/),
    portofolio: ['https://velumo.test/ayu'],
  });

  await app.goTo('CreateSessionContentForm');
  await expect(page.getByLabel('Judul')).toHaveValue('');
  await app.goTo('CreateSessionSpeakerForm', { sessionDetail: { ...CONTENT } });
  await expect(page.getByLabel('Nama lengkap')).toHaveValue('');

  // While a form is being sent, members can only close it if it uploads a picture. This form uses the existing profile
  // picture and uploads nothing. So it stays open until the response arrives.
  await page.getByRole('checkbox', { name: 'Saya sendiri sebagai pembicara' }).click();
  await page.getByLabel('Tentang pembicara').fill('Penyanyi');
  const releaseProposal = await delayResponses(page, /create_session/);
  await button(page, 'Finish').click();
  await app.phone('back');
  await expect(app.screen('CreateSessionSpeakerForm')).toBeVisible();
  await releaseProposal();
  await expect(page.getByText('Draft sesi diterima')).toBeVisible();
});

const CONTENT = {
  title: 'a',
  description: 'b',
  available_presentation: 0,
  date_schedule: '03/2030',
  session_moderator: 'Tim Velumo',
  price: '35.000',
  total_seats: 10,
};

test('a voucher shows its terms, and its button lists the sessions that accept it', async ({ app, control, page }) => {
  await app.openAt('812', 'VoucherListScreen');
  await page.getByText('Tiket hemat Maestro').click();
  await expect(page.getByText('Tidak dapat diuangkan')).toBeVisible();
  await expect(page.getByText('Lihat Syarat & Ketentuan')).toHaveCount(0);
  await app.openAs('812', '/my_voucher/611');
  await expect(page.getByText('Berlaku sampai akhir bulan depan')).toBeHidden();
  await page.getByText('Lihat Syarat & Ketentuan').click();
  await expect(page.getByText('Berlaku sampai akhir bulan depan')).toBeVisible();

  // This button opens the list of sessions, but only with those that accept the voucher. If the member opens the list later
  // without this button, it must contain all sessions.
  await button(page, 'Gunakan Sekarang').click();
  const hub = app.screen('VelumeetScreen');
  await expect(hub.getByText('Mengatur panggung kecil')).toBeVisible();
  await expect(hub.getByText('Vokal tradisi untuk musik masa kini')).toHaveCount(0);
  await app.phone('back');
  await app.goTo('VelumeetScreen');
  await expect(hub.getByText('Vokal tradisi untuk musik masa kini')).toBeVisible();

  await control.mock({ path: '/v1/voucher/user', drop: true });
  await app.openAt('813', 'VoucherListScreen');
  await button(page, 'Coba lagi').click();
  await expect(page.getByText('Belum ada Voucher')).toBeVisible();
});
