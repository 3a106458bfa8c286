import type { AudioMetadata, AudioStatus } from 'expo-audio';

import { SharedObject } from './expoObjects';

/**
 * Simulates expo-audio. It behaves like the library's Kotlin and Swift code, also where that code has faults.
 *
 * `later` runs a task that reports something to the app. `load` is called whenever a song starts to load. It receives a
 * function that ends the loading. Without `load`, a song is loaded only when a test calls `arrive`.
 */
export function soundLibrary(
  isAndroid: boolean,
  later: (task: () => void) => void,
  load: (arrive: () => void) => void = () => undefined,
) {
  const players = new Set<PhonePlayer>();
  /**
   * The players that the library keeps in its own list until the app calls `remove`. A player that isn't in this list can
   * still play.
   */
  const listed = new Set<PhonePlayer>();
  /** The player that Android's media service keeps running in the background. */
  let backgroundPlayer: PhonePlayer | undefined;
  /** The title and cover that the app has passed for the phone's media controls. */
  let shown: AudioMetadata | undefined;
  let isLocked = false;
  /** True while other apps are silenced: by Android's audio focus, or by the audio session on iOS. */
  let silencesOthers = false;
  /** The player that Android's media buttons control: the one that played last. `undefined` if its media session is gone. */
  let controlledPlayer: PhonePlayer | undefined;
  /** True while songs of this app and of other apps can be heard at the same time. */
  let isMixing = true;

  const playing = () => [...players].filter((player) => player.isSounding);

  class PhonePlayer extends SharedObject {
    loop = false;
    /** The current position in the song, in seconds. */
    currentTime = 0;
    private url = '';
    private state: 'buffering' | 'ready' | 'ended' | 'broken' = 'buffering';
    private hasBeenReady = false;
    /** True after `play`, even if the song is still loading. */
    private isWanted = false;
    /** The value of `isWanted` before the player began to load. Android reports it as `playing` until the song is loaded. */
    private wasWanted = false;
    /** True while a phone call has paused this player. It continues after the call. */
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
      this.assertNotReleased();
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
      this.assertNotReleased();
      silencesOthers = true;
      this.change(() => (this.isWanted = true));
    }

    pause() {
      this.assertNotReleased();
      this.change(() => (this.isWanted = false));
      if (!isAndroid && !this.staysActive && playing().length === 0) silencesOthers = false;
    }

    async seekTo(seconds: number) {
      this.assertNotReleased();
      this.change(() => {
        this.currentTime = seconds;
        if (this.state !== 'broken') this.state = 'buffering';
      });
    }

    replace({ uri }: { uri: string }) {
      this.assertNotReleased();
      this.change(() => {
        this.url = uri;
        this.currentTime = 0;
        this.hasBeenReady = false;
        this.state = 'buffering';
      });
    }

    /** Only removes the player from the library's list (`listed`). The player itself continues to play. */
    remove() {
      this.assertNotReleased();
      listed.delete(this);
    }

    /** Ends the player, but the library doesn't notice this. So if the song was still playing, other apps stay silenced. */
    override release() {
      this.assertNotReleased();
      super.release();
      if (backgroundPlayer === this) backgroundPlayer = undefined;
      if (controlledPlayer === this) controlledPlayer = undefined;
      players.delete(this);
    }

    setActiveForLockScreen(isActive: boolean, metadata?: AudioMetadata) {
      this.assertNotReleased();
      if (isActive && isLocked) throw new Error('Not allowed to start service');
      if (isActive) backgroundPlayer = this;
      else if (backgroundPlayer === this) {
        backgroundPlayer = undefined;
        if (controlledPlayer === this) controlledPlayer = undefined;
      }
      shown = metadata;
    }

    updateLockScreenMetadata(metadata: AudioMetadata) {
      this.assertNotReleased();
      if (backgroundPlayer === this) shown = metadata;
    }

    /** Ends the loading, so that the song can be played. */
    arrive() {
      if (this.state !== 'buffering' || this.isReleased) return;
      this.hasBeenReady = true;
      this.change(() => (this.state = 'ready'));
    }

    /** Simulates a lost network connection, after everything that was already loaded has been played. */
    breakOff() {
      this.hasBeenReady = false;
      this.change(() => (this.state = 'broken'), { error: 'Source error' });
      // Android sends one more status afterwards, without the error.
      if (isAndroid) this.change(() => undefined);
    }

    /** Plays or pauses on behalf of the phone, not of the app. Unlike `play`, this doesn't silence other apps. */
    press(isWanted: boolean) {
      this.change(() => (this.isWanted = isWanted));
    }

    interrupt(isOn: boolean) {
      if (isOn ? !this.isSounding : !this.isInterrupted) return;
      this.isInterrupted = isOn;
      if (!isOn) silencesOthers = true;
      this.press(!isOn);
    }

    end() {
      // iOS only estimates the length of a song, and the estimate is rarely exact.
      this.currentTime = this.duration - (isAndroid ? 0 : 0.2);
      this.isWanted = isAndroid && this.isWanted;
      this.change(() => (this.state = isAndroid ? 'ended' : 'ready'), { didJustFinish: true, playing: false });
    }

    private change(make: () => void, extra: Partial<AudioStatus> = {}) {
      const wasSounding = this.isSounding;
      make();
      if (isAndroid && this.isSounding) controlledPlayer = this;
      if (isAndroid && wasSounding && playing().length === 0) silencesOthers = false;
      if (this.state === 'ready') this.wasWanted = this.isWanted;
      const status = { ...this.currentStatus, ...extra };
      if (this.state === 'buffering') load(() => this.arrive());
      // The app receives events later than the results of its own calls.
      later(() => !this.isReleased && this.emit('playbackStatusUpdate', status));
    }

    private assertNotReleased() {
      if (this.isReleased) throw new Error('The native object was released');
    }
  }

  const flushEvents = () => new Promise((resolve) => setTimeout(resolve, 5));

  const phone = {
    /**
     * The URLs of the songs that can be heard now. A few minutes after the phone was locked, Android stops every player
     * except the one that its media service keeps running.
     */
    sounds: () =>
      playing()
        .filter((player) => !isLocked || !isAndroid || player === backgroundPlayer)
        .map(({ sound }) => sound),
    silencesOthers: () => silencesOthers && !isMixing,
    shown: () => (backgroundPlayer ? shown?.title : undefined),
    cover: () => shown?.artworkUrl,
    lock: (isOn: boolean) => {
      isLocked = isOn;
    },
    /** Simulates the end of a video. On iOS, the app's sounds are mixed with those of other apps from then on. */
    watchVideo: () => {
      isMixing = !isAndroid;
    },
    /** Presses a button of Android's media notification, or of earbuds. On iOS the app offers no such buttons. */
    press: async (button: 'play' | 'pause') => {
      controlledPlayer?.press(button === 'play');
      await flushEvents();
    },
    /** Starts a phone call, or ends it if `isOn` is false. */
    call: async (isOn: boolean) => {
      players.forEach((player) => player.interrupt(isOn));
      await flushEvents();
    },
    isForgotten: () => listed.size === 0,
    /** Resolves when the app has received all events. */
    flushEvents,
    arrive: async () => {
      await flushEvents();
      players.forEach((player) => player.arrive());
      await flushEvents();
    },
    breakOff: async () => {
      playing().forEach((player) => player.breakOff());
      await flushEvents();
    },
    end: async () => {
      playing().forEach((player) => player.end());
      await flushEvents();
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
