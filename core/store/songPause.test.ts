import { playerDispatcher } from './player';
import { sharedSound } from './sharedSound';
import { songDispatcher } from './song';
import { appStore } from './store';

test.each([
  ['its screen has gone', songDispatcher.setIdJourney(null), null],
  ['it was deleted', songDispatcher.endSong('7'), null],
  ['another one was deleted', songDispatcher.endSong('8'), '7'],
])('a song ends when it has no owner any more: %s', (_, action, owner) => {
  appStore.dispatch(songDispatcher.setIdJourney('7'));
  const unload = jest.spyOn(sharedSound, 'unload');
  unload.mockClear();
  appStore.dispatch(action);
  expect(appStore.getState().song.id_journey).toBe(owner);
  expect(unload.mock.calls.length > 0).toBe(!owner);
});

test('what stops the players with a sound of their own leaves the shared song alone', () => {
  appStore.dispatch(songDispatcher.setIdJourney('7'));
  const silence = jest.spyOn(sharedSound, 'stopWhenHidden');
  appStore.dispatch(playerDispatcher.playerStop());
  expect(silence).not.toHaveBeenCalled();
  expect(appStore.getState().song.id_journey).toBe('7');
});
