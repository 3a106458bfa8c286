import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import { playerDispatcher } from './player';
import { sharedSound } from './sharedSound';
import { songDispatcher } from './song';
import { appStore } from './store';

test.each([
  ['playing', { isLoaded: true, isPlaying: true }, 1],
  ['paused', { isLoaded: true, isPlaying: false }, 0],
])('a %s song that loses its owner', (_, status, pauses) => {
  const pause = jest.spyOn(sharedSound, 'pause').mockRejectedValue(new Error('gone'));
  pause.mockClear();
  appStore.dispatch(songDispatcher.setIdJourney('7'));
  appStore.dispatch(songDispatcher.setPlayback({ ...NOTHING_LOADED, ...status }));
  expect(pause).not.toHaveBeenCalled();
  appStore.dispatch(songDispatcher.setIdJourney(null));
  expect(pause).toHaveBeenCalledTimes(pauses);
});

test('a song pauses when the member goes to another tab, and stays the current one', () => {
  const pause = jest.spyOn(sharedSound, 'pause').mockResolvedValue();
  appStore.dispatch(songDispatcher.setIdJourney('7'));
  appStore.dispatch(songDispatcher.setPlayback({ ...NOTHING_LOADED, isLoaded: true, isPlaying: true }));
  pause.mockClear();
  appStore.dispatch(playerDispatcher.playerStop());
  expect(pause).toHaveBeenCalledTimes(1);
  expect(appStore.getState().song.id_journey).toBe('7');
});
