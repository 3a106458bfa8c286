import { phone } from '@/test/expoAudio';

import { playerDispatcher } from './player';
import { sharedSound } from './sharedSound';
import { songDispatcher } from './song';
import { appStore } from './store';

jest.mock('expo-audio', () => jest.requireActual('@/test/expoAudio'));

test.each([
  ['stops when the store contains no song', songDispatcher.setIdJourney(null), []],
  ['stops when it is deleted', songDispatcher.endSong('7'), []],
  ['continues when another one is deleted', songDispatcher.endSong('8'), ['song']],
  ['continues when the players with their own audio are stopped', playerDispatcher.playerStop(), ['song']],
])('the song of the shared player %s, even while it is still loading', async (_, action, expected) => {
  for (const whileLoading of [true, false]) {
    appStore.dispatch(songDispatcher.setIdJourney('7'));
    const loading = sharedSound.load('song');
    if (whileLoading) appStore.dispatch(action);
    await phone.arrive();
    if (await loading) await sharedSound.play();
    if (!whileLoading) appStore.dispatch(action);
    expect(phone.sounds()).toEqual(expected);
  }
});
