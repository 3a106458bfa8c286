/** The status of a player. Times are in milliseconds. */
export interface SoundStatus {
  readonly isLoaded: boolean;
  readonly isPlaying: boolean;
  readonly isBuffering: boolean;
  /** Only true in the one status that is reported at the moment when the song ends. */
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

/** The status from the call of `load` until the song can be played. */
export const LOADING: SoundStatus = { ...NOTHING_LOADED, isBuffering: true };

export type SoundListener = (status: SoundStatus) => void;

/** The details of a song that Android shows in its media controls, also on the lock screen. iOS doesn't show them. */
export interface SoundLabel {
  title: string;
  artist?: string;
  /** The URL of the cover. */
  picture?: string;
}

interface SoundOptions {
  isLooping?: boolean;
  /**
   * The text and picture for Android's media controls. Without these controls, Android stops the sound a few minutes after
   * the phone has been locked.
   */
  label?: SoundLabel;
}

/** A player that holds at most one song. All methods that return a promise reject if they fail. */
export interface Sound {
  readonly status: SoundStatus;
  /**
   * Unloads the current song and loads a new one without starting it. Resolves with true when the song can be played.
   * Resolves with false if loading was cancelled, for example because another song was requested.
   */
  load: (url: string, options?: SoundOptions) => Promise<boolean>;
  unload: () => Promise<void>;
  play: () => Promise<void>;
  pause: () => Promise<void>;
  /** Call this when the player's controls are no longer visible. It pauses the song, or cancels it if it's still loading. */
  stopWhenHidden: () => void;
  seek: (positionMillis: number) => Promise<void>;
  /** Sets the only listener, which replaces the previous one. Pass null to remove it. */
  onStatus: (listener: SoundListener | null) => void;
}

/**
 * Loading a song fails after this time. Without this limit, the spinner would never disappear if a stream neither starts nor
 * fails.
 */
const LOADING_TIMEOUT_MS = 20_000;

/** Tracks the loading of one song at a time. To cancel the loading, call `end(false)`, or `begin` for the next song. */
export function soundLoading() {
  let endNow: ((outcome: boolean | Error) => void) | undefined;
  return {
    isUnderWay: () => !!endNow,
    end: (outcome: boolean | Error) => endNow?.(outcome),
    begin(start: (isOver: () => boolean) => Promise<void>): Promise<boolean> {
      endNow?.(false);
      return new Promise((resolve, reject) => {
        const end = (outcome: boolean | Error) => {
          if (endNow !== end) return;
          endNow = undefined;
          clearTimeout(limit);
          if (outcome instanceof Error) reject(outcome);
          else resolve(outcome);
        };
        const limit = setTimeout(() => end(new Error('The sound took too long to load')), LOADING_TIMEOUT_MS);
        endNow = end;
        start(() => endNow !== end).catch(end);
      });
    },
  };
}
