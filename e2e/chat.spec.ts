import type { Browser, Page, WebSocketRoute } from '@playwright/test';

import { readChatRoom } from '../core/api/records/chatRecords';

import { appIn, expect, delayResponses, dropResponses, holdRequest, test } from './fixtures';
import type { App, Control } from './fixtures';
import { chooseFile, closeAlert } from './page';
import { trackRerenders } from './trackRerenders';

const POST = '/api/v2/sdk/post_comment';
const LOAD = '/api/v2/sdk/load_comments';
const RAKA = '812';
const AYU = '813';

interface Phone {
  page: Page;
  app: App;
}

/** Opens a second browser context, which simulates another member's phone. */
async function anotherPhone(browser: Browser, control: Control): Promise<Phone> {
  const page = await (await browser.newContext({ baseURL: control.url })).newPage();
  return { page, app: appIn(page, control.url) };
}

const row = ({ app }: Pick<Phone, 'app'>, name: string) => app.screen('ChatScreen').getByRole('button', { name });
const room = ({ app }: Pick<Phone, 'app'>) => app.screen('ChatRoomScreen');

async function openRoom(phone: Phone, name: string) {
  await row(phone, name).click();
  await expect(room(phone).getByRole('heading', { name })).toBeVisible();
}

async function write({ page, app }: Phone, text: string) {
  await app.screen('ChatRoomScreen').getByLabel('Type a message').fill(text);
  await page.getByRole('button', { name: 'Kirim', exact: true }).click();
}

const back = ({ app }: Pick<Phone, 'app'>) => app.phone('back');

/** Returns the texts of all rendered messages, from top to bottom. */
const read = (phone: Phone): Promise<string[]> =>
  room(phone)
    .getByTestId('bubble')
    .evaluateAll((bubbles) =>
      bubbles
        .map((bubble) => ({ text: bubble.textContent ?? '', top: bubble.getBoundingClientRect().top }))
        .sort((one, other) => one.top - other.top)
        .map(({ text }) => text.replace(/\d\d:\d\d/, '')),
    );

