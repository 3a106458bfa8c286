import type { Journey } from '@/core/api/records/journey';
import { LOADING } from '@/core/platform/soundStatus';
import { toast } from '@/core/platform/toast';
import { sharedSound } from '@/core/store/sharedSound';
import { songDispatcher } from '@/core/store/song';
import { appStore } from '@/core/store/store';
import type { WorkStatsFields } from '@/core/store/works';
import { toWebUrl } from '@/core/util/isWebUrl';
import { subscribe } from '@/core/util/subscribe';

import { countWorkView } from './changes/viewerWorks';
import { NavigationService, onNavigated } from './navigationService';
import { NavigateToInternalBrowser } from './opening/internalBrowser';

/** The visible buttons that can pause the current song, with the keys of their screens. */
const pauseButtons = new Set<{ screenKey: string }>();

sharedSound.onStatus((status) => appStore.dispatch(songDispatcher.setPlayback(status)));

/** Call this when a button that can pause the current song appears. Returns a function to call when the button disappears. */
export const registerPauseButton = (screenKey: string): (() => void) => subscribe(pauseButtons, { screenKey });

// When the member opens a screen that can't pause the song, the song stops.
onNavigated((isOtherScreen) => {
  const visibleKey = NavigationService.navigationRef.getCurrentRoute()?.key;
  const canPause = [...pauseButtons].some(({ screenKey }) => screenKey === visibleKey);
  if (isOtherScreen && !canPause) sharedSound.stopWhenHidden();
});

type Song = WorkStatsFields & Pick<Journey, 'additional_data' | 'title'>;

/**
 * If a song stops after this fraction of its length, it counts as finished. The next tap on the song then plays it from the
 * beginning.
 */
const FINISHED_SHARE = 0.985;

/** Pauses or resumes the current song. Resolves with false if the song has to be loaded again. */
async function pauseOrResume(): Promise<boolean> {
  const { isLoaded, isPlaying, positionMillis, durationMillis } = sharedSound.status;
  if (!isLoaded) return false;
  try {
    if (isPlaying) {
      await sharedSound.pause();
    } else {
      if (durationMillis > 0 && positionMillis / durationMillis >= FINISHED_SHARE) await sharedSound.seek(0);
      await sharedSound.play();
    }
    return true;
  } catch {
    return false;
  }
}

async function start(song: Song): Promise<void> {
  const { artist_name: artist, cover_image: picture, url_song: url } = song.additional_data;
  try {
    if (!(await sharedSound.load(toWebUrl(url) ?? '', { label: { title: song.title, artist, picture } }))) return;
    void countWorkView(song);
    await sharedSound.play();
  } catch {
    toast('Lagu belum bisa diputar. Coba lagi.');
  }
}

/**
 * Handles a tap on a member's song. Pauses or resumes the song if it is the current one. Otherwise, starts the song and stops
 * all other audio. If the song is on another site, opens its web page instead.
 */
export async function toggleSong(song: Song): Promise<void> {
  const isCurrent = appStore.getState().song.id_journey === song.id_journey;
  appStore.dispatch(songDispatcher.setIdJourney(song.id_journey));
  if (!song.additional_data.in_app_player) {
    void sharedSound.unload();
    NavigateToInternalBrowser({ url: song.additional_data.url_song });
    void countWorkView(song);
    return;
  }
  // While the song is loading, ignore the tap.
  if (isCurrent && (sharedSound.status === LOADING || (await pauseOrResume()))) return;
  await start(song);
}
