import type { Id } from '@/core/util/read';

import { sharedSound } from './sharedSound';
import { songDispatcher } from './song';
import { appStore } from './store';

/**
 * Stops a song if it is the current one of the shared player. Call this when the song's pause button disappears, for example
 * because the song was deleted. If the song is still loading, it never starts.
 */
export function endSong(idJourney: Id): void {
  if (appStore.getState().song.id_journey !== idJourney) return;
  appStore.dispatch(songDispatcher.setIdJourney(null));
  void sharedSound.unload();
}
