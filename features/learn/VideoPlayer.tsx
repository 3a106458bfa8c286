import { NavigationContext } from '@react-navigation/native';
import { Component, useContext } from 'react';
import type { ContextType } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';

import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import { Video } from '@/core/platform/video';
import { BLACK, WHITE, WHITE30 } from '@/core/util/colors';
import { getTime } from '@/core/util/getTime';
import { toWebUrl } from '@/core/util/isWebUrl';
import { WP10, WP100, WP12, WP3, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Slider } from '@/ui/kit/fields/Slider';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import { FadingControls } from './FadingControls';

interface Props {
  url: string | undefined;
  /** If set, the player shows a back button. Use this on screens without a header. */
  onBackPressed?: () => void;
}

interface State {
  status: SoundStatus;
  hasFailed: boolean;
  /** The position in milliseconds at which the next retry starts playing. */
  resumeAt: number;
}

interface ButtonProps {
  icon: string;
  name: string;
  size?: number;
  onPress: () => void;
}

/** How often the fast-forward button must be pressed to get from the beginning of a video to its end. */
const SKIP_STEPS = 10;

const VideoButton = ({ icon, name, size = WP8, onPress }: ButtonProps) => (
  <Touchable isRepeatable accessibilityLabel={name} onPress={onPress}>
    <Icon centered type="MaterialIcons" name={icon} size={size} color={WHITE} />
  </Touchable>
);

class Player extends Component<Props & { navigation: ContextType<typeof NavigationContext> }, State> {
  state: State = { status: NOTHING_LOADED, hasFailed: !toWebUrl(this.props.url), resumeAt: 0 };

  _video: Video | null = null;
  _controls = new FadingControls();
  _unsubscribeBlur?: () => void;
  _stopControls?: () => void;

  componentDidMount() {
    this._unsubscribeBlur = this.props.navigation?.addListener('blur', () => this._video?.pause());
    this._stopControls = this._controls.start();
  }

  componentWillUnmount() {
    this._unsubscribeBlur?.();
    this._stopControls?.();
  }

  _onStatus = (status: SoundStatus) => {
    // Pause the video if it starts while another screen covers it. This can happen after slow loading, or if the member
    // presses a button on a headset.
    if (status.isPlaying && this.props.navigation?.isFocused() === false) this._video?.pause();
    this.setState(({ hasFailed }) => ({ status, hasFailed: hasFailed || !!status.error }));
  };

  _retry = () =>
    this.setState(({ resumeAt, status }) => ({
      hasFailed: false,
      resumeAt: status.positionMillis || resumeAt,
      status: NOTHING_LOADED,
    }));

  /** Returns true if the video has loaded but hasn't started. Some browsers wait for a tap before they start a video. */
  _isWaiting(): boolean {
    const { durationMillis, isPlaying, positionMillis } = this.state.status;
    return durationMillis > 0 && positionMillis === 0 && !isPlaying;
  }

  /** Returns a function that runs `action` if the controls are visible. While they are hidden, a tap only shows them. */
  _ifControlsVisible = (action: () => void) => () => {
    if (this._controls.isVisible || this._isWaiting()) action();
    this._controls.show();
  };

  togglePlaying = this._ifControlsVisible(() => (this.state.status.isPlaying ? this._video?.pause() : this._video?.play()));

  _jump(direction: number) {
    const { durationMillis, positionMillis } = this.state.status;
    const position = positionMillis + (direction * durationMillis) / SKIP_STEPS;
    this._video?.seek(Math.min(Math.max(position, 0), durationMillis));
    if (position < durationMillis) this._video?.play();
  }

  onRewind = this._ifControlsVisible(() => this._jump(-1));

  onForward = this._ifControlsVisible(() => this._jump(1));

  replay = () => {
    this._video?.seek(0);
    this._video?.play();
  };

  enterFullscreen = () => {
    // Ignore errors, because some browsers don't support fullscreen mode.
    this._video?.enterFullscreen().catch(() => undefined);
  };

  onTimeSliding = (position: number) => this._video?.seek(position);

