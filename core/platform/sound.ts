import type { AudioPlayer } from 'expo-audio';

/** Times in milliseconds. */
export interface SoundStatus {
  isPlaying: boolean;
  isBuffering: boolean;
  didJustFinish: boolean;
  positionMillis: number;
  durationMillis: number;
  isLoaded: boolean;
}

export interface Sound {
  /** Takes the place of what was loaded before; rejects when the address doesn't play. */
  load: (address: string, onStatus: (status: SoundStatus) => void) => Promise<void>;
  play: () => Promise<void>;
  pause: () => Promise<void>;
  seek: (positionMillis: number) => Promise<void>;
  unload: () => Promise<void>;
}

let facility: Promise<typeof import('expo-audio')> | undefined;

/** Music goes on in the background and with the phone on silent, and alone. */
async function startFacility() {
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

export function createSound(): Sound {
  let player: AudioPlayer | undefined;
  let loads = 0;

  const unload = async () => {
    loads += 1;
    player?.remove();
    player = undefined;
  };

  return {
    load: async (address, onStatus) => {
      await unload();
      const current = loads;
      facility ??= startFacility();
      const { createAudioPlayer } = await facility;
      if (current !== loads) throw new Error('Another sound was loaded meanwhile');

      const loading = createAudioPlayer({ uri: address }, { updateInterval: 500 });
      player = loading;
      await new Promise<void>((resolve, reject) => {
        loading.addListener('playbackStatusUpdate', (status) => {
          if (current !== loads) {
            reject(new Error('Another sound was loaded meanwhile'));
            return;
          }
          onStatus({
            isPlaying: status.playing,
            isBuffering: status.isBuffering,
            didJustFinish: status.didJustFinish,
            positionMillis: status.currentTime * 1000,
            durationMillis: status.duration * 1000,
            isLoaded: status.isLoaded,
          });
          if (status.error) reject(new Error(status.error));
          else if (status.isLoaded) resolve();
        });
      });
    },
    play: async () => player?.play(),
    pause: async () => player?.pause(),
    seek: async (positionMillis) => player?.seekTo(positionMillis / 1000),
    unload,
  };
}

/** The one sound that all songs of portfolios play through, so that only one of them plays at a time. */
export const sharedSound = createSound();
