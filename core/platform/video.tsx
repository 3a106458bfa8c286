import { Component } from 'react';
import { View } from 'react-native';
import type { VideoPlayer, VideoView } from 'expo-video';

import { playAlone } from './playAlone';
import { NOTHING_LOADED } from './soundStatus';
import type { SoundStatus } from './soundStatus';
import type { VideoProps } from './videoProps';

export type { VideoProps } from './videoProps';

const REPORTS_EVERY = 0.25;

interface State {
  Library: typeof VideoView | null;
  isFullscreen: boolean;
}

/** A streamed video without controls, fitted into its box. Whoever draws the controls holds it by its ref. */
export class Video extends Component<VideoProps, State> {
  state: State = { Library: null, isFullscreen: false };

  _player: VideoPlayer | null = null;
  _view: VideoView | null = null;
  _status: SoundStatus = NOTHING_LOADED;
  _isGone = false;

  async componentDidMount() {
    const { createVideoPlayer, VideoView: Library } = await import('expo-video');
    if (this._isGone) return;
    const player = createVideoPlayer({ uri: this.props.source.uri });
    player.timeUpdateEventInterval = REPORTS_EVERY;
    player.addListener('statusChange', ({ error, status }) => {
      const isLoaded = status === 'readyToPlay' || (status === 'loading' && this._status.isLoaded);
      this._report({ isLoaded, isBuffering: status === 'loading', ...(error && { error: error.message }) });
    });
    player.addListener('sourceLoad', ({ duration }) => this._report({ durationMillis: Math.round(duration * 1000) }));
    player.addListener('playingChange', ({ isPlaying }) => {
      if (isPlaying) playAlone(this._pauseForAnother);
      this._report({ isPlaying });
    });
    player.addListener('timeUpdate', ({ currentTime }) => this._report({ positionMillis: Math.round(currentTime * 1000) }));
    player.addListener('playToEnd', () => {
      this._report({ didJustFinish: true, isPlaying: false, positionMillis: this._status.durationMillis });
    });
    if (this.props.shouldPlay) player.play();
    this._player = player;
    this.setState({ Library });
  }

  componentDidUpdate({ source }: VideoProps) {
    if (source.uri === this.props.source.uri) return;
    this._status = NOTHING_LOADED;
    this._player?.replaceAsync({ uri: this.props.source.uri }).catch(() => this._report({ isLoaded: false }));
  }

  componentWillUnmount() {
    this._isGone = true;
    this._player?.release();
    this._player = null;
  }

  _pauseForAnother = () => this.pause();

  play(): void {
    this._player?.play();
  }

  pause(): void {
    this._player?.pause();
  }

  seek(positionMillis: number): void {
    if (this._player) this._player.currentTime = positionMillis / 1000;
    this._report({ positionMillis });
  }

  async enterFullscreen(): Promise<void> {
    await this._view?.enterFullscreen();
  }

  _report(change: Partial<SoundStatus>) {
    if (this._isGone) return;
    this._status = { ...this._status, didJustFinish: false, ...change };
    this.props.onStatus?.(this._status);
  }

  _onFullscreen = (isFullscreen: boolean) => {
    this.setState({ isFullscreen });
    this.props.onFullscreen?.(isFullscreen);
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
        // The app's own controls stay behind when the video fills the screen.
        nativeControls={isFullscreen}
        onFullscreenEnter={() => this._onFullscreen(true)}
        onFullscreenExit={() => this._onFullscreen(false)}
      />
    );
  }
}
