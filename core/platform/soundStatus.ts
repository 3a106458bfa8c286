/** What a sound is doing; times in milliseconds. */
export interface SoundStatus {
  readonly isLoaded: boolean;
  readonly isPlaying: boolean;
  readonly isBuffering: boolean;
  /** True in the one report that tells of the end. */
  readonly didJustFinish: boolean;
  readonly positionMillis: number;
  readonly durationMillis: number;
  readonly error?: string;
}

export const NOTHING_LOADED: SoundStatus = {
  isLoaded: false,
  isPlaying: false,
  isBuffering: false,
  didJustFinish: false,
  positionMillis: 0,
  durationMillis: 0,
};

/** Keeps what a sound is doing, and tells its listener of each change. */
export function soundReporter() {
  let status = NOTHING_LOADED;
  let listener: ((status: SoundStatus) => void) | null = null;
  return {
    status: () => status,
    report: (next: SoundStatus) => {
      status = next;
      listener?.(next);
    },
    onStatus: (next: typeof listener) => {
      listener = next;
    },
  };
}

/** One sound that holds at most one song. Every operation rejects when it can't be done. */
export interface Sound {
  readonly status: SoundStatus;
  /** Lets go of what was loaded and resolves once the new song can be played. It doesn't start it. */
  load: (address: string, options?: { isLooping?: boolean }) => Promise<void>;
  unload: () => Promise<void>;
  play: () => Promise<void>;
  pause: () => Promise<void>;
  /** Pauses at the beginning; the song stays loaded. */
  stop: () => Promise<void>;
  seek: (positionMillis: number) => Promise<void>;
  /** Replaces the former listener; null takes it away. */
  onStatus: (listener: ((status: SoundStatus) => void) | null) => void;
}

/** A stream that neither starts nor fails would leave its screen waiting for ever. */
export const LOADING_LIMIT = 20_000;
