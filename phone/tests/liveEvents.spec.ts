import { test } from '../fixtures';

const NEW_MESSAGE = 'Pesan, ada yang baru';

test('shows new messages and notifications at once', async ({ control, openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitForLiveEvents();
  await control.emit('812', 'new_message', {});
  await phone.waitFor(NEW_MESSAGE);
  await phone.press('Notifications');
  await phone.waitForIdle();
  const notification = {
    id: '99881',
    id_notif: '99881',
    content_mobile: 'Suka yang baru',
    url: 'timeline/9001',
    status: 'unread',
  };
  await control.emit('812', 'like_on_status', notification);
  await phone.waitFor('Suka yang baru');
});

test('after hours in the background, reloads the visible screen and reconnects the live events', async ({ control, openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  for (const [tab, url] of [
    ['Feed', 'timeline'],
    ['Notifications', 'v1/notif'],
    ['Home', 'v2/ads'],
  ] as const) {
    await phone.press(tab);
    await phone.waitForIdle();
    await phone.leaveApp();
    const before = phone.requestLog.length;
    phone.returnToApp(3);
    await phone.waitFor(() => phone.requestLog.slice(before).some((entry) => entry.includes(url)));
  }
  await phone.waitForLiveEvents();
  await control.emit('812', 'new_message', {});
  await phone.waitFor(NEW_MESSAGE);
});

test('reconnects the live events if their connection stopped working in the background, and then loads what was missed', async ({
  control,
  openApp,
}) => {
  const phone = openApp({ member: '812' });
  await phone.waitForLiveEvents();
  await phone.leaveApp();
  phone.network.silence();
  const before = phone.requestLog.length;
  phone.returnToApp();
  const hasReloadedMember = () => /socket[^]*v1\/users\?/.test(phone.requestLog.slice(before).join('\n'));
  await phone.waitFor(hasReloadedMember);
  await phone.waitForLiveEvents();
  await control.emit('812', 'new_message', {});
  await phone.waitFor(NEW_MESSAGE);
});
