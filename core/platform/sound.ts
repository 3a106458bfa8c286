import type { AudioMetadata, AudioPlayer, AudioStatus } from 'expo-audio';

import { toWebUrl } from '@/core/util/isWebUrl';
import { isAndroid, isIos } from '@/core/util/system';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

import { takeAudioFocus } from './audioFocus';
import { isPrivateUrl } from './privateNetwork';
import { LOADING, NOTHING_LOADED, soundLoading, soundReporter } from './soundStatus';
import type { Sound, SoundLabel, SoundStatus } from './soundStatus';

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
  /** The URL that the player has received for the current song. It may end with `AS_HLS_STREAM`. */
  let uri = '';
  /** False until the player has received the new song. Until then, its events belong to the previous song. */
  let hasNewSong = false;
  let label: SoundLabel | undefined;
  /**
   * True while Android shows its media controls for this sound. They also keep Android from stopping the sound in the
   * background.
   */
  let hasMediaControls = false;
  /** Counts the calls that play or pause, so that only the latest one has an effect. */
  let requestId = 0;
  let isPaused = true;
  /** True while the sound's controls aren't visible. If the phone resumes the sound during this time, it is paused again. */
  let areControlsHidden = false;
  /**
   * The position in seconds at which the song really ended. Many songs are a little shorter or longer than their stated
   * duration. `Infinity` until the song has been played to its end.
   */
  let end = Infinity;
  /** Resolves when the player has reached the position of the latest `seek`. `undefined` after that. */
  let seeking: Promise<void> | undefined;
  const { status, report, moveTo, startPositionOf, onStatus } = soundReporter();
  const loading = soundLoading();

  const loaded = (): AudioPlayer => {
    if (!player) throw new Error('No sound is loaded');
    return player;
  };

  const follow = (current: AudioPlayer, event: AudioStatus) => {
    if (current !== player || !hasNewSong) return;
    let latest = event;
    if (loading.isUnderWay()) {
      if (event.error && isAndroid && !uri.endsWith(AS_HLS_STREAM)) {
        // The song may be an HLS stream that Android hasn't recognized.
        uri += AS_HLS_STREAM;
        current.replace({ uri });
        return;
      }
      if (event.error) loading.end(new Error(event.error));
      // This event may still belong to the previous song. So use the player's current status instead.
      else if (current.isLoaded) latest = current.currentStatus;
      else return;
    }
    // After a phone call, the system resumes all songs. A tap on an earphone can also start a song. If the song's controls
    // aren't visible, the member couldn't pause it. So pause it here.
    if (areControlsHidden && current.playing) {
      pause();
      return;
    }
    const next = readStatus(latest);
    // While a song is paused or buffering, Android lets other apps play. After buffering, or after a tap on Android's media
    // controls, the song and the other app would play at the same time. This call of `play` silences the other app.
    if (isAndroid && (!status().isPlaying || (status().isBuffering && !next.isBuffering)) && current.playing) {
      isPaused = false;
      current.play();
    }
    if (next.didJustFinish) end = current.currentTime;
    report({
      ...next,
      // Correct two wrong values. While a song is buffering, Android reports that it isn't loaded, and that it's playing even
      // if it has been paused.
      isLoaded: next.isLoaded || (isAndroid && next.isBuffering),
      isPlaying: next.isPlaying && !(next.isBuffering && isPaused),
      // While the player is still jumping to a new position, iOS reports the old one.
      positionMillis: seeking ? status().positionMillis : next.positionMillis,
    });
    loading.end(true);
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

  const pause = () => {
    requestId += 1;
    isPaused = true;
    player?.pause();
  };

  const unload = async () => {
    loading.end(false);
    pause();
    const previous = player;
    player = undefined;
    hasMediaControls = false;
    // `remove` only removes the player from the list in `expo-audio`. The sound continues until `release` is called.
    previous?.remove();
    previous?.release();
    if (status() !== NOTHING_LOADED) report(NOTHING_LOADED);
  };

  const stopWhenHidden = () => {
    areControlsHidden = true;
    if (loading.isUnderWay()) {
      void unload();
      return;
    }
    pause();
    updateMediaControls(undefined);
  };

  return {
    get status() {
      return status();
    },
    load: async (url, { isLooping = false, label: next } = {}) => {
      pause();
      hasNewSong = false;
      end = Infinity;
      seeking = undefined;
      label = next;
      const startPosition = startPositionOf(url);
      try {
        const isLoaded = await loading.begin(async (isOver) => {
          report(LOADING);
          const { createAudioPlayer } = await prepareAudio();
          if (isOver()) return;
          uri = toHttpsUrl(url);
          if (player) {
            // Use the same player again, because Android doesn't let a new one start while the phone is locked.
            player.replace({ uri });
            if (hasMediaControls && label) player.updateLockScreenMetadata(metadataOf(label));
          } else {
            // On iPhones, keep the audio session active when a song is paused. Ending the session would stop a video that
            // starts at that moment.
            const created = createAudioPlayer({ uri }, { updateInterval: 250, keepAudioSessionActive: true });
            created.addListener('playbackStatusUpdate', (event) => follow(created, event));
            player = created;
          }
          // Show the media controls before the song has loaded. If the member locks the phone in the meantime, Android no longer
          // allows this, and would stop the song after a few minutes.
          updateMediaControls(label);
          hasNewSong = true;
          player.loop = isLooping;
          follow(player, player.currentStatus);
        });
        if (isLoaded && startPosition && !loading.isUnderWay()) await player?.seekTo(startPosition / 1000);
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
      const ownRequestId = requestId;
      takeAudioFocus(stopWhenHidden);
      const isAtEnd = () => current.currentTime >= Math.min(end, current.duration || Infinity);
      // After the end of the song, the member may have chosen another position. Wait until the player has reached it.
      if (isAtEnd()) await seeking;
      // If the song has ended, go back to its start, because `play` has no effect at the end of a song.
      if (isAtEnd()) await current.seekTo(0);
      // After a video, iPhones mix this app's audio with that of other apps. So set the audio mode again.
      if (isIos) await prepareAudio();
      if (ownRequestId !== requestId) return;
      isPaused = false;
      areControlsHidden = false;
      current.play();
      updateMediaControls(label);
    },
    pause: async () => {
      loaded();
      pause();
      // Android reports the pause only after the song has finished buffering. So report it here.
      if (status().isBuffering && status().isPlaying) report({ ...status(), isPlaying: false });
    },
    stopWhenHidden,
    seek: async (positionMillis) => {
      const current = loaded();
      const position = Math.max(0, positionMillis);
      if (!moveTo(position)) return;
      const ownSeek = current.seekTo(position / 1000);
      seeking = ownSeek;
      try {
        await ownSeek;
      } finally {
        if (seeking === ownSeek) seeking = undefined;
      }
    },
    onStatus,
  };
}
