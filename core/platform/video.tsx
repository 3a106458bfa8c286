import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import type { VideoPlayer, VideoView } from 'expo-video';
import { Component } from 'react';
import { View } from 'react-native';

import { isIos } from '@/core/util/system';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

import { takeAudioFocus } from './audioFocus';
import { NOTHING_LOADED } from './soundStatus';
import type { SoundStatus } from './soundStatus';
import type { VideoProps } from './videoProps';

export type { VideoProps } from './videoProps';

const STATUS_INTERVAL_S = 0.25;

/**
 * Shows full-screen videos in landscape format on Android, where the full-screen player is a separate activity with its own
 * orientation. On iOS, `_onFullscreen` rotates the app instead.
 */
const LANDSCAPE = isIos ? undefined : ({ enable: true, orientation: 'landscape' } as const);

const millis = (seconds: number) => (seconds > 0 && Number.isFinite(seconds) ? Math.round(seconds * 1000) : 0);

interface State {
  Library: typeof VideoView | null;
  isFullscreen: boolean;
}

/**
 * A streamed video without controls. It starts as soon as it's loaded. The component that renders the controls calls the
 * methods of this one through a `ref`.
 */
export class Video extends Component<VideoProps, State> {
  state: State = { Library: null, isFullscreen: false };

  _player: VideoPlayer | null = null;
  _view: VideoView | null = null;
  _status: SoundStatus = NOTHING_LOADED;
  _isUnmounted = false;
  _hasEnded = false;

  async componentDidMount() {
    const { createVideoPlayer, VideoView: Library } = await import('expo-video');
    if (this._isUnmounted) return;
    const player = createVideoPlayer({ uri: toHttpsUrl(this.props.source.uri) });
    player.timeUpdateEventInterval = STATUS_INTERVAL_S;
    player.addListener('statusChange', ({ error, status }) => {
      const isLoaded = status === 'readyToPlay' || (status === 'loading' && this._status.isLoaded);
      this._report({ isLoaded, isBuffering: status === 'loading', ...(error && { error: error.message }) });
    });
    player.addListener('sourceLoad', ({ duration }) => this._report({ durationMillis: millis(duration) }));
    player.addListener('playingChange', ({ isPlaying }) => {
      if (isPlaying) {
        this._hasEnded = false;
        takeAudioFocus(this._stopWhenHidden);
      }
      this._report({ isPlaying });
    });
    player.addListener('timeUpdate', ({ currentTime }) => {
      // After the end of the video, ignore the player's position. It may differ slightly from `durationMillis`, which
      // `playToEnd` has already reported as the final position.
      if (!this._hasEnded) this._report({ positionMillis: millis(currentTime) });
    });
    player.addListener('playToEnd', () => {
      this._hasEnded = true;
      this._report({ didJustFinish: true, isPlaying: false, positionMillis: this._status.durationMillis });
    });
    if (this.props.startAt) player.currentTime = this.props.startAt / 1000;
    player.play();
    this._player = player;
    this.setState({ Library });
  }

  componentDidUpdate({ source }: VideoProps) {
    if (source.uri === this.props.source.uri) return;
    this._status = NOTHING_LOADED;
    this._player?.replaceAsync({ uri: toHttpsUrl(this.props.source.uri) }).catch(() => this._report({ isLoaded: false }));
  }

  componentWillUnmount() {
    this._isUnmounted = true;
    if (this.state.isFullscreen) {
      // If a video fails in full screen, it is removed before it can report that full screen has ended. Without this, the whole
      // app would stay in landscape orientation on iPhones.
      this._view?.exitFullscreen().catch(() => undefined);
      if (isIos) void lockAsync(OrientationLock.PORTRAIT_UP);
    }
    this._player?.release();
    this._player = null;
  }

  _stopWhenHidden = () => this.pause();

  play(): void {
    this._player?.play();
  }

  pause(): void {
    this._player?.pause();
    // In full screen, members use the system's controls, which don't call this method. So another screen has opened, for
    // example because of a notification. On iPhones, a video in full screen would cover it.
    if (isIos && this.state.isFullscreen) this._view?.exitFullscreen().catch(() => undefined);
  }

  seek(positionMillis: number): void {
    this._hasEnded = false;
    if (this._player) this._player.currentTime = positionMillis / 1000;
    this._report({ positionMillis });
  }

  async enterFullscreen(): Promise<void> {
    await this._view?.enterFullscreen();
  }

  _report(change: Partial<SoundStatus>) {
    if (this._isUnmounted) return;
    this._status = { ...this._status, didJustFinish: false, ...change };
    this.props.onStatus?.(this._status);
  }

  _onFullscreen = (isFullscreen: boolean) => {
    this.setState({ isFullscreen });
    if (isIos) void lockAsync(isFullscreen ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP);
  };

  render() {
    const { isFullscreen, Library } = this.state;
    if (!Library) return <View style={this.props.style} />;
    return (
      <Library
        ref={(view) => {
          this._view = view;
        }}
        player={this._player}
        style={this.props.style}
        contentFit="contain"
        // The app's own controls aren't visible in full screen, so show the system's controls.
        nativeControls={isFullscreen}
        fullscreenOptions={LANDSCAPE}
        onFullscreenEnter={() => this._onFullscreen(true)}
        onFullscreenExit={() => this._onFullscreen(false)}
      />
    );
  }
}
