import { takeAudioFocus } from './audioFocus';
import { readMedia } from './browserMedia';
import { LOADING, NOTHING_LOADED, soundLoading } from './soundStatus';
import type { Sound, SoundListener, SoundStatus } from './soundStatus';

export type { Sound, SoundStatus } from './soundStatus';

const EVENTS = ['loadedmetadata', 'play', 'playing', 'pause', 'waiting', 'timeupdate', 'seeked', 'ended', 'error'] as const;

export function createSound(): Sound {
  let audio: HTMLAudioElement | undefined;
  let status = NOTHING_LOADED;
  let listener: SoundListener | null = null;
  const loading = soundLoading();

  const report = (next: SoundStatus) => {
    status = next;
    listener?.(next);
  };

  const loaded = (): HTMLAudioElement => {
    if (!audio) throw new Error('No sound is loaded');
    return audio;
  };

  const unload = async () => {
    loading.end(false);
    const previous = audio;
    if (!previous) return;
    audio = undefined;
    previous.pause();
    // Remove the URL, so that the browser stops downloading the sound.
    previous.removeAttribute('src');
    previous.load();
    report(NOTHING_LOADED);
  };

  const stopWhenHidden = () => {
    if (loading.isUnderWay()) void unload();
    else audio?.pause();
  };

  return {
    get status() {
      return status;
    },
    load: async (url, { isLooping = false } = {}) => {
      void unload();
      try {
        return await loading.begin(async () => {
          report(LOADING);
          const current = new Audio(url);
          current.loop = isLooping;
          audio = current;
          for (const event of EVENTS) {
            current.addEventListener(event, () => {
              if (audio !== current) return;
              if (loading.isUnderWay()) {
                if (current.error) loading.end(new Error(current.error.message || "The sound can't be played"));
                else if (event === 'loadedmetadata') loading.end(true);
                else return;
              }
              report(readMedia(current, event));
            });
          }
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
      await current.play();
    },
    pause: async () => loaded().pause(),
    stopWhenHidden,
    seek: async (positionMillis) => {
      loaded().currentTime = Math.max(0, positionMillis) / 1000;
    },
    onStatus: (next) => {
      listener = next;
    },
  };
}
