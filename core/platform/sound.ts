import type { AudioMetadata, AudioPlayer, AudioStatus } from 'expo-audio';

import { toWebUrl } from '@/core/util/isWebUrl';
import { isAndroid } from '@/core/util/system';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

import { takeAudioFocus } from './audioFocus';
import { isPrivateUrl } from './privateNetwork';
import { LOADING, NOTHING_LOADED, soundLoading } from './soundStatus';
import type { Sound, SoundLabel, SoundListener, SoundStatus } from './soundStatus';

export type { Sound, SoundStatus } from './soundStatus';

/**
 * Loads `expo-audio` and sets the audio mode: other apps are silenced, and songs continue in the background and on a
 * muted phone.
 */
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

/**
 * Android only recognizes an HLS stream if its URL ends with ".m3u8". With this addition, the patched `expo-audio` loads any URL
 * as an HLS stream.
 */
const AS_HLS_STREAM = '#m3u8';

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
  let status = NOTHING_LOADED;
  let listener: SoundListener | null = null;
  /** The URL that the player has received for the current song. It may end with `AS_HLS_STREAM`. */
  let uri = '';
  let label: SoundLabel | undefined;
  /**
   * True while Android shows its media controls for this sound. They also keep Android from stopping the sound in the
   * background.
   */
  let hasMediaControls = false;
  /** True after the end of the song, until it starts again or the member chooses another position. */
  let hasEnded = false;
  /** Resolves when the player has reached the position of the latest `seek`. `undefined` after that. */
  let seeking: Promise<void> | undefined;
  const loading = soundLoading();

  const report = (next: SoundStatus) => {
    status = next;
    listener?.(next);
  };

  const loaded = (): AudioPlayer => {
    if (!player) throw new Error('No sound is loaded');
    return player;
  };

  const follow = (event: AudioStatus) => {
    if (!player) return;
    if (loading.isUnderWay()) {
      if (event.error && isAndroid && !uri.endsWith(AS_HLS_STREAM)) {
        // The song may be an HLS stream that Android hasn't recognized.
        uri += AS_HLS_STREAM;
        player.replace({ uri });
        return;
      }
      if (event.error) loading.end(new Error(event.error));
      else if (player.isLoaded) loading.end(true);
      else return;
    }
    if (event.didJustFinish) hasEnded = true;
    const next = readStatus(event);
    report({
      ...next,
      // While a song is buffering, Android reports that it isn't loaded.
      isLoaded: next.isLoaded || (isAndroid && next.isBuffering),
      // While the player is still jumping to a new position, iOS reports the old one.
      positionMillis: seeking ? status.positionMillis : next.positionMillis,
    });
  };

  const updateMediaControls = (shown: SoundLabel | undefined) => {
    if (!isAndroid || hasMediaControls === !!shown) return;
    try {
      if (shown) player?.setActiveForLockScreen(true, metadataOf(shown), { showSeekBackward: true, showSeekForward: true });
      else player?.setActiveForLockScreen(false);
      hasMediaControls = !!shown;
    } catch {
      // Android may refuse to show the media controls while the app is in the background. The song can still be played, and
      // the next call of `play` tries to show them again.
    }
  };

  const unload = async () => {
    loading.end(false);
    const previous = player;
    player = undefined;
    hasMediaControls = false;
    previous?.pause();
    // `remove` only removes the player from the list in `expo-audio`. The sound continues until `release` is called.
    previous?.remove();
    previous?.release();
    if (status !== NOTHING_LOADED) report(NOTHING_LOADED);
  };

  const stopWhenHidden = () => {
    if (loading.isUnderWay()) {
      void unload();
      return;
    }
    player?.pause();
    updateMediaControls(undefined);
  };

  return {
    get status() {
      return status;
    },
    load: async (url, { isLooping = false, label: nextLabel } = {}) => {
      player?.pause();
      hasEnded = false;
      seeking = undefined;
      label = nextLabel;
      uri = toHttpsUrl(url);
      try {
        return await loading.begin(async (isOver) => {
          report(LOADING);
          if (player) {
            // Use the same player again, because Android doesn't let a new one start while the phone is locked.
            player.replace({ uri });
            if (hasMediaControls && label) player.updateLockScreenMetadata(metadataOf(label));
          } else {
            const { createAudioPlayer } = await prepareAudio();
            if (isOver()) return;
            // On iPhones, keep the audio session active when a song is paused. Ending the session would stop a video that
            // starts at that moment.
            player = createAudioPlayer({ uri }, { updateInterval: 250, keepAudioSessionActive: true });
            player.addListener('playbackStatusUpdate', follow);
          }
          // Show the media controls before the song has loaded. If the member locks the phone in the meantime, Android no longer
          // allows this, and would stop the song after a few minutes.
          updateMediaControls(label);
          player.loop = isLooping;
          follow(player.currentStatus);
        });
      } catch (error) {
        await unload();
        throw error;
      }
    },
    unload,
    play: async () => {
      const current = loaded();
      takeAudioFocus(stopWhenHidden);
      await seeking;
      // `play` has no effect at the end of a song.
      if (hasEnded) await current.seekTo(0);
      hasEnded = false;
      current.play();
      updateMediaControls(label);
    },
    pause: async () => loaded().pause(),
    stopWhenHidden,
    seek: async (positionMillis) => {
      const current = loaded();
      const position = Math.max(0, positionMillis);
      hasEnded = false;
      // Report the new position before the player has reached it. Otherwise, a second press of "10 seconds forward" would start
      // from the old position.
      report({ ...status, positionMillis: position, didJustFinish: false });
      const ownSeek = current.seekTo(position / 1000);
      seeking = ownSeek;
      await ownSeek;
      if (seeking === ownSeek) seeking = undefined;
    },
    onStatus: (next) => {
      listener = next;
    },
  };
}
