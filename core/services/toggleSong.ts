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

import { NavigationService, onNavigated } from './navigationService';
import { NavigateToInternalBrowser } from './opening/internalBrowser';
import { countWorkView } from './viewerWorks';

/**
 * If a song stops after this fraction of its length, it counts as finished. The next tap on the song then plays it from the
 * beginning.
 */
const FINISHED_SHARE = 0.985;

type Song = WorkStatsFields & Pick<Journey, 'additional_data' | 'title'>;
type State = NavigationState | PartialState<NavigationState>;

/**
 * The key of the song's screen, which is the screen on which the current song was started. When this screen is closed, the
 * song ends. But if the next visible screen also has a pause button for the song, that screen becomes the song's screen.
 */
let ownerScreenKey: string | undefined;
/**
 * The key of the last visible screen with a button that can pause the current song. When the member goes from there to a
 * screen without such a button, the song stops.
 */
let controlScreenKey: string | undefined;
/**
 * The URL of the song that was played last. If the same song has another URL now, its owner has replaced the file. A tap then
 * plays the new file instead of resuming the old one.
 */
let playedUrl = '';
/** The visible buttons that can pause the current song, with the keys of their screens. */
const controls = new Set<{ screenKey: string }>();

const isOpen = (key: string, state?: State): boolean =>
  !!state?.routes.some((route) => route.key === key || isOpen(key, route.state));

sharedSound.onStatus((status) => appStore.dispatch(songDispatcher.setPlayback(status)));

/**
 * Call this when a button that can pause the current song becomes visible. `key` is the key of the button's screen. Returns
 * a function to call when the button disappears.
 */
export const registerSongControls = (key: string): (() => void) => subscribe(controls, { screenKey: key });

onNavigated(() => {
  const front = NavigationService.navigationRef.getCurrentRoute()?.key;
  const isShown = [...controls].some((control) => control.screenKey === front);
  if (isShown) controlScreenKey = front;
  else if (controlScreenKey !== front) sharedSound.stopWhenHidden();
  // Do nothing while the song's screen is open. Check this in the root state, because the state in the event doesn't contain
  // the stack of a tab that still shows its first screen.
  if (!ownerScreenKey || isOpen(ownerScreenKey, NavigationService.navigationRef.getRootState())) return;
  // The song's screen was closed. If the visible screen also has a pause button for the song, that screen becomes the song's
  // screen. If not, the song ends, because no button could pause it any more.
  ownerScreenKey = isShown ? front : undefined;
  if (!ownerScreenKey) appStore.dispatch(songDispatcher.setIdJourney(null));
});

/** Pauses or resumes the loaded song. Resolves with false if that is no longer possible. */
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
    if (!(await sharedSound.load(playedUrl, { label: { title: song.title, artist, picture } }))) return;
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
  const url = toWebUrl(song.additional_data.url_song) ?? '';
  const isCurrent = appStore.getState().song.id_journey === song.id_journey && playedUrl === url;
  playedUrl = url;
  controlScreenKey = NavigationService.navigationRef.getCurrentRoute()?.key;
  if (!isCurrent) {
    ownerScreenKey = controlScreenKey;
    appStore.dispatch(songDispatcher.setIdJourney(song.id_journey));
  }
  if (!song.additional_data.in_app_player) {
    void sharedSound.unload();
    NavigateToInternalBrowser({ url: song.additional_data.url_song });
    void countWorkView(song);
    return;
  }
  if (isCurrent && (sharedSound.status === LOADING || (await toggle()))) return;
  await start(song);
}
