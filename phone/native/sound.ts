import type { AudioMetadata, AudioStatus } from 'expo-audio';

import { SharedObject } from './expoObjects';

/**
 * expo-audio as its Kotlin and Swift do it, also where that is surprising. `later` brings what the phone tells to the app.
 * Songs load when somebody says `arrive`, or by themselves with `load`, which gets that call.
 */
export function soundLibrary(isAndroid: boolean, later: (task: () => void) => void, load: (arrive: () => void) => void = () => undefined) {
  const players = new Set<PhonePlayer>();
  /** The library's own list, which it never clears by itself. A player that isn't on it still plays. */
  const listed = new Set<PhonePlayer>();
  /** The player that Android's service keeps alive. */
  let kept: PhonePlayer | undefined;
  let shown: AudioMetadata | undefined;
  let isLocked = false;
  /** Other apps are silent: Android's audio focus, or the iPhone's session. */
  let isAlone = false;
  /** Which player Android's own buttons reach: the last that played, unless its session is gone. */
  let pressed: PhonePlayer | undefined;
  let isMixing = true;

  const playing = () => [...players].filter((player) => player.isSounding);

  class PhonePlayer extends SharedObject {
    loop = false;
    /** Where the song is, in seconds. */
    currentTime = 0;
    private url = '';
    private state: 'buffering' | 'ready' | 'ended' | 'broken' = 'buffering';
    private hasBeenReady = false;
    private isWanted = false;
    /** What Android tells of a player that waits. */
    private wasWanted = false;
    /** A call has paused it, and its end lets it go on. */
    private isInterrupted = false;

    constructor(
      { uri }: { uri: string },
      _updateInterval: number,
      private readonly staysActive: boolean,
    ) {
      super();
      this.url = uri;
      players.add(this);
      listed.add(this);
      load(() => this.arrive());
    }

    get isSounding() {
      return this.isWanted && this.state === 'ready';
    }
    get sound() {
      return this.url;
    }
    get duration() {
      return this.hasBeenReady ? 100 : 0;
    }
    get isLoaded() {
      return this.currentStatus.isLoaded;
    }
    get playing() {
      return this.isSounding;
    }

    get currentStatus() {
      this.call();
      const isBuffering = this.state === 'buffering' && (isAndroid || this.isWanted || !this.hasBeenReady);
      return {
        isLoaded: isAndroid ? !isBuffering && this.state !== 'broken' : this.hasBeenReady,
        isBuffering,
        playing: isAndroid && isBuffering ? this.wasWanted : this.isSounding,
        didJustFinish: false,
        currentTime: this.currentTime,
        duration: this.duration,
      } as AudioStatus;
    }

    play() {
      this.call();
      isAlone = true;
      this.change(() => (this.isWanted = true));
    }

    pause() {
      this.call();
      this.change(() => (this.isWanted = false));
      if (!isAndroid && !this.staysActive && playing().length === 0) isAlone = false;
    }

    async seekTo(seconds: number) {
      this.call();
      this.change(() => {
        this.currentTime = seconds;
        if (this.state !== 'broken') this.state = 'buffering';
      });
    }

    replace({ uri }: { uri: string }) {
      this.call();
      this.change(() => {
        this.url = uri;
        this.currentTime = 0;
        this.hasBeenReady = false;
        this.state = 'buffering';
      });
    }

    /** It goes on: only the library doesn't know it any more. */
    remove() {
      this.call();
      listed.delete(this);
    }

    /** Nobody hears any more that it has ended, so that other apps aren't let go on. */
    override release() {
      this.call();
      super.release();
      if (kept === this) kept = undefined;
      if (pressed === this) pressed = undefined;
      players.delete(this);
    }

    setActiveForLockScreen(isActive: boolean, metadata?: AudioMetadata) {
      this.call();
      if (isActive && isLocked) throw new Error('Not allowed to start service');
      if (isActive) kept = this;
      else if (kept === this) {
        kept = undefined;
        if (pressed === this) pressed = undefined;
      }
      shown = metadata;
    }

    updateLockScreenMetadata(metadata: AudioMetadata) {
      this.call();
      if (kept === this) shown = metadata;
    }

    /** What it waits for is there. */
    arrive() {
      if (this.state !== 'buffering' || this.isReleased) return;
      this.hasBeenReady = true;
      this.change(() => (this.state = 'ready'));
    }

    /** The network has gone, and what had come of the song has been heard. */
    breakOff() {
      this.hasBeenReady = false;
      this.change(() => (this.state = 'broken'), { error: 'Source error' });
      // Android goes on to tell of it, without saying why.
      if (isAndroid) this.change(() => undefined);
    }

    /** By the phone itself, which doesn't see to it that other apps fall silent. */
    press(isWanted: boolean) {
      this.change(() => (this.isWanted = isWanted));
    }

    interrupt(isNow: boolean) {
      if (isNow ? !this.isSounding : !this.isInterrupted) return;
      this.isInterrupted = isNow;
      if (!isNow) isAlone = true;
      this.press(!isNow);
    }

    end() {
      // An iPhone reckons how long a song is, which is seldom quite right.
      this.currentTime = this.duration - (isAndroid ? 0 : 0.2);
      this.isWanted = isAndroid && this.isWanted;
      this.change(() => (this.state = isAndroid ? 'ended' : 'ready'), { didJustFinish: true, playing: false });
    }

    private change(make: () => void, told: Partial<AudioStatus> = {}) {
      const wasSounding = this.isSounding;
      make();
      if (isAndroid && this.isSounding) pressed = this;
      if (isAndroid && wasSounding && playing().length === 0) isAlone = false;
      if (this.state === 'ready') this.wasWanted = this.isWanted;
      const status = { ...this.currentStatus, ...told };
      if (this.state === 'buffering') load(() => this.arrive());
      // What the phone tells reaches the app later than what the app asks for.
      later(() => !this.isReleased && this.emit('playbackStatusUpdate', status));
    }

    private call() {
      if (this.isReleased) throw new Error('The native object was released');
    }
  }

  const hear = () => new Promise((resolve) => setTimeout(resolve, 5));

  const phone = {
    /** What sounds now. Some minutes after the phone was locked Android lets nothing go on that isn't kept. */
    sounds: () => playing().filter((player) => !isLocked || !isAndroid || player === kept).map(({ sound }) => sound),
    isAlone: () => isAlone && !isMixing,
    shown: () => (kept ? shown?.title : undefined),
    cover: () => shown?.artworkUrl,
    lock: (isNow: boolean) => {
      isLocked = isNow;
    },
    /** A video that has ended leaves an iPhone's sounds mixing with those of other apps. */
    watchVideo: () => {
      isMixing = !isAndroid;
    },
    /** A button of Android's media notification, or of an earbud. The app gives an iPhone none. */
    press: async (button: 'play' | 'pause') => {
      pressed?.press(button === 'play');
      await hear();
    },
    /** Somebody calls, or hangs up. */
    call: async (isNow: boolean) => {
      players.forEach((player) => player.interrupt(isNow));
      await hear();
    },
    isForgotten: () => listed.size === 0,
    /** Until what was told has reached the app. */
    hear,
    arrive: async () => {
      await hear();
      players.forEach((player) => player.arrive());
      await hear();
    },
    breakOff: async () => {
      playing().forEach((player) => player.breakOff());
      await hear();
    },
    end: async () => {
      playing().forEach((player) => player.end());
      await hear();
    },
  };

  return {
    phone,
    AudioPlayer: PhonePlayer,
    setAudioModeAsync: async ({ interruptionMode }: { interruptionMode: string }) => {
      isMixing = interruptionMode === 'mixWithOthers';
    },
  };
}
