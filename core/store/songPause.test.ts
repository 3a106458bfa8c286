import { NOTHING_LOADED } from '@/core/platform/soundStatus';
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
