import { sampleRouteParams } from '../../test/sampleRouteParams';
import { test } from '../fixtures';

test('a podcast continues in the background, and stops when the member closes it', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  const { audio } = phone;
  const plays = (file: string) => audio.phone.sounds().join().endsWith(file);
  await phone.waitFor('Artist Spotlight');
  await phone.open('VelucastDetail', sampleRouteParams.VelucastDetail);
  await phone.press('Play');
  await phone.waitFor(() => plays('01-lampu-kota.mp3'));
  await phone.leaveApp();
  await audio.phone.end();
  await phone.waitFor(() => plays('02-hujan-di-stasiun.mp3'));
  phone.returnToApp();
  await phone.waitFor('Jeda');
  phone.back();
  await phone.waitFor(() => audio.phone.sounds().length === 0 && !audio.phone.shown());
});

test("a paused episode that is skipped to its end doesn't start again", async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('VelucastDetail', sampleRouteParams.VelucastDetail);
  await phone.press('Play');
  await phone.press('Jeda');
  // On the simulated phone, every episode has 100 seconds.
  await phone.press('Maju 10 detik', 11);
  await phone.press('Putar');
  await phone.waitFor('Jeda');
  await phone.waitFor('01:39');
});

test("an interrupted episode that Android's media controls have continued keeps its position after a pause", async ({
  openApp,
  os,
}) => {
  test.skip(os === 'ios', 'The app has no media controls on iOS.');
  const phone = openApp({ member: '812' });
  const failure = 'Episode belum bisa diputar. Coba lagi.';
  await phone.waitFor('Artist Spotlight');
  await phone.open('VelucastDetail', sampleRouteParams.VelucastDetail);
  await phone.press('Play');
  await phone.press('Maju 10 detik', 3);
  await phone.waitFor(() => phone.audio.phone.sounds().length === 1);
  await phone.audio.phone.breakOff();
  await phone.waitFor(failure);
  await phone.audio.phone.press('play');
  await phone.waitFor(() => !phone.screen.find(failure));
  await phone.press('Jeda');
  await phone.press('Putar');
  await phone.waitFor('Jeda');
  await phone.waitFor('00:30');
});
