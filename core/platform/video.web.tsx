import { Component } from 'react';
import { View } from 'react-native';

import { takeAudioFocus } from './audioFocus';
import { readMedia } from './browserMedia';
import type { VideoProps } from './videoProps';

export type { VideoProps } from './videoProps';

const REPORTED = [
  'loadedmetadata',
  'durationchange',
  'timeupdate',
  'play',
  'playing',
  'pause',
  'waiting',
  'seeked',
  'ended',
  'error',
] as const;

/** Rotates the screen. Only phones allow this, and only while a page is in full screen. */
async function lockOrientation(orientation: 'landscape' | 'portrait'): Promise<void> {
  const screen: ScreenOrientation & { lock?: (orientation: string) => Promise<void> } = window.screen.orientation;
  await screen.lock?.(orientation).catch(() => undefined);
}

/**
 * The methods that show a video in full screen. iPhones only have `webkitEnterFullscreen`, which opens the system's video
 * player with its own controls.
 */
interface Fillable {
  requestFullscreen?: () => Promise<void>;
  webkitEnterFullscreen?: () => void;
}

interface State {
  isFullscreen: boolean;
}

/**
 * A streamed video without controls. It starts as soon as it's loaded. The component that renders the controls calls the
 * methods of this one through a `ref`.
 */
export class Video extends Component<VideoProps, State> {
  state: State = { isFullscreen: false };

  _video: HTMLVideoElement | null = null;

  componentDidMount() {
    const video = this._video;
    for (const event of REPORTED) video?.addEventListener(event, () => this.props.onStatus?.(readMedia(video, event)));
    video?.addEventListener('play', () => takeAudioFocus(this._stopWhenHidden));
    document.addEventListener('fullscreenchange', this._onFullscreenChange);
    if (this.props.startAt) this.seek(this.props.startAt);
    this.play();
  }

  componentWillUnmount() {
    document.removeEventListener('fullscreenchange', this._onFullscreenChange);
  }

  _stopWhenHidden = () => this.pause();

  play(): void {
    // Browsers refuse to play a video with sound before the first tap on the page. Ignore this error, because the play button
    // stays visible.
    this._video?.play().catch(() => undefined);
  }

  pause(): void {
    this._video?.pause();
  }

  seek(positionMillis: number): void {
    if (this._video) this._video.currentTime = positionMillis / 1000;
  }

  async enterFullscreen(): Promise<void> {
    const video: Fillable | null = this._video;
    if (video?.requestFullscreen) await video.requestFullscreen();
    else video?.webkitEnterFullscreen?.();
  }

  _onFullscreenChange = () => {
    const isFullscreen = document.fullscreenElement === this._video;
    if (isFullscreen === this.state.isFullscreen) return;
    this.setState({ isFullscreen });
    void lockOrientation(isFullscreen ? 'landscape' : 'portrait');
  };

  render() {
    return (
      <View style={this.props.style}>
        <video
          ref={(video) => {
            this._video = video;
          }}
          src={this.props.source.uri}
          controls={this.state.isFullscreen}
          playsInline
          style={{ width: '100%', height: '100%', objectFit: 'contain' }}
        />
      </View>
    );
  }
}
