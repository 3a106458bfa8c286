import type { SoundStatus } from './soundStatus';

/** Returns the status of a browser's audio or video element after the given event. */
export const readMedia = (media: HTMLMediaElement, event: string): SoundStatus => ({
  isLoaded: !media.error && media.readyState >= HTMLMediaElement.HAVE_METADATA,
  isPlaying: !media.error && !media.paused && !media.ended,
  isBuffering: event === 'waiting',
  didJustFinish: event === 'ended',
  positionMillis: Math.round((media.ended ? media.duration : media.currentTime) * 1000),
  durationMillis: Number.isFinite(media.duration) ? Math.round(media.duration * 1000) : 0,
  ...(media.error && { error: media.error.message || "The media can't be played" }),
});
