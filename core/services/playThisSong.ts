import type { NavigationState, PartialState } from '@react-navigation/native';

import type { Journey } from '@/core/api/records/journey';
import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import { toast } from '@/core/platform/toast';
import { sharedSound } from '@/core/store/sharedSound';
import { songDispatcher } from '@/core/store/song';
import { appStore } from '@/core/store/store';
import type { WorkFacts } from '@/core/store/works';
import { toWebAddress } from '@/core/util/isWebAddress';

import { NavigationService } from './navigationService';
import { NavigateToInternalBrowser } from './opening/internalBrowser';
import { viewWork } from './viewerWorks';

/** Who stops a song this close to its end has heard it, and wants it from its beginning. */
const HEARD = 0.985;

type Song = WorkFacts & Pick<Journey, 'additional_data'>;
type State = NavigationState | PartialState<NavigationState>;

let starts = 0;
let isLoading = false;
/** The screen on which the current song was started. */
let screenKey: string | undefined;

const isOpen = (key: string, state?: State): boolean =>
  !!state?.routes.some((route) => route.key === key || isOpen(key, route.state));

sharedSound.onStatus((status) => appStore.dispatch(songDispatcher.setPlayback(status)));

// Nobody could stop a song whose screen has gone; without an owner the sound pauses.
NavigationService.navigationRef.addListener('state', () => {
  // The event's own state leaves out a tab that still shows its first screen.
  if (!screenKey || isOpen(screenKey, NavigationService.navigationRef.getRootState())) return;
  screenKey = undefined;
  appStore.dispatch(songDispatcher.setIdJourney(null));
});

/** Pauses or goes on with what is loaded; false when that can't be done any more. */
async function toggle(): Promise<boolean> {
  const { error, isLoaded, isPlaying, positionMillis, durationMillis } = sharedSound.status;
  if (!isLoaded || error) return false;
  try {
    if (isPlaying) {
      await sharedSound.pause();
    } else {
      if (durationMillis > 0 && positionMillis / durationMillis >= HEARD) await sharedSound.seek(0);
      await sharedSound.play();
    }
    return true;
  } catch {
    return false;
  }
}

async function start(song: Song): Promise<void> {
  starts += 1;
  const own = starts;
  isLoading = true;
  try {
    await sharedSound.unload();
    appStore.dispatch(songDispatcher.setPlayback({ ...NOTHING_LOADED, isBuffering: true }));
    await sharedSound.load(toWebAddress(song.additional_data.url_song) ?? '');
    if (own !== starts) return;
    if (appStore.getState().song.id_journey !== song.id_journey) {
      // Its screen was left meanwhile.
      await sharedSound.unload();
      return;
    }
    void viewWork(song);
    await sharedSound.play();
  } catch {
    // The song that was tapped after this one has taken the sound.
    if (own !== starts) return;
    appStore.dispatch(songDispatcher.setPlayback(sharedSound.status));
    toast('Lagu belum bisa diputar. Coba lagi.');
  } finally {
    if (own === starts) isLoading = false;
  }
}

/**
 * What a tap on a member's song does: it plays, alone; the current one pauses or goes on; one that lives on another site
 * opens there.
 */
export async function playThisSong(song: Song): Promise<void> {
  const isCurrent = appStore.getState().song.id_journey === song.id_journey;
  if (!isCurrent) {
    screenKey = NavigationService.navigationRef.getCurrentRoute()?.key;
    appStore.dispatch(songDispatcher.setIdJourney(song.id_journey));
  }
  if (!song.additional_data.in_app_player) {
    starts += 1;
    isLoading = false;
    void sharedSound.unload();
    NavigateToInternalBrowser({ url: song.additional_data.url_song });
    void viewWork(song);
    return;
  }
  if (isCurrent && (isLoading || (await toggle()))) return;
  await start(song);
}
