import { NavigationContext } from '@react-navigation/native';
import { Component, useContext } from 'react';
import type { ContextType, ReactNode } from 'react';
import { connect } from 'react-redux';

import { createSound } from '@/core/platform/sound';
import { LOADING } from '@/core/platform/soundStatus';
import type { SoundLabel, SoundStatus } from '@/core/platform/soundStatus';
import { playerDispatcher } from '@/core/store/player';
import type { RootState } from '@/core/store/rootReducer';

interface PlayerState {
  /** Position in the song, in milliseconds. Null until the song has started to play. */
  playbackInstancePosition: number | null;
  /** Length of the song, in milliseconds. Null until the song has started to play. */
  playbackInstanceDuration: number | null;
  isSliding: boolean;
  isPlaying: boolean;
  isBuffering: boolean;
  songUrl: string | null;
  isLoading: boolean;
}

/** The state and the functions that `children` needs to render the controls. */
export interface PlayerRenderProps extends PlayerState {
  toggle: () => Promise<void>;
  stop: () => Promise<void>;
  /** Loads and plays a song. Without a `label`, Android stops the song a few minutes after the phone was locked. */
  changeAndPlay: (url: string, label?: SoundLabel) => Promise<void>;
  onChangeMillis: (millis: number) => Promise<void>;
  /** Must be called with true while a slider is being moved, and with false when it is released. */
  toggleSliding: (isSliding?: boolean) => void;
}

interface Props {
  songUrl?: string;
  /** The song stops when this becomes true. Use it if the controls can be hidden while their screen stays open. */
  isHidden?: boolean;
  children: (player: PlayerRenderProps) => ReactNode;
}

interface OwnProps {
  navigation: ContextType<typeof NavigationContext>;
  isPlayerPlaying: boolean;
  playerPlay: typeof playerDispatcher.playerPlay;
}

/** While a song is playing, the controls are only re-rendered after the song's position has changed by more than this. */
const MIN_POSITION_CHANGE_MS = 450;

function logError(error: unknown): void {
  if (__DEV__) console.warn(`ERROR: ${String(error)}`);
}

class SoundPlayer extends Component<Props & OwnProps, PlayerState> {
  state: PlayerState = {
    playbackInstancePosition: null,
    playbackInstanceDuration: null,
    isSliding: false,
    isPlaying: false,
    isBuffering: false,
    songUrl: null,
    isLoading: false,
  };

  _sound = createSound();
  _label?: SoundLabel;
  _unsubscribeBlur?: () => void;

  componentDidMount() {
    this._sound.onStatus(this._onStatus);
    this._unsubscribeBlur = this.props.navigation?.addListener('blur', this._sound.stopWhenHidden);
    if (this.props.songUrl) void this._load(this.props.songUrl);
  }

  componentDidUpdate(before: Props & OwnProps) {
    const { isHidden, isPlayerPlaying, songUrl } = this.props;
    if (songUrl && songUrl !== before.songUrl) void this._load(songUrl);
    // A press on the tab bar sets `isPlayerPlaying` to false, which stops the players of all screens.
    if ((before.isPlayerPlaying && !isPlayerPlaying) || (isHidden && !before.isHidden)) this._sound.stopWhenHidden();
  }

  componentWillUnmount() {
    this._unsubscribeBlur?.();
    this._sound.onStatus(null);
    void this._sound.unload();
  }

  _onStatus = ({ didJustFinish, durationMillis, error, isBuffering, isLoaded, isPlaying, positionMillis }: SoundStatus) => {
    if (error) logError(error);
    if (!isLoaded) {
      this.setState({ isPlaying: false, isBuffering: false });
      return;
    }
    if (didJustFinish) this._sound.seek(0).catch(logError);
    const position = didJustFinish ? 0 : positionMillis;
    this.setState((now) => {
      const hasMoved = didJustFinish || Math.abs(position - (now.playbackInstancePosition ?? 0)) > MIN_POSITION_CHANGE_MS;
      if (!hasMoved && now.isPlaying === isPlaying && now.isBuffering === isBuffering) return null;
      if (!hasMoved) return { ...now, isPlaying, isBuffering };
      return {
        ...now,
        isPlaying,
        isBuffering,
        playbackInstancePosition: now.isSliding ? now.playbackInstancePosition : position,
        playbackInstanceDuration: durationMillis,
      };
    });
  };

  /** Resolves with false if loading failed or was cancelled. */
  _load = async (url: string): Promise<boolean> => {
    this.setState({ songUrl: url, isLoading: true, playbackInstancePosition: null, playbackInstanceDuration: null });
    const open = () => this._sound.load(url, { isLooping: true, label: this._label });
    let isLoaded = false;
    try {
      // Try twice, because streams often fail at first and load at the second attempt.
      isLoaded = await open().catch(open);
    } catch (error) {
      logError(error);
    }
    // If another song is already loading, keep showing the spinner.
    if (this._sound.status !== LOADING) this.setState({ isLoading: false });
    return isLoaded;
  };

  _play = async () => {
    try {
      await this._sound.play();
      this.props.playerPlay();
    } catch (error) {
      logError(error);
    }
  };

  toggle = async () => {
    const { isLoading, songUrl } = this.state;
    if (this._sound.status.isPlaying) await this._sound.pause().catch(logError);
    else if (this._sound.status.isLoaded) await this._play();
    // If the song failed to load, load it again.
    else if (songUrl && !isLoading) await this.changeAndPlay(songUrl, this._label);
  };

  stop = async () => {
    this._sound.stopWhenHidden();
    if (this._sound.status.isLoaded) await this._sound.seek(0).catch(logError);
  };

  changeAndPlay = async (url: string, label?: SoundLabel) => {
    this._label = label;
    // Set `isPlayerPlaying` to true before the song loads. Without this, a press on the tab bar couldn't stop a song that is
    // still loading.
    this.props.playerPlay();
    if (await this._load(url)) await this._play();
  };

  onChangeMillis = async (millis: number) => {
    const { isLoaded, isPlaying } = this._sound.status;
    if (!isLoaded) return;
    this.setState({ playbackInstancePosition: millis });
    try {
      await this._sound.pause();
      await this._sound.seek(millis);
      if (isPlaying) await this._sound.play();
    } catch (error) {
      logError(error);
    }
  };

  toggleSliding = (isSliding?: boolean) => this.setState((now) => ({ isSliding: isSliding ?? !now.isSliding }));

  render() {
    const { changeAndPlay, onChangeMillis, stop, toggle, toggleSliding } = this;
    return this.props.children({ ...this.state, toggle, stop, changeAndPlay, onChangeMillis, toggleSliding });
  }
}

const ConnectedPlayer = connect((state: RootState) => ({ isPlayerPlaying: state.player.isPlaying }), {
  playerPlay: playerDispatcher.playerPlay,
})(SoundPlayer);

/**
 * Plays songs. Each `Player` has its own sound object, unlike the portfolios, which all use `sharedSound`. `children` renders
 * the controls. The song stops when the controls are no longer visible.
 */
export const Player = (props: Props) => <ConnectedPlayer {...props} navigation={useContext(NavigationContext)} />;
