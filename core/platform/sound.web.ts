import type { Sound } from './sound';

const EVENTS = ['loadedmetadata', 'play', 'playing', 'pause', 'waiting', 'timeupdate', 'seeked', 'ended'] as const;

export function createSound(): Sound {
  let audio: HTMLAudioElement | undefined;

  const unload = async () => {
    const former = audio;
    audio = undefined;
    former?.pause();
    former?.removeAttribute('src');
    former?.load();
  };

  return {
    load: async (address, onStatus) => {
      await unload();
      const current = new Audio(address);
      audio = current;
      const report = ({ type }: Event) => {
        if (audio !== current) return;
        onStatus({
          isPlaying: !current.paused && !current.ended,
          isBuffering: type === 'waiting',
          didJustFinish: type === 'ended',
          positionMillis: current.currentTime * 1000,
          durationMillis: Number.isFinite(current.duration) ? current.duration * 1000 : 0,
          isLoaded: current.readyState >= HTMLMediaElement.HAVE_METADATA,
        });
      };
      for (const event of EVENTS) current.addEventListener(event, report);
      await new Promise<void>((resolve, reject) => {
        current.addEventListener('loadedmetadata', () => resolve());
        current.addEventListener('error', () => reject(new Error(current.error?.message || 'The sound does not play')));
        current.addEventListener('emptied', () => reject(new Error('Another sound was loaded meanwhile')));
      });
    },
    play: async () => audio?.play(),
    pause: async () => audio?.pause(),
    seek: async (positionMillis) => {
      if (audio) audio.currentTime = positionMillis / 1000;
    },
    unload,
  };
}

export const sharedSound = createSound();
