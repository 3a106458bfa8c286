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
  /** Milliseconds; empty until the song has played for a moment. */
  playbackInstancePosition: number | null;
  playbackInstanceDuration: number | null;
  isSliding: boolean;
  isPlaying: boolean;
  isBuffering: boolean;
  songUrl: string | null;
  isLoading: boolean;
}

/** What the controls get to draw and to call. */
export interface PlayerRenderProps extends PlayerState {
  toggle: () => Promise<void>;
  stop: () => Promise<void>;
  /** Without a label the song ends some minutes after an Android phone was locked. */
  changeAndPlay: (url: string, label?: SoundLabel) => Promise<void>;
  onChangeMillis: (millis: number) => Promise<void>;
  /** True with every move of a slider, false when it is let go. */
  toggleSliding: (isSliding?: boolean) => void;
}

interface Props {
  songUrl?: string;
  /** Its controls are out of sight, on a page that stays. */
  isHidden?: boolean;
  children: (player: PlayerRenderProps) => ReactNode;
}

interface OwnProps {
  navigation: ContextType<typeof NavigationContext>;
  isPlayerPlaying: boolean;
  playerPlay: typeof playerDispatcher.playerPlay;
}

/** Smaller moves draw nothing anew. */
const STEP = 450;

function showError(error: unknown): void {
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
    // Every press of a tab stops the players of all screens.
    if ((before.isPlayerPlaying && !isPlayerPlaying) || (isHidden && !before.isHidden)) this._sound.stopWhenHidden();
  }

  componentWillUnmount() {
    this._unsubscribeBlur?.();
    this._sound.onStatus(null);
    void this._sound.unload();
  }

  _onStatus = ({ didJustFinish, durationMillis, error, isBuffering, isLoaded, isPlaying, positionMillis }: SoundStatus) => {
    if (error) showError(error);
    if (!isLoaded) {
      this.setState({ isPlaying: false, isBuffering: false });
      return;
    }
    if (didJustFinish) this._sound.seek(0).catch(showError);
    const position = didJustFinish ? 0 : positionMillis;
    this.setState((now) => {
      const hasMoved = didJustFinish || Math.abs(position - (now.playbackInstancePosition ?? 0)) > STEP;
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

  /** False when it failed, or was called off. */
  _load = async (url: string): Promise<boolean> => {
    this.setState({ songUrl: url, isLoading: true, playbackInstancePosition: null, playbackInstanceDuration: null });
    const open = () => this._sound.load(url, { isLooping: true, label: this._label });
    let isLoaded = false;
    try {
      // A stream often comes at the second try.
      isLoaded = await open().catch(open);
    } catch (error) {
      showError(error);
    }
    // Unless another song loads by now.
    if (this._sound.status !== LOADING) this.setState({ isLoading: false });
    return isLoaded;
  };

  _play = async () => {
    try {
      await this._sound.play();
      this.props.playerPlay();
    } catch (error) {
      showError(error);
    }
  };

  toggle = async () => {
    const { isLoading, songUrl } = this.state;
    if (this._sound.status.isPlaying) await this._sound.pause().catch(showError);
    else if (this._sound.status.isLoaded) await this._play();
    // A song that didn't load gets another try.
    else if (songUrl && !isLoading) await this.changeAndPlay(songUrl, this._label);
  };

  stop = async () => {
    this._sound.stopWhenHidden();
    if (this._sound.status.isLoaded) await this._sound.seek(0).catch(showError);
  };

  changeAndPlay = async (url: string, label?: SoundLabel) => {
    this._label = label;
    // A tab that is pressed while the song loads counts too.
    this.props.playerPlay();
    if (await this._load(url)) await this._play();
  };

  onChangeMillis = async (millis: number) => {
    const { durationMillis, isPlaying } = this._sound.status;
    // One that broke off can still be put elsewhere.
    if (!durationMillis) return;
    this.setState({ playbackInstancePosition: millis });
    try {
      await this._sound.pause();
      await this._sound.seek(millis);
      if (isPlaying) await this._sound.play();
    } catch (error) {
      showError(error);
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

/** A sound of its own for the controls that its child draws, as long as they are in sight. */
export const Player = (props: Props) => <ConnectedPlayer {...props} navigation={useContext(NavigationContext)} />;