/** Sends messages directly to the service, as if a member had written them on another phone. */
async function sendAs(control: Control, idUser: string, to: string, texts: readonly string[]) {
  const call = async (path: string, body?: object, token = '') => {
    const response = await fetch(`${control.url}${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json', 'qiscus-sdk-token': token },
      body: body && JSON.stringify(body),
    });
    return (await response.json()) as {
      result: { chat_key: string };
      results: { user: { token: string }; room: { id: number } };
    };
  };
  const { result } = await call(`/v1/users?id_user=${idUser}&show=all`);
  const { results } = await call('/api/v2/sdk/login_or_register', { email: idUser, password: result.chat_key });
  const { token } = results.user;
  const {
    room: { id },
  } = (await call('/api/v2/sdk/get_or_create_room_with_target', { emails: [to] }, token)).results;
  for (const comment of texts) await call(POST, { topic_id: id, comment, unique_temp_id: comment }, token);
}

test('two members chat, and both see all messages in the order in which they were written', async ({
  app,
  browser,
  control,
  page,
}) => {
  const raka = { page, app };
  const ayu = await anotherPhone(browser, control);
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await ayu.app.openAt(AYU, 'ExploreScreen');
  await write(raka, 'satu');
  await ayu.page.getByRole('button', { name: 'Pesan, ada yang baru' }).click();
  await expect(row(ayu, 'Raka Pratama')).toContainText(/satu.*1$/);
  await openRoom(ayu, 'Raka Pratama');
  await write(ayu, 'dua');
  await expect(room(raka).getByText('dua')).toBeVisible();
  const markAsRead = await holdRequest(ayu.page, /update_comment_status/);
  await write(raka, 'tiga');
  await expect(room(ayu).getByText('tiga')).toBeVisible();
  for (const phone of [raka, ayu]) await expect.poll(async () => (await read(phone)).slice(-3)).toEqual(['satu', 'dua', 'tiga']);
  for (const sender of ['Kamu', 'Raka Pratama'])
    await expect(
      room(ayu)
        .getByLabel(new RegExp(`^${sender}, \\d\\d:\\d\\d$`))
        .last(),
    ).toBeVisible();

  await back(ayu);
  // The service still counts the message as unread. When it has marked it as read, the list must be loaded again.
  await expect(row(ayu, 'Raka Pratama')).toContainText(/tiga\d\d:\d\d1$/);
  markAsRead();
  await expect(row(ayu, 'Raka Pratama')).toContainText(/tiga\d\d:\d\d$/);
  await back(ayu);
  await expect(ayu.page.getByRole('button', { name: 'Pesan', exact: true })).toBeVisible();

  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await ayu.app.openAt(AYU, 'ChatScreen');
  await openRoom(ayu, 'Raka Pratama');
  for (const phone of [raka, ayu]) await expect.poll(async () => (await read(phone)).slice(-3)).toEqual(['satu', 'dua', 'tiga']);

  // The reset signs both members out of the chat service, as a restart of the service would. New messages must still arrive.
  await control.reset();
  const listRequests: string[] = [];
  page.on('request', (request) => void (request.url().includes('user_rooms') && listRequests.push(request.url())));
  await write(raka, 'Sudah di studio');
  for (const phone of [raka, ayu]) await expect(room(phone).getByText('Sudah di studio')).toBeVisible();
  await expect.poll(async () => (await control.requests('/v1/pusher/trigger')).length).toBe(1);
  // Nobody sees the chat list below an open chat. So it must only be loaded again when the member goes back.
  await expect.poll(async () => (await control.requests('/v1/log/activity')).length).toBe(1);
  expect(listRequests).toEqual([]);
  await back(raka);
  await expect.poll(() => listRequests.length).toBeGreaterThan(0);
  await ayu.page.context().close();
});

for (const [tab, first] of [
  ['Home', 'ExploreScreen'],
  ['Feed', 'TimelineScreen'],
] as const) {
  test(`back leads from a first conversation to the chat list, and then to the tab ${tab}`, async ({ app, control, page }) => {
    await app.openAt((await control.member('no rooms')).id_user, first);
    await app
      .screen(first)
      .getByRole('button', { name: /^Pesan/ })
      .click();
    await expect(app.screen('ChatScreen').getByText('Belum ada percakapan')).toBeVisible();
    await page.getByRole('button', { name: 'Mulai percakapan' }).click();
    await app.screen('ContactScreen').getByText('Velumo Admin').click();
    await expect(room({ app }).getByText('Belum ada pesan')).toBeVisible();
    await room({ app }).getByRole('button', { name: 'Kembali' }).click();
    await expect(app.screen('ChatScreen')).toBeVisible();
    await expect(app.screen('ContactScreen')).toHaveCount(0);
    await app.screen('ChatScreen').getByRole('button', { name: 'Kembali' }).click();
    await expect(app.screen(first)).toBeVisible();
    await expect(app.screen('ChatScreen')).toHaveCount(0);
  });
}

test('a retry loads all contacts, including Velumo itself', async ({ app, control, page }) => {
  for (const path of ['/v2/profile', '/v1/connection/following']) await control.mock({ path, drop: true, times: 1 });
  await app.openAt('812', 'ContactScreen', {});
  await page.getByRole('button', { name: 'Coba lagi' }).click();
  await expect(app.screen('ContactScreen').getByText('Velumo Admin')).toBeVisible();
  await expect(app.screen('ContactScreen').getByText('Ayu Larasati')).toBeVisible();
});

test('somebody who was followed from the contacts appears there, and their first conversation in the chat list', async ({
  app,
  control,
  page,
}) => {
  await app.openAt((await control.member('no rooms')).id_user, 'ChatScreen');
  await page.getByRole('button', { name: 'Mulai percakapan' }).click();
  await app.screen('ContactScreen').getByText('Cari Teman').click();
  const people = app.screen('FindFriendScreen');
  await people.getByRole('button', { name: 'Follow', exact: true }).first().click();
  await people.getByText('Send Messages').first().click();
  // The message is only sent after the member has left the chat.
  let send = () => {};
  const isSent = new Promise<void>((resolve) => (send = resolve));
  await page.route(/post_comment/, (route) => isSent.then(() => route.continue()));
  await write({ page, app }, 'Halo, salam kenal');
  await expect(room({ app }).getByText('Halo, salam kenal')).toBeVisible();
  await back({ app });
  await back({ app });
  await expect(app.screen('ContactScreen').getByText('Daftar teman')).toBeVisible();
  await back({ app });
  await expect(app.screen('ChatScreen').getByText('Belum ada percakapan')).toBeVisible();
  send();
  await expect(app.screen('ChatScreen').getByText('Halo, salam kenal')).toBeVisible();
});

test('messages and photos are still sent if the member leaves the chat at once', async ({ app, browser, control, page }) => {
  const raka = { page, app };
  const following = async () =>
    (await control.requests())
      .filter(({ path }) => /pusher|send_notif|log\/activity/.test(path))
      .map(({ path, body }) => [path, body.text]);
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await write(raka, 'x'.repeat(21));
  await back(raka);
  await expect.poll(following).toEqual([
    ['/v1/pusher/trigger', undefined],
    ['/v1/message/send_notif', `${'x'.repeat(20)}...`],
    ['/v1/log/activity', undefined],
  ]);

  await openRoom(raka, 'Ayu Larasati');
  await page.getByRole('button', { name: 'Kirim foto' }).click();
  await control.mock({ path: '/v1/message/upload_image', delayMs: 400 });
  await chooseFile(page.getByText('Choose from library'), 'assets/images/collaboration.png');
  await expect(page.getByText('Choose from library')).toHaveCount(0);
  await back(raka);
  await expect
    .poll(async () => (await following()).slice(3))
    .toEqual([
      ['/v1/pusher/trigger', undefined],
      ['/v1/message/send_notif', 'Raka Pratama send you a photo'],
    ]);
  await expect(row(raka, 'Ayu Larasati')).toContainText('Attachment(s)');
  const ayu = await anotherPhone(browser, control);
  await ayu.app.openAt(AYU, 'ChatScreen');
  await expect(row(ayu, 'Raka Pratama')).toContainText('Attachment(s)');
  expect(await following()).toHaveLength(5);
  await ayu.page.context().close();
});

test('a failed message can be sent again and arrives only once', async ({ app, browser, control, page }) => {
  const raka = { page, app };
  const retryButton = room(raka).getByText('Gagal terkirim. Ketuk untuk mencoba lagi');
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await control.mock({ path: POST, status: 500 });
  await write(raka, 'Halo?');
  await expect(retryButton).toBeVisible();
  await back(raka);
  await openRoom(raka, 'Ayu Larasati');
  await expect(retryButton).toBeVisible();
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await expect(room(raka).getByTestId('bubble').filter({ hasText: 'Halo?' })).toContainText(/\d\d:\d\d/);
  await retryButton.click();
  await expect(retryButton).toHaveCount(0);
  expect((await read(raka)).filter((text) => text === 'Halo?')).toHaveLength(1);

  // The service saves the message, but its response is lost.
  await dropResponses(page, /post_comment/);
  await write(raka, 'Masih di sana?');
  await retryButton.click();
  await expect(retryButton).toHaveCount(0);
  await expect.poll(async () => (await control.requests('/v1/pusher/trigger')).length).toBe(2);
  const ayu = await anotherPhone(browser, control);
  await ayu.app.openAt(AYU, 'ChatScreen');
  await openRoom(ayu, 'Raka Pratama');
  await expect.poll(async () => (await read(ayu)).slice(-3)).toEqual(['Ditunggu 🎧', 'Halo?', 'Masih di sana?']);
  await ayu.page.context().close();
});

test('a chat shows all messages that arrived while the app was closed, back to the first one', async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Budi');
  await expect(room(raka).getByText('Latihan jadi jam berapa?')).toBeVisible();
  await page.goto(`${control.url}/__control/members`);
  const texts = Array.from({ length: 45 }, (_, index) => `Pesan nomor ${index + 1}.`);
  await sendAs(control, '12', RAKA, texts);

  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Budi');
  await expect(room(raka).getByText('Pesan nomor 45.')).toBeVisible();
  const seen = new Set<string>();
  const first = room(raka).getByText('Latihan jadi jam berapa?');
  await page.mouse.move(180, 300);
  await expect(async () => {
    (await read(raka)).reverse().forEach((text) => seen.add(text));
    await page.mouse.wheel(0, -250);
    await expect(first).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  (await read(raka)).reverse().forEach((text) => seen.add(text));
  expect([...seen].reverse()).toEqual(['Latihan jadi jam berapa?', ...texts]);

  let requestCount = 0;
  page.on('request', (request) => void (requestCount += request.url().includes(LOAD) ? 1 : 0));
  for (const distance of [600, -600, 600, -600]) {
    await page.mouse.wheel(0, distance);
    await page.waitForTimeout(150);
  }
  expect(requestCount).toBe(0);
});

test('the chat icon only shows messages that arrived while the app was closed', async ({ app, control, page }) => {
  const dot = page.getByRole('button', { name: 'Pesan, ada yang baru' });
  await app.openAt(RAKA, 'ChatScreen');
  await expect(row({ app }, 'Budi')).toBeVisible();
  await sendAs(control, '12', RAKA, ['Aku di studio']);
  await app.phone('push', { data: { title: 'Budi' } });
  await expect(row({ app }, 'Aku di studio')).toBeVisible();
  await page.waitForTimeout(300);

  // The chat list has already shown the unread messages of the sample data, and the new one.
  const checked = page.waitForResponse(/user_rooms/);
  await app.openAs(RAKA);
  await checked;
  await page.waitForTimeout(300);
  await expect(dot).toBeHidden();

  await page.goto(`${control.url}/__control/members`);
  await sendAs(control, '12', RAKA, ['Halo, di mana?']);
  await app.openAs(RAKA);
  await expect(dot).toBeVisible();
});

test('an open chat without new messages starts hardly any timers', async ({ app, page }) => {
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom({ page, app }, 'Budi');
  await expect(room({ app }).getByText('Latihan jadi jam berapa?')).toBeVisible();
  const timers = await page.evaluate(async () => {
    const { setTimeout: wait } = window;
    let count = 0;
    window.setTimeout = ((...timer: Parameters<typeof wait>) => {
      count += 1;
      return wait(...timer);
    }) as typeof wait;
    await new Promise((resolve) => wait(resolve, 2000));
    return count;
  });
  expect(timers).toBeLessThan(10);
});

test('a message that was missed without a live connection appears after the reconnect', async ({ app, control, page }) => {
  const raka = { page, app };
  const connections: WebSocketRoute[] = [];
  await page.routeWebSocket(/\/app\//, (connection) => {
    connection.connectToServer();
    connections.push(connection);
  });
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Budi');
  await expect(room(raka).getByText('Latihan jadi jam berapa?')).toBeVisible();
  await sendAs(control, '12', RAKA, ['Halo, di mana?']);
  await connections.at(-1)?.close();
  await expect(room(raka).getByText('Halo, di mana?')).toBeVisible();
});

test('a new message neither moves nor re-renders the older messages that a member is reading', async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Nadia Kirana');
  const newest = room(raka).getByText('Siap, sampai ketemu di sana!');
  await expect(newest).toBeInViewport();
  await page.mouse.move(180, 300);
  // Scroll until the newest message is out of view. Repeat this, because the older messages may not be rendered yet.
  await expect(async () => {
    await page.mouse.wheel(0, -500);
    await expect(newest).not.toBeInViewport({ timeout: 200 });
  }).toPass();
  const bubble = room(raka).getByTestId('bubble').filter({ hasText: 'Kalian main berapa lagu?' });
  // On a slow machine, the loop above may have scrolled too far.
  await bubble.scrollIntoViewIfNeeded();
  await expect(newest).not.toBeInViewport();
  await page.waitForTimeout(500);
  const box = await bubble.boundingBox();
  const rerendered = await trackRerenders(room(raka), 'bubble');
  await sendAs(control, '816', RAKA, ['Satu lagi: bawa jaket, ya.']);
  await control.emit(RAKA, 'new_message', {});
  await expect(room(raka).getByText('Satu lagi: bawa jaket, ya.')).toBeAttached();
  const now = await bubble.boundingBox();
  // Browsers keep the bubble in place by scrolling, and may round the distance.
  expect(Math.abs((now?.y ?? NaN) - (box?.y ?? NaN))).toBeLessThan(1);
  expect(await rerendered()).toEqual([]);
});

test('a deleted conversation starts again with only the next message', async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Budi');
  await expect(room(raka).getByText('Latihan jadi jam berapa?')).toBeVisible();
  await back(raka);
  await row(raka, 'Budi').click({ delay: 700 });
  // The service deletes the messages, but its response is lost.
  await dropResponses(page, /clear_room_messages/);
  await page.getByRole('button', { name: 'Hapus Percakapan' }).click();
  await closeAlert(page);
  await expect(row(raka, 'Budi')).toHaveCount(0);
  await sendAs(control, '12', RAKA, ['Baru lagi']);
  await control.emit(RAKA, 'new_message', {});
  await openRoom(raka, 'Budi');
  await expect(room(raka).getByText('Baru lagi')).toBeVisible();
  expect(await read(raka)).toEqual(['Baru lagi']);
});

test('a chat list that fails to load offers a retry', async ({ app, control, page }) => {
  await control.mock({ path: '/api/v2/sdk/user_rooms', status: 500, times: 0 });
  await app.openAt(RAKA, 'ChatScreen');
  const retry = page.getByRole('button', { name: 'Coba lagi' });
  await expect(retry).toBeVisible();
  await expect(page.getByText('Belum ada percakapan')).toHaveCount(0);
  await control.mock({ path: '/api/v2/sdk/user_rooms', times: 0 });
  await retry.click();
  await expect(row({ app }, 'Ayu Larasati')).toBeVisible();
});

for (const { lost, text, groups } of [
  // The app can't remove this chat room, because it doesn't know its id. So it tells the member to check the chat list first.
  { lost: 'create_room', text: 'Cek dulu di daftar chat', groups: 2 },
  { lost: 'create_group', text: '', groups: 1 },
]) {
  test(`if the response to ${lost} is lost, the form stays open, and the group can be created again`, async ({
    app,
    control,
    page,
  }) => {
    await app.openAt(RAKA, 'AddMemberGroupChatScreen');
    await app.screen('AddMemberGroupChatScreen').getByRole('checkbox').first().click();
    await page.getByText('Next').click();
    const form = app.screen('NewGroupChatScreen');
    await form.getByPlaceholder('Group Name').fill('Duo Senja');
    await dropResponses(page, new RegExp(lost));
    const create = form.getByRole('button', { name: 'Create' });
    await create.click();
    await closeAlert(page, text);
    await create.click();
    await expect(room({ app }).getByText('Kamu membuat group "Duo Senja"')).toBeVisible();
    await back({ app });
    await expect(row({ app }, 'Duo Senja')).toHaveCount(groups);
  });
}

test.describe('on a desktop computer', () => {
  test.use({ hasTouch: false });

  test('messages can be typed one after the other, and the field grows with its text', async ({ app, page }) => {
    // Simulates a browser without `field-sizing`, where the app sets the height of the field itself.
    await page.addInitScript(() => {
      CSS.supports = () => false;
      addEventListener('DOMContentLoaded', () =>
        document.head.append(
          Object.assign(document.createElement('style'), {
            textContent: 'textarea { field-sizing: fixed !important; }',
          }),
        ),
      );
    });
    const raka = { page, app };
    await app.openAt(RAKA, 'ChatScreen');
    await openRoom(raka, 'Ayu Larasati');
    const field = room(raka).getByLabel('Type a message');
    const heightOf = async () => (await field.boundingBox())?.height;
    await field.click();
    await page.keyboard.press('Enter');
    await expect(field).toHaveValue('');
    expect(await heightOf()).toBe(40);
    await page.keyboard.type('satu');
    await page.keyboard.press('Shift+Enter');
    await page.keyboard.type('lagi');
    expect(await heightOf()).toBeGreaterThan(55);
    await page.keyboard.press('Enter');
    expect(await heightOf()).toBe(40);
    await page.keyboard.type('dua');
    await page.getByRole('button', { name: 'Kirim', exact: true }).click();
    await expect(field).toBeFocused();
    await page.keyboard.type('tiga');
    await page.keyboard.press('Enter');
    await expect.poll(async () => (await read(raka)).slice(-3)).toEqual(['satu\nlagi', 'dua', 'tiga']);
  });
});

test('a group has at most 20 members, is created once and names its creator', async ({ app, browser, control, page }) => {
  const kirana = { page, app };
  const { id_user } = await control.member('many friends');
  await app.openAt(id_user, 'AddMemberGroupChatScreen');
  const picker = app.screen('AddMemberGroupChatScreen');
  const ticked = picker.getByRole('checkbox', { checked: true });
  const friends = picker.getByRole('checkbox');
  await expect(friends).toHaveCount(15);
  for (let index = 0; index < 15; index += 1) await friends.nth(index).click();
  await expect(ticked).toHaveCount(15);
  for (const name of ['Citra', 'Hendra', 'Biru Malam', 'Tari', 'Ilham']) {
    await picker.getByLabel('Cari teman').fill(name);
    // Search for the beginning of the label. The previous result may still be visible, and "Biru Malam" is also Hendra's band.
    await picker.getByRole('checkbox', { name: new RegExp(`^${name}`) }).click();
  }
  // Pressing Ilham must not select him, because the group is already full with 19 friends and the member herself.
  await expect(ticked).toHaveCount(0);
  await page.getByText('Next').click();
  const form = app.screen('NewGroupChatScreen');
  await expect(form.getByText('20 Members dari 20')).toBeVisible();

  await form.getByPlaceholder('Group Name').fill('Paduan Suara');
  await control.mock({ path: '/v1/message/create_group', refuse: { code: 500, message: 'Nama sudah dipakai' } });
  const create = form.getByRole('button', { name: 'Create' });
  await create.click();
  await closeAlert(page, 'Nama sudah dipakai');
  await expect(form.getByPlaceholder('Group Name')).toHaveValue('Paduan Suara');
  const nadia = await anotherPhone(browser, control);
  await nadia.app.openAt('816', 'ChatScreen');
  await expect(row(nadia, 'Raka Pratama')).toBeVisible();
  await expect(row(nadia, 'Paduan Suara')).toHaveCount(0);

  // The form can't be closed while the group is being created.
  const release = await delayResponses(page, /create_group/, 1);
  await create.dblclick();
  await expect.poll(async () => (await control.requests('/v1/message/create_group')).length).toBe(2);
  await back(kirana);
  await expect(form).toBeVisible();
  await release();
  await expect(room(kirana).getByText('Kamu membuat group "Paduan Suara"')).toBeVisible();
  expect(await control.requests('/v1/message/create_group')).toHaveLength(2);
  expect((await control.requests('/v1/message/create_group'))[1]?.body.created_by).toBe(Number(id_user));
  await nadia.app.openAt('816', 'ChatScreen');
  await openRoom(nadia, 'Paduan Suara');
  await expect(room(nadia).getByText('Kirana Ayudya membuat group "Paduan Suara"')).toBeVisible();
  await nadia.page.context().close();
  await back(kirana);
  await expect(row(kirana, 'Paduan Suara')).toBeVisible();
});

test('if the search for group members fails, it can be repeated', async ({ app, control }) => {
  await app.openAt(RAKA, 'AddMemberGroupChatScreen');
  const picker = app.screen('AddMemberGroupChatScreen');
  const friends = picker.getByRole('checkbox');
  await expect(friends.first()).toBeVisible();
  await control.mock({ path: '/v1/connection/following', drop: true });
  await picker.getByLabel('Cari teman').fill('Budi');
  await picker.getByText('Coba lagi').click();
  await expect(friends).toHaveCount(1);
  await expect(picker.getByText('Coba lagi')).toHaveCount(0);

  // If nobody has this name, the service may refuse the search. This isn't a failure.
  await control.mock({ path: '/v1/connection/following', body: { code: 500, message: 'User not found', result: null } });
  await picker.getByLabel('Cari teman').fill('Zulkarnain');
  await expect(picker.getByText('Belum ada data')).toBeVisible();
  await expect(picker.getByText('Coba lagi')).toHaveCount(0);
});

const GROUP = 'Rekaman EP Lampu Kota';

async function openDetails(phone: Phone, name: string) {
  await openRoom(phone, name);
  await room(phone).getByRole('heading', { name }).click();
  await expect(phone.app.screen('GroupDetailScreen').getByText(/^Dibuat oleh .+/)).toBeVisible();
  return phone.app.screen('GroupDetailScreen');
}

test('a message in an open group appears soon, even if neither a live event nor a push notification arrives', async ({
  app,
  browser,
  control,
  page,
}) => {
  const raka = { page, app };
  const nadia = await anotherPhone(browser, control);
  for (const path of ['/v1/pusher/trigger', '/v1/message/send_group_notif']) await control.mock({ path, drop: true, times: 0 });
  await page.clock.install();
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, GROUP);
  await nadia.app.openAt('816', 'ChatScreen');
  await openRoom(nadia, GROUP);
  await write(nadia, 'Aku telat');
  await expect(room(nadia).getByText('Aku telat')).toBeVisible();
  await expect.poll(async () => (await control.requests('/v1/message/send_group_notif')).length).toBe(1);
  await page.clock.fastForward(15_000);
  await expect(room(raka).getByText('Aku telat')).toBeVisible();
  await nadia.page.context().close();
});

test('the only admin can leave a group after choosing two new admins', async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'TimelineScreen');
  await app
    .screen('TimelineScreen')
    .getByRole('button', { name: /^Pesan/ })
    .click();
  const details = await openDetails(raka, GROUP);
  await details.getByText('Keluar dari group').click();
  await page.getByText('Pilih Admin').click();
  const choice = app.screen('ChooseAdminGroup');
  for (const name of ['Nadia', 'Lia']) await choice.getByRole('checkbox', { name }).click();
  await control.mock({ path: '/v1/message/leave_group', drop: true });
  const done = choice.getByRole('button', { name: 'Selesai' });
  await done.click();
  await closeAlert(page);
  const release = await delayResponses(page, /leave_group/, 1);
  await done.click();
  await expect.poll(async () => (await control.requests('/v1/message/leave_group')).length).toBe(2);
  await back(raka);
  await expect(choice).toBeVisible();
  await release();
  await expect(app.screen('ChatScreen')).toBeVisible();
  await expect(row(raka, 'Ayu Larasati')).toBeVisible();
  await expect(row(raka, GROUP)).toHaveCount(0);
  await app.screen('ChatScreen').getByRole('button', { name: 'Kembali' }).click();
  await expect(app.screen('TimelineScreen')).toBeVisible();

  await app.openAt('816', 'ChatScreen');
  await openRoom(raka, GROUP);
  await expect(room(raka).getByText('Raka Pratama telah meninggalkan group')).toHaveCount(1);
  await room(raka).getByRole('heading', { name: GROUP }).click();
  await expect(app.screen('GroupDetailScreen').getByText('∙  Admin')).toHaveCount(2);
});

test('an admin can manage a group, and a refused change has no effect', async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'ChatScreen');
  const details = await openDetails(raka, GROUP);
  await expect(details.getByText('7 Members dari 20')).toBeVisible();
  const remove = async () => {
    await details.getByRole('button', { name: 'Opsi untuk Dimas Wicaksono' }).click();
    await page.getByText('Keluarkan member').click();
    await page.getByRole('button', { name: 'Keluarkan Member' }).click();
  };
  await control.mock({ path: '/v1/message/remove_member_group', refuse: { code: 500, message: 'Belum bisa' } });
  await remove();
  await closeAlert(page, 'Belum bisa');
  await expect(details.getByText('7 Members dari 20')).toBeVisible();
  await remove();
  await expect(details.getByText('6 Members dari 20')).toBeVisible();

  await details.getByText('Add Member').click();
  const picker = app.screen('AddMemberGroupChatScreen');
  await picker.getByRole('checkbox', { name: 'Budi' }).click();
  await picker.getByRole('button', { name: 'Next' }).click();
  await expect(details.getByText('7 Members dari 20')).toBeVisible();

  await details.getByRole('button', { name: 'Opsi untuk Nadia Kirana' }).click();
  await page.getByText('Jadikan sebagai admin').click();
  await expect(details.getByText('∙  Admin')).toHaveCount(2);

  await details.getByRole('button', { name: 'Ganti foto group' }).click();
  await chooseFile(page.getByText('Choose from Library'), 'assets/images/collaboration.png');
  // While the picture is being sent, "back" has no effect.
  await expect(async () => {
    await back(raka);
    await expect(details).toHaveCount(0, { timeout: 500 });
  }).toPass();
  for (const text of [
    'Dimas Wicaksono telah dikeluarkan dari group',
    'Kamu mengundang Budi',
    'Nadia Kirana telah menjadi admin',
    'Foto group telah diganti',
  ])
    await expect(room(raka).getByText(text)).toHaveCount(1);

  // Simulates that Dimas (814) was removed while his phone showed the group's details. Leaving the group must still work.
  const [request] = await control.requests('/v1/message/remove_member_group');
  expect(request?.body).toMatchObject({ remove_by: Number(RAKA), id_user: 814, id_group: expect.any(Number) });
  await app.openAt('814', 'GroupDetailScreen', { room: readChatRoom({ id: request?.body.id_group, name: GROUP }) });
  await details.getByText('Keluar dari group').click();
  await expect(app.screen('ChatScreen')).toBeVisible();
});

test('an admin sees what another admin has changed', async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'ChatScreen');
  const details = await openDetails(raka, GROUP);
  const [opened] = await control.requests('/v1/message/group_info');
  /** Sends a request from the phone of Nadia (816), another member of the group. */
  const change = (path: string, fields: object) =>
    page.request.post(`/v1/message/${path}`, { data: { id_group: opened?.query.id_group, id_user: 816, ...fields } });
  await change('setStatusUser', { role: 'admin' });
  await change('remove_member_group', { remove_by: 816, id_user: 814 });
  await details.getByRole('button', { name: 'Opsi untuk Dimas Wicaksono' }).click();
  await page.getByText('Jadikan sebagai admin').click();
  await closeAlert(page);
  await expect(details.getByText('6 Members dari 20')).toBeVisible();
  await expect(details.getByText('∙  Admin')).toHaveCount(2);
});

test('of two chats on top of each other, only the visible one is marked as read', async ({ app, control, page }) => {
  const raka = { page, app };
  const marked: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('update_comment_status')) marked.push(request.postData() ?? request.url());
  });
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await expect.poll(() => marked.length).toBe(1);
  await app.goTo('ChatRoomScreen', { room: readChatRoom({ id: 500007, name: 'Dimas Wicaksono' }) });
  await expect(page.getByText('Aku ambil ya.').last()).toBeVisible();
  await expect.poll(() => marked.length).toBe(2);
  await sendAs(control, AYU, RAKA, ['Sudah dengar?']);
  await control.emit(RAKA, 'new_message', {});
  await expect(page.getByText('Sudah dengar?').first()).toBeAttached();
  await page.waitForTimeout(300);
  expect(marked).toHaveLength(2);
  await back(raka);
  await expect.poll(() => marked.length).toBe(3);
});

test('the chat icon shows no dot for messages that were read in a chat opened from a profile', async ({ app, control, page }) => {
  const icon = page.getByRole('button', { name: /^Pesan/ });
  const untilCounted = () =>
    expect
      .poll(async () => {
        await control.emit(RAKA, 'new_message', {});
        return Number(await page.evaluate(() => window.localStorage.getItem('unreadMessageCount')));
      })
      .toBeGreaterThan(0);
  const readInChat = async (text: string) => {
    await app.goTo('ProfileScreenNoTab', { idUser: AYU });
    await page.getByRole('button', { name: 'Message' }).click();
    await sendAs(control, AYU, RAKA, [text]);
    await untilCounted();
    await expect(room({ app }).getByText(text)).toBeVisible();
  };
  const backToHome = async () => {
    await back({ app });
    await back({ app });
  };
  await app.openAt(RAKA, 'ChatScreen');
  await expect(row({ app }, 'Budi')).toBeVisible();
  await back({ app });
  await readInChat('Halo!');
  await backToHome();
  await expect(icon).toHaveAccessibleName('Pesan');

  await readInChat('Sampai nanti!');
  await sendAs(control, '12', RAKA, ['Latihan, yuk!']);
  await backToHome();
  await page.waitForTimeout(1000);
  await expect(icon).toHaveAccessibleName('Pesan, ada yang baru');
});

test('an unsent text is still in its chat after a restart, until it is sent', async ({ app, page }) => {
  const raka = { page, app };
  const field = room(raka).getByLabel('Type a message');
  const reopen = async () => {
    await app.openAt(RAKA, 'ChatScreen');
    await openRoom(raka, 'Dimas Wicaksono');
  };
  await reopen();
  await field.fill('Besok jam 7');
  await reopen();
  await expect(field).toHaveValue('Besok jam 7');
  await page.getByRole('button', { name: 'Kirim', exact: true }).click();
  await reopen();
  await expect(room(raka).getByText('Besok jam 7')).toBeVisible();
  await expect(field).toHaveValue('');
});

test("very long messages don't prevent the other member from reading the chat", async ({ app, control, page }) => {
  await sendAs(control, AYU, RAKA, [`http://a.id/${')'.repeat(8000)}`, 'a'.repeat(50_000), 'Sampai ketemu di studio']);
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom({ page, app }, 'Ayu Larasati');
  await expect(room({ app }).getByText('Sampai ketemu di studio')).toBeVisible();
  await write({ page, app }, 'Sip');
  await expect(room({ app }).getByText('Sip')).toBeVisible();
});

/** Returns whether any file in the app's storage contains the text. */
const isStored = (page: Page, text: string) =>
  page.evaluate(async (wanted) => {
    const holds = async (entry: FileSystemHandle): Promise<boolean> => {
      // A file can't be read while the app writes to it, so try again.
      const read = async (file: FileSystemFileHandle): Promise<string> => (await file.getFile()).text().catch(() => read(file));
      if (entry instanceof FileSystemFileHandle) return (await read(entry)).includes(wanted);
      const entries = entry as unknown as AsyncIterable<[string, FileSystemHandle]>;
      for await (const [, inner] of entries) if (await holds(inner)) return true;
      return false;
    };
    return holds(await navigator.storage.getDirectory());
  }, text);

test('signing out deletes all chat messages from the phone', async ({ app, control, page }) => {
  const text = 'Kunci studio ada di bawah pot';
  await sendAs(control, AYU, RAKA, [text]);
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom({ page, app }, 'Ayu Larasati');
  await expect(room({ app }).getByText(text)).toBeVisible();
  await expect.poll(() => isStored(page, text)).toBe(true);
  await app.goTo('SettingScreen');
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect.poll(() => isStored(page, text)).toBe(false);
});

test("a member who can't sign out because the phone is full can still chat", async ({ app, control, page }) => {
  const raka = { page, app };
  await app.openAt(RAKA, 'ChatScreen');
  await openRoom(raka, 'Ayu Larasati');
  await app.goTo('SettingScreen');
  await page.evaluate(() => {
    Storage.prototype.removeItem = () => {
      throw new Error('The storage is full');
    };
  });
  await page.getByRole('button', { name: 'Log out' }).click();
  await closeAlert(page);
  await page.getByRole('button', { name: /^Pesan/ }).click();
  await openRoom(raka, 'Ayu Larasati');
  await write(raka, 'Masih di sini');
  await expect(room(raka).getByText('Masih di sini')).toBeVisible();
  await sendAs(control, AYU, RAKA, ['Sip']);
  await control.emit(RAKA, 'new_message', {});
  await expect(room(raka).getByText('Sip')).toBeVisible();
});