  _renderMiddle() {
    const { durationMillis, isBuffering, isPlaying, positionMillis } = this.state.status;
    if (positionMillis === durationMillis) {
      return durationMillis > 0 ? <VideoButton icon="replay" name="Putar ulang" size={WP12} onPress={this.replay} /> : null;
    }
    if (isBuffering) return <ActivityIndicator size="large" color={WHITE} />;
    return (
      <>
        {isPlaying && <VideoButton icon="fast-rewind" name="Mundur" onPress={this.onRewind} />}
        <VideoButton
          icon={isPlaying ? 'pause' : 'play-arrow'}
          name={isPlaying ? 'Jeda' : 'Putar'}
          size={WP12}
          onPress={this.togglePlaying}
        />
        {isPlaying && <VideoButton icon="fast-forward" name="Maju" onPress={this.onForward} />}
      </>
    );
  }

  _renderControls() {
    const { onBackPressed } = this.props;
    const { durationMillis, isBuffering, positionMillis } = this.state.status;
    const isStill = positionMillis === durationMillis || this._isWaiting();
    return (
      <>
        <Touchable
          isLarge
          opacity={1}
          accessibilityLabel="Tampilkan tombol"
          onPress={this._controls.show}
          style={StyleSheet.absoluteFill}
        />
        <Animated.View style={[styles.middle, { opacity: isStill || isBuffering ? 1 : this._controls.opacity }]}>
          {this._renderMiddle()}
        </Animated.View>
        <Animated.View style={[styles.times, { opacity: isStill ? 1 : this._controls.opacity }]}>
          <Text size="xmini" color={WHITE}>
            {getTime(positionMillis)}
          </Text>
          <View style={styles.right}>
            <Text size="xmini" color={WHITE}>
              {getTime(durationMillis)}
            </Text>
            <VideoButton icon="fullscreen" name="Layar penuh" size={30} onPress={this.enterFullscreen} />
          </View>
        </Animated.View>
        <Slider
          value={positionMillis}
          maximumValue={durationMillis}
          onValueChange={this.onTimeSliding}
          maximumTrackTintColor={WHITE30}
          accessibilityLabel="Posisi video"
          valueText={getTime(positionMillis)}
          style={styles.slider}
        />
        {onBackPressed && (
          <Animated.View style={[styles.back, { opacity: isStill || isBuffering ? 1 : this._controls.opacity }]}>
            {this._renderBack(onBackPressed)}
          </Animated.View>
        )}
      </>
    );
  }

  _renderBack = (onPress: () => void) => <VideoButton icon="chevron-left" name="Kembali" size={WP10} onPress={onPress} />;

  _renderFailure() {
    const { onBackPressed } = this.props;
    return (
      <>
        <View style={styles.failure}>
          <Text centered size="mini" color={WHITE}>
            Video belum bisa diputar.
          </Text>
          <Touchable onPress={this._retry} style={styles.retry}>
            <Text size="mini" weight={500} color={WHITE}>
              Coba lagi
            </Text>
          </Touchable>
        </View>
        {onBackPressed && <View style={styles.back}>{this._renderBack(onBackPressed)}</View>}
      </>
    );
  }

  render() {
    const { hasFailed, resumeAt } = this.state;
    const uri = toWebUrl(this.props.url);
    return (
      <View style={styles.box}>
        {uri && !hasFailed && (
          <Video
            ref={(video) => {
              this._video = video;
            }}
            startAt={resumeAt}
            source={{ uri }}
            onStatus={this._onStatus}
            style={StyleSheet.absoluteFill}
          />
        )}
        {hasFailed ? this._renderFailure() : this._renderControls()}
      </View>
    );
  }
}

/** Streams a video. A tap shows the controls for a moment. Playback pauses when another screen opens. */
export const VideoPlayer = (props: Props) => <Player {...props} navigation={useContext(NavigationContext)} />;

/**
 * Half the height of the slider's touch area. The lower half extends below the video, so that the slider's line lies on the
 * video's lower edge.
 */
const SLIDER_REACH = 22;

const styles = StyleSheet.create({
  // Drawn on top of the rest of the page, so that the lower half of the slider can be touched.
  box: { width: WP100, aspectRatio: 16 / 9, backgroundColor: BLACK, zIndex: 1 },
  middle: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: WP12,
    // Darkens the video, so that the white icons are visible on any picture.
    backgroundColor: 'rgba(0, 0, 0, .4)',
    pointerEvents: 'box-none',
  },
  times: {
    position: 'absolute',
    right: WP3,
    bottom: SLIDER_REACH,
    left: WP3,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: WP3, pointerEvents: 'box-none' },
  slider: { position: 'absolute', right: 0, bottom: -SLIDER_REACH, left: 0 },
  back: { position: 'absolute', top: 30, left: WP3 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: WP3 },
  retry: { paddingHorizontal: WP3 },
});
