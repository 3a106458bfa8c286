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

/** From when a song is wanted until it can be played. */
export const LOADING: SoundStatus = { ...NOTHING_LOADED, isBuffering: true };

/** Keeps what a sound is doing, and tells its listener of each change. */
export function soundReporter() {
  let status = NOTHING_LOADED;
  let listener: ((status: SoundStatus) => void) | null = null;
  let song = '';
  /** It broke off, and hasn't played since. */
  let isBroken = false;
  /** Where it played last, or was put since. */
  let place = 0;
  const hasPlayer = () => status !== LOADING && status !== NOTHING_LOADED;
  const report = (next: SoundStatus) => {
    const { durationMillis } = status;
    isBroken = !!next.error || (isBroken && !next.isPlaying);
    if (next.isPlaying && !next.error) place = next.positionMillis;
    status = next;
    // A player that broke may forget where it was and how long its song is, which the slider still shows.
    if (isBroken && !next.isLoaded && hasPlayer()) {
      status = { ...next, positionMillis: place, durationMillis: next.durationMillis || durationMillis };
    }
    listener?.(status);
  };
  return {
    status: () => status,
    report,
    /** Whether the player can go there now. A song that broke off does when it loads again. */
    moveTo: (positionMillis: number): boolean => {
      if (!hasPlayer()) return false;
      place = positionMillis;
      if (!status.isLoaded) report(status);
      return status.isLoaded;
    },
    /** Where the song of this address begins once it is loaded. */
    placeOf: (url: string): number => {
      isBroken &&= url === song;
      if (!isBroken) place = 0;
      song = url;
      return place;
    },
    onStatus: (next: typeof listener) => {
      listener = next;
    },
  };
}

/** What a phone shows of a sound on its locked screen. */
export interface SoundLabel {
  title: string;
  artist?: string;
  /** The address of its cover. */
  picture?: string;
}

export interface SoundOptions {
  isLooping?: boolean;
  /** Android ends a sound some minutes after the phone was locked, unless it can show what plays. */
  label?: SoundLabel;
}

/** One sound that holds at most one song. Every operation rejects when it can't be done. */
export interface Sound {
  readonly status: SoundStatus;
  /**
   * Lets go of what was loaded and resolves once the new song can be played, which it doesn't start. It gives false when it
   * was called off: another song is wanted by now, or none. The one that a gap in the network broke off goes on there.
   */
  load: (url: string, options?: SoundOptions) => Promise<boolean>;
  unload: () => Promise<void>;
  play: () => Promise<void>;
  pause: () => Promise<void>;
  /** For a sound whose controls go out of sight: it pauses, and what still loads is called off. */
  stopWhenHidden: () => void;
  seek: (positionMillis: number) => Promise<void>;
  /** Replaces the former listener; null takes it away. */
  onStatus: (listener: ((status: SoundStatus) => void) | null) => void;
}

/** A stream that neither starts nor fails would leave its screen waiting for ever. */
const LOADING_LIMIT = 20_000;

/** Follows one loading at a time: the next one, or an `end(false)`, calls it off. */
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
        const limit = setTimeout(() => end(new Error('The sound took too long to load')), LOADING_LIMIT);
        endNow = end;
        start(() => endNow !== end).catch(end);
      });
    },
  };
}
