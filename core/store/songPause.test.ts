import { playerDispatcher } from './player';
import { sharedSound } from './sharedSound';
import { songDispatcher } from './song';
import { appStore } from './store';

test.each([
  ['is unloaded when its screen is closed', songDispatcher.setIdJourney(null), null],
  ['is unloaded when it is deleted', songDispatcher.endSong('7'), null],
  ['stays loaded when another one is deleted', songDispatcher.endSong('8'), '7'],
])('the song of the shared player %s', (_, action, owner) => {
  appStore.dispatch(songDispatcher.setIdJourney('7'));
  const unload = jest.spyOn(sharedSound, 'unload');
  unload.mockClear();
  appStore.dispatch(action);
  expect(appStore.getState().song.id_journey).toBe(owner);
  expect(unload.mock.calls.length > 0).toBe(!owner);
});

test('stopping the players with their own audio does not stop the shared player', () => {
  appStore.dispatch(songDispatcher.setIdJourney('7'));
  const silence = jest.spyOn(sharedSound, 'stopWhenHidden');
  appStore.dispatch(playerDispatcher.playerStop());
  expect(silence).not.toHaveBeenCalled();
  expect(appStore.getState().song.id_journey).toBe('7');
});
