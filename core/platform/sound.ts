import type { AudioMetadata, AudioPlayer, AudioStatus } from 'expo-audio';

import { toWebUrl } from '@/core/util/isWebUrl';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';
import { isAndroid, isIos } from '@/core/util/system';

import { isPrivateUrl } from './privateNetwork';
import { takeAudioFocus } from './audioFocus';
import { LOADING, NOTHING_LOADED, soundLoading, soundReporter } from './soundStatus';
import type { Sound, SoundLabel, SoundStatus } from './soundStatus';

export type { Sound, SoundStatus } from './soundStatus';

/** Music plays alone, goes on in the background and with the phone on silent. */
async function prepareAudio(): Promise<typeof import('expo-audio')> {
  const audio = await import('expo-audio');
  await audio.setAudioModeAsync({
    allowsRecording: false,
    interruptionMode: 'doNotMix',
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    shouldRouteThroughEarpiece: false,
  });
  return audio;
}

const readStatus = (status: AudioStatus): SoundStatus => ({
  isLoaded: status.isLoaded,
  isPlaying: status.playing,
  isBuffering: status.isBuffering,
  didJustFinish: status.didJustFinish,
  positionMillis: Math.round(status.currentTime * 1000),
  durationMillis: Number.isFinite(status.duration) ? Math.round(status.duration * 1000) : 0,
  ...(status.error ? { error: status.error } : {}),
});

const metadataOf = ({ artist, picture, title }: SoundLabel): AudioMetadata => {
  const cover = toWebUrl(picture);
  return { title, artist, ...(cover && !isPrivateUrl(cover) && { artworkUrl: toHttpsUrl(cover) }) };
};

export function createSound(): Sound {
  let player: AudioPlayer | undefined;
  /** False until the player has been given the wanted song: before that it tells of the former one. */
  let isGiven = false;
  let label: SoundLabel | undefined;
  /** Android shows its own controls for this sound, and keeps it alive. */
  let isShown = false;
  /** Counts plays and pauses: only the latest holds. */
  let requestId = 0;
  let isPaused = true;
  /** Its controls are out of sight: only the app may start it again. */
  let areControlsHidden = false;
  /** Where the song has ended, in seconds: many are a little shorter or longer than they say. */
  let end = Infinity;
  const { status, report, moveTo, placeOf, onStatus } = soundReporter();
  const loading = soundLoading();

  const loaded = (): AudioPlayer => {
    if (!player) throw new Error('No sound is loaded');
    return player;
  };

  const follow = (current: AudioPlayer, told: AudioStatus) => {
    if (current !== player || !isGiven) return;
    let news = told;
    if (loading.isUnderWay()) {
      if (told.error) loading.end(new Error(told.error));
      // What is told may still be of the former song.
      else if (current.isLoaded) news = current.currentStatus;
      else return;
    }
    // The end of a call lets every song go on, and so does an earbud.
    if (areControlsHidden && current.playing) {
      pause();
      return;
    }
    const next = readStatus(news);
    // Android lets other apps play while a song is paused or waits, and its own buttons don't silence them again.
    if (isAndroid && (!status().isPlaying || (status().isBuffering && !next.isBuffering)) && current.playing) {
      isPaused = false;
      current.play();
    }
    if (next.didJustFinish) end = current.currentTime;
    report({
      ...next,
      // To Android a waiting song isn't loaded, and plays even if it was paused meanwhile.
      isLoaded: next.isLoaded || (isAndroid && next.isBuffering),
      isPlaying: next.isPlaying && !(next.isBuffering && isPaused),
    });
    loading.end(true);
  };

  const show = (shown: SoundLabel | undefined) => {
    if (!isAndroid || isShown === !!shown) return;
    isShown = !!shown;
    if (shown) player?.setActiveForLockScreen(true, metadataOf(shown), { showSeekBackward: true, showSeekForward: true });
    else player?.setActiveForLockScreen(false);
  };

  const pause = () => {
    requestId += 1;
    isPaused = true;
    player?.pause();
  };

  const unload = async () => {
    loading.end(false);
    pause();
    const former = player;
    player = undefined;
    isShown = false;
    // The library only forgets a player that is removed; it goes on until it is released.
    former?.remove();
    former?.release();
    if (status() !== NOTHING_LOADED) report(NOTHING_LOADED);
  };

  const stopWhenHidden = () => {
    areControlsHidden = true;
    if (loading.isUnderWay()) {
      void unload();
      return;
    }
    pause();
    show(undefined);
  };

  return {
    get status() {
      return status();
    },
    load: async (url, { isLooping = false, label: next } = {}) => {
      pause();
      isGiven = false;
      end = Infinity;
      label = next;
      const place = placeOf(url);
      try {
        const isLoaded = await loading.begin(async (isOver) => {
          report(LOADING);
          const { createAudioPlayer } = await prepareAudio();
          if (isOver()) return;
          const source = { uri: toHttpsUrl(url) };
          if (player) {
            // The same player goes on: Android lets no other one begin while the phone is locked.
            player.replace(source);
            if (isShown && label) player.updateLockScreenMetadata(metadataOf(label));
          } else {
            // An iPhone's session that ends with each pause would stop the video that begins then.
            const created = createAudioPlayer(source, { updateInterval: 250, keepAudioSessionActive: true });
            created.addListener('playbackStatusUpdate', (told) => follow(created, told));
            player = created;
          }
          isGiven = true;
          player.loop = isLooping;
          follow(player, player.currentStatus);
        });
        if (isLoaded && place && !loading.isUnderWay()) await player?.seekTo(place / 1000);
        return isLoaded;
      } catch (error) {
        await unload();
        throw error;
      }
    },
    unload,
    play: async () => {
      const current = loaded();
      requestId += 1;
      const wish = requestId;
      takeAudioFocus(stopWhenHidden);
      // A phone's player stays at its end, where playing does nothing.
      if (current.currentTime >= Math.min(end, current.duration || Infinity)) await current.seekTo(0);
      // A video leaves an iPhone mixing this app's sounds with those of others.
      if (isIos) await prepareAudio();
      if (wish !== requestId) return;
      isPaused = false;
      areControlsHidden = false;
      current.play();
      show(label);
    },
    pause: async () => {
      loaded();
      pause();
      // Android tells of a pause only when the song no longer waits.
      if (status().isBuffering && status().isPlaying) report({ ...status(), isPlaying: false });
    },
    stopWhenHidden,
    seek: async (positionMillis) => {
      const current = loaded();
      const place = Math.max(0, positionMillis);
      if (moveTo(place)) await current.seekTo(place / 1000);
    },
    onStatus,
  };
}
