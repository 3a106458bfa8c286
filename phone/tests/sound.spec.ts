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
