import type { AudioPlayer, AudioStatus } from 'expo-audio';

import { playAlone } from './playAlone';
import { LOADING_LIMIT, NOTHING_LOADED, soundReporter } from './soundStatus';
import type { Sound, SoundStatus } from './soundStatus';

export type { Sound, SoundStatus } from './soundStatus';

type Facility = typeof import('expo-audio');

let facility: Promise<Facility> | undefined;

/** Music plays alone, goes on in the background and with the phone on silent. */
async function startFacility(): Promise<Facility> {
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

function audioFacility(): Promise<Facility> {
  facility ??= startFacility().catch((error: unknown) => {
    facility = undefined;
    throw error;
  });
  return facility;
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

export function createSound(): Sound {
  let player: AudioPlayer | undefined;
  const { status, report, onStatus } = soundReporter();
  let loads = 0;

  const loaded = (): AudioPlayer => {
    if (!player) throw new Error('No sound is loaded');
    return player;
  };

  const pauseForAnother = () => player?.pause();

  const unload = async () => {
    loads += 1;
    if (!player) return;
    player.remove();
    player = undefined;
    report(NOTHING_LOADED);
  };

  return {
    get status() {
      return status();
    },
    load: async (address, { isLooping = false } = {}) => {
      await unload();
      const load = loads;
      const { createAudioPlayer } = await audioFacility();
      if (load !== loads) throw new Error('Another sound was loaded meanwhile');

      const current = createAudioPlayer({ uri: address }, { updateInterval: 250 });
      current.loop = isLooping;
      current.shouldCorrectPitch = true;
      player = current;
      try {
        await new Promise<void>((resolve, reject) => {
          const limit = setTimeout(() => reject(new Error('The sound took too long to load')), LOADING_LIMIT);
          const settle = (next: SoundStatus) => {
            if (load !== loads) reject(new Error('Another sound was loaded meanwhile'));
            else if (next.error) reject(new Error(next.error));
            else if (next.isLoaded) resolve();
            else return;
            clearTimeout(limit);
          };
          current.addListener('playbackStatusUpdate', (raw) => {
            const next = readStatus(raw);
            if (load === loads) report(next);
            settle(next);
          });
          settle(readStatus(current.currentStatus));
        });
      } catch (error) {
        if (load === loads) await unload();
        throw error;
      }
    },
    unload,
    play: async () => {
      const current = loaded();
      // A phone's player stays at its end, where playing does nothing.
      if (current.duration > 0 && current.currentTime >= current.duration) await current.seekTo(0);
      playAlone(pauseForAnother);
      current.play();
    },
    pause: async () => loaded().pause(),
    stop: async () => {
      loaded().pause();
      await loaded().seekTo(0);
    },
    seek: async (positionMillis) => loaded().seekTo(Math.max(0, positionMillis) / 1000),
    onStatus,
  };
}
