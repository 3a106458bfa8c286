import { readMedia } from './browserMedia';
import { playAlone } from './playAlone';
import { LOADING_LIMIT, NOTHING_LOADED, soundReporter } from './soundStatus';
import type { Sound } from './soundStatus';

export type { Sound, SoundStatus } from './soundStatus';

const EVENTS = ['loadedmetadata', 'play', 'playing', 'pause', 'waiting', 'timeupdate', 'seeked', 'ended', 'error'] as const;

export function createSound(): Sound {
  let audio: HTMLAudioElement | undefined;
  const { status, report, onStatus } = soundReporter();

  const loaded = (): HTMLAudioElement => {
    if (!audio) throw new Error('No sound is loaded');
    return audio;
  };

  const pauseForAnother = () => audio?.pause();

  const unload = async () => {
    const former = audio;
    if (!former) return;
    audio = undefined;
    former.pause();
    // Without an address the browser stops fetching.
    former.removeAttribute('src');
    former.load();
    report(NOTHING_LOADED);
  };

  return {
    get status() {
      return status();
    },
    load: async (address, { isLooping = false } = {}) => {
      await unload();
      const current = new Audio(address);
      current.loop = isLooping;
      audio = current;
      for (const event of EVENTS) {
        current.addEventListener(event, () => {
          if (audio === current) report(readMedia(current, event));
        });
      }
      try {
        await new Promise<void>((resolve, reject) => {
          const limit = setTimeout(() => reject(new Error('The sound took too long to load')), LOADING_LIMIT);
          const fail = (message: string) => {
            clearTimeout(limit);
            reject(new Error(message));
          };
          current.addEventListener('loadedmetadata', () => {
            clearTimeout(limit);
            resolve();
          });
          current.addEventListener('error', () => fail(current.error?.message || "The sound can't be played"));
          current.addEventListener('emptied', () => fail('Another sound was loaded meanwhile'));
        });
      } catch (error) {
        if (audio === current) await unload();
        throw error;
      }
    },
    unload,
    play: async () => {
      const current = loaded();
      playAlone(pauseForAnother);
      await current.play();
    },
    pause: async () => loaded().pause(),
    stop: async () => {
      loaded().pause();
      loaded().currentTime = 0;
    },
    seek: async (positionMillis) => {
      loaded().currentTime = Math.max(0, positionMillis) / 1000;
    },
    onStatus,
  };
}
