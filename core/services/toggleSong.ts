import type { NavigationState, PartialState } from '@react-navigation/native';

import type { Journey } from '@/core/api/records/journey';
import { LOADING } from '@/core/platform/soundStatus';
import { toast } from '@/core/platform/toast';
import { sharedSound } from '@/core/store/sharedSound';
import { songDispatcher } from '@/core/store/song';
import { appStore } from '@/core/store/store';
import type { WorkStatsFields } from '@/core/store/works';
import { toWebUrl } from '@/core/util/isWebUrl';
import { subscribe } from '@/core/util/subscribe';

import { NavigationService } from './navigationService';
import { NavigateToInternalBrowser } from './opening/internalBrowser';
import { viewWork } from './viewerWorks';

/** Who stops a song this close to its end has heard it, and wants it from its beginning. */
const FINISHED_SHARE = 0.985;

type Song = WorkStatsFields & Pick<Journey, 'additional_data' | 'title'>;
type State = NavigationState | PartialState<NavigationState>;

/** The screen on which the current song was started, or is seen by now. */
let screenKey: string | undefined;
/** The one on which a song was tapped last, or is seen by now: in front of it the song is silent. */
let songScreenKey: string | undefined;
/** What the sound was last given: a song may have got another file since. */
let file = '';
/** The rows in which the playing song can be paused, by the keys of their screens. */
const controls = new Set<{ screenKey: string }>();

const isOpen = (key: string, state?: State): boolean =>
  !!state?.routes.some((route) => route.key === key || isOpen(key, route.state));

sharedSound.onStatus((status) => appStore.dispatch(songDispatcher.setPlayback(status)));

/** Says that the playing song can be paused on this screen, until the given function is called. */
export const registerSongControls = (key: string): (() => void) => subscribe(controls, { screenKey: key });

NavigationService.navigationRef.addListener('state', () => {
  const front = NavigationService.navigationRef.getCurrentRoute()?.key;
  const isShown = [...controls].some((control) => control.screenKey === front);
  if (isShown) songScreenKey = front;
  else if (songScreenKey !== front) sharedSound.stopWhenHidden();
  // The event's own state leaves out a tab that still shows its first screen.
  if (!screenKey || isOpen(screenKey, NavigationService.navigationRef.getRootState())) return;
  // Nobody could stop a song whose screen has gone, unless the one in front shows it too. Without an owner it ends.
  screenKey = isShown ? front : undefined;
  if (!screenKey) appStore.dispatch(songDispatcher.setIdJourney(null));
});

/** Pauses or goes on with what is loaded; false when that can't be done any more. */
async function toggle(): Promise<boolean> {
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
  const { artist_name: artist, cover_image: picture } = song.additional_data;
  try {
    if (!(await sharedSound.load(file, { label: { title: song.title, artist, picture } }))) return;
    void viewWork(song);
    await sharedSound.play();
  } catch {
    toast('Lagu belum bisa diputar. Coba lagi.');
  }
}

/**
 * What a tap on a member's song does: it plays, alone; the current one pauses or goes on; one that lives on another site
 * opens there.
 */
export async function toggleSong(song: Song): Promise<void> {
  const url = toWebUrl(song.additional_data.url_song) ?? '';
  const isCurrent = appStore.getState().song.id_journey === song.id_journey && file === url;
  file = url;
  songScreenKey = NavigationService.navigationRef.getCurrentRoute()?.key;
  if (!isCurrent) {
    screenKey = songScreenKey;
    appStore.dispatch(songDispatcher.setIdJourney(song.id_journey));
  }
  if (!song.additional_data.in_app_player) {
    void sharedSound.unload();
    NavigateToInternalBrowser({ url: song.additional_data.url_song });
    void viewWork(song);
    return;
  }
  if (isCurrent && (sharedSound.status === LOADING || (await toggle()))) return;
  await start(song);
}
