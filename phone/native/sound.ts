import type { AudioMetadata, AudioStatus } from 'expo-audio';

import { SharedObject } from './expoObjects';

/**
 * Simulates expo-audio. It behaves like the library's Kotlin and Swift code, also where that code has faults.
 *
 * `later` runs the task that sends an event to the app. `load` is called whenever a song starts to load, and receives a
 * function that finishes the loading. By default, songs finish loading only when a test calls `phone.arrive`.
 */
export function soundLibrary(
  isAndroid: boolean,
  later: (task: () => void) => void,
  load: (arrive: () => void) => void = () => undefined,
) {
  const players = new Set<PhonePlayer>();
  /**
   * The players in expo-audio's own list. `remove` only deletes a player from this list. To stop the player, the app must
   * also call `release`.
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
    _url = '';
    _state: 'buffering' | 'ready' | 'ended' | 'broken' = 'buffering';
    _hasBeenReady = false;
    /** True after `play`, even if the song is still loading. */
    _isWanted = false;
    /**
     * The value of `_isWanted` before the song began to load. Until the song is loaded, Android reports this old value as
     * `playing`.
     */
    _wasWanted = false;

    constructor(
      { uri }: { uri: string },
      _updateInterval: number,
      readonly _staysActive: boolean,
    ) {
      super();
      this._url = uri;
      players.add(this);
      listed.add(this);
      load(() => this.arrive());
    }

    get isSounding() {
      return this._isWanted && this._state === 'ready';
    }
    get sound() {
      return this._url;
    }
    get duration() {
      return this._hasBeenReady ? 100 : 0;
    }
    get isLoaded() {
      return this.currentStatus.isLoaded;
    }
    get playing() {
      return this.isSounding;
    }

    get currentStatus() {
      this._assertNotReleased();
      const isBuffering = this._state === 'buffering' && (isAndroid || this._isWanted || !this._hasBeenReady);
      return {
        isLoaded: isAndroid ? !isBuffering && this._state !== 'broken' : this._hasBeenReady,
        isBuffering,
        playing: isAndroid && isBuffering ? this._wasWanted : this.isSounding,
        didJustFinish: false,
        currentTime: this.currentTime,
        duration: this.duration,
      } as AudioStatus;
    }

    play() {
      this._assertNotReleased();
      silencesOthers = true;
      this._change(() => (this._isWanted = true));
    }

    pause() {
      this._assertNotReleased();
      this._change(() => (this._isWanted = false));
      if (!isAndroid && !this._staysActive && playing().length === 0) silencesOthers = false;
    }

    async seekTo(seconds: number) {
      this._assertNotReleased();
      // iOS keeps the old position until the player has reached the new one.
      if (!isAndroid) await new Promise<void>(later);
      if (this.isReleased) return;
      this._change(() => {
        this.currentTime = seconds;
        if (this._state !== 'broken') this._state = 'buffering';
      });
    }

    replace({ uri }: { uri: string }) {
      this._assertNotReleased();
      this._change(() => {
        this._url = uri;
        this.currentTime = 0;
        this._hasBeenReady = false;
        this._state = 'buffering';
      });
    }

    /** Only removes the player from the library's list (`listed`). The player itself continues to play. */
    remove() {
      this._assertNotReleased();
      listed.delete(this);
    }

    /**
     * Ends the player and its song. If the song was still playing, other apps stay silenced, because expo-audio doesn't
     * notice that the song has ended.
     */
    override release() {
      this._assertNotReleased();
      super.release();
      if (backgroundPlayer === this) backgroundPlayer = undefined;
      if (controlledPlayer === this) controlledPlayer = undefined;
      players.delete(this);
    }

    setActiveForLockScreen(isActive: boolean, metadata?: AudioMetadata) {
      this._assertNotReleased();
      if (isActive && isLocked) throw new Error('Not allowed to start service');
      if (isActive) backgroundPlayer = this;
      else if (backgroundPlayer === this) {
        backgroundPlayer = undefined;
        if (controlledPlayer === this) controlledPlayer = undefined;
      }
      shown = metadata;
    }

    updateLockScreenMetadata(metadata: AudioMetadata) {
      this._assertNotReleased();
      if (backgroundPlayer === this) shown = metadata;
    }

    /** Ends the loading, so that the song can be played. */
    arrive() {
      if (this._state !== 'buffering' || this.isReleased) return;
      if (isAndroid && /hls(?!.*m3u8$)/.test(this._url)) {
        // Android doesn't recognize this HLS stream.
        this.breakOff();
        return;
      }
      this._hasBeenReady = true;
      this._change(() => (this._state = 'ready'));
    }

    /** Simulates that a song stops, because the connection is lost and the loaded part of the song has been played. */
    breakOff() {
      this._hasBeenReady = false;
      this._wasWanted = false;
      this._change(() => (this._state = 'broken'), { error: 'Source error' });
      // After the status with the error, Android sends another status without the error.
      if (isAndroid) this._change(() => undefined);
    }

    /**
     * Plays or pauses without a request from the app, for example after a media button was pressed. Unlike `play`, this
     * doesn't silence other apps, and loads a song again that has stopped with an error.
     */
    press(isWanted: boolean) {
      this._change(() => {
        this._isWanted = isWanted;
        if (isWanted && this._state === 'broken') this._state = 'buffering';
      });
    }

    end() {
      // iOS only estimates the length of a song. So when the song ends, the position isn't exactly the same as `duration`.
      this.currentTime = this.duration - (isAndroid ? 0 : 0.2);
      this._isWanted = isAndroid && this._isWanted;
      this._change(() => (this._state = isAndroid ? 'ended' : 'ready'), { didJustFinish: true, playing: false });
    }

    _change(make: () => void, extra: Partial<AudioStatus> = {}) {
      const wasSounding = this.isSounding;
      make();
      if (isAndroid && this.isSounding) controlledPlayer = this;
      if (isAndroid && wasSounding && playing().length === 0) silencesOthers = false;
      if (this._state === 'ready') this._wasWanted = this._isWanted;
      const status = { ...this.currentStatus, ...extra };
      if (this._state === 'buffering') load(() => this.arrive());
      // The app receives events later than the results of its own calls.
      later(() => !this.isReleased && this.emit('playbackStatusUpdate', status));
    }

    _assertNotReleased() {
      if (this.isReleased) throw new Error('The native object was released');
    }
  }

  const flushEvents = () => new Promise((resolve) => setTimeout(resolve, 5));

  const phone = {
    /**
     * The URLs of the songs that can be heard now. On a locked Android phone, only `backgroundPlayer` can be heard, because
     * Android stops all other players after a few minutes.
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
    /** Presses a button of Android's media notification, or of earbuds. On iOS the app offers no such buttons. */
    press: async (button: 'play' | 'pause') => {
      controlledPlayer?.press(button === 'play');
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
