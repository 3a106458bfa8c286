import { phone } from '@/test/expoAudio';

import { endSong } from './endSong';
import { sharedSound } from './sharedSound';
import { songDispatcher } from './song';
import { appStore } from './store';

jest.mock('expo-audio', () => jest.requireActual('@/test/expoAudio'));

test.each([
  ['stops when it is deleted', '7', []],
  ['continues when another one is deleted', '8', ['song']],
])('the song of the shared player %s, even while it is still loading', async (_, deleted, expected) => {
  for (const whileLoading of [true, false]) {
    appStore.dispatch(songDispatcher.setIdJourney('7'));
    const loading = sharedSound.load('song');
    if (whileLoading) endSong(deleted);
    await phone.arrive();
    if (await loading) await sharedSound.play();
    if (!whileLoading) endSong(deleted);
    expect(phone.sounds()).toEqual(expected);
  }
});
