import type { AudioMetadata, AudioStatus } from 'expo-audio';
import { Platform } from 'react-native';

/**
 * Stands in for expo-audio and does what its Kotlin and Swift do, also where that is surprising. Tests move the phone by hand:
 * nothing loads before `arrive`.
 */

const isAndroid = Platform.OS === 'android';

const players = new Set<PhonePlayer>();
/** The library's own list, which it never clears by itself. A player that isn't on it still plays. */
const listed = new Set<PhonePlayer>();
/** The player that Android's service keeps alive. */
let kept: PhonePlayer | undefined;
let shown: AudioMetadata | undefined;
let isLocked = false;
/** Other apps are silent: Android's audio focus, or the iPhone's session. */
let isAlone = false;
let isMixing = true;

const playing = () => [...players].filter((player) => player.isSounding);

class PhonePlayer {
  loop = false;
  /** Where the song is, in seconds. */
  currentTime = 0;
  private address = '';
  private state: 'buffering' | 'ready' | 'ended' = 'buffering';
  private hasBeenReady = false;
  private isWanted = false;
  /** What Android tells of a player that waits. */
  private wasWanted = false;
  private isGone = false;
  private listener?: (status: AudioStatus) => void;

  constructor(
    { uri }: { uri: string },
    private readonly options: { keepAudioSessionActive?: boolean } = {},
  ) {
    this.address = uri;
    players.add(this);
    listed.add(this);
  }

  get isSounding() {
    return this.isWanted && this.state === 'ready';
  }
  get sound() {
    return this.address;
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
      isLoaded: isAndroid ? !isBuffering : this.hasBeenReady,
      isBuffering,
      playing: isAndroid && isBuffering ? this.wasWanted : this.isSounding,
      didJustFinish: false,
      currentTime: this.currentTime,
      duration: this.duration,
    } as AudioStatus;
  }

  addListener(_event: string, listener: (status: AudioStatus) => void) {
    this.listener = listener;
  }

  play() {
    this.call();
    isAlone = true;
    this.change(() => (this.isWanted = true));
  }

  pause() {
    this.call();
    this.change(() => (this.isWanted = false));
    if (!isAndroid && !this.options.keepAudioSessionActive && playing().length === 0) isAlone = false;
  }

  async seekTo(seconds: number) {
    this.call();
    this.change(() => {
      this.currentTime = seconds;
      this.state = 'buffering';
    });
  }

  replace({ uri }: { uri: string }) {
    this.call();
    this.change(() => {
      this.address = uri;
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
  release() {
    this.call();
    this.isGone = true;
    this.listener = undefined;
    if (kept === this) kept = undefined;
    players.delete(this);
  }

  setActiveForLockScreen(isActive: boolean, metadata?: AudioMetadata) {
    this.call();
    if (isActive && isLocked) throw new Error('Not allowed to start service');
    if (isActive) kept = this;
    else if (kept === this) kept = undefined;
    shown = metadata;
  }

  updateLockScreenMetadata(metadata: AudioMetadata) {
    this.call();
    if (kept === this) shown = metadata;
  }

  /** What it waits for is there. */
  arrive() {
    if (this.state !== 'buffering' || this.isGone) return;
    this.hasBeenReady = true;
    this.change(() => (this.state = 'ready'));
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
    if (isAndroid && wasSounding && playing().length === 0) isAlone = false;
    if (this.state === 'ready') this.wasWanted = this.isWanted;
    const status = { ...this.currentStatus, ...told };
    // What the phone tells reaches the app later than what the app asks for.
    setTimeout(() => this.listener?.(status));
  }

  private call() {
    if (this.isGone) throw new Error('The native object was released');
  }
}

export const createAudioPlayer = (...given: ConstructorParameters<typeof PhonePlayer>) => new PhonePlayer(...given);

export async function setAudioModeAsync({ interruptionMode }: { interruptionMode: string }) {
  isMixing = interruptionMode === 'mixWithOthers';
}

const hear = () => new Promise((resolve) => setTimeout(resolve, 5));

export const phone = {
  /** What sounds now. Some minutes after the phone was locked Android lets nothing go on that isn't kept. */
  sounds: () => playing().filter((player) => !isLocked || !isAndroid || player === kept).map(({ sound }) => sound),
  isAlone: () => isAlone && !isMixing,
  shown: () => (kept ? shown?.title : undefined),
  lock: (isNow: boolean) => {
    isLocked = isNow;
  },
  /** A video that has ended leaves an iPhone's sounds mixing with those of other apps. */
  watchVideo: () => {
    isMixing = !isAndroid;
  },
  isForgotten: () => listed.size === 0,
  /** Until what was told has reached the app. */
  hear,
  arrive: async () => {
    await hear();
    players.forEach((player) => player.arrive());
    await hear();
  },
  end: async () => {
    playing().forEach((player) => player.end());
    await hear();
  },
};
