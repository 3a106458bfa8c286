import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { onNotificationButton } from '@/core/platform/push';
import { createSound } from '@/core/platform/sound';
import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import { BLUE_DARK, DARK_INDIGO, WHITE } from '@/core/util/colors';
import { toWebUrl } from '@/core/util/isWebUrl';
import type { Id } from '@/core/util/read';
import { HP40, WP1, WP2, WP5, WP80 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { isAndroid } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { PremiumPopup } from '@/ui/kit/dialogs/PremiumPopup';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { HEADER, LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

import { FullSheet } from '../pickers/FullSheet';

import { PlayerControls } from './PlayerControls';
import { PlayerNotification, removePlayerNotification } from './PlayerNotification';
import { RatingPopup } from './RatingPopup';

interface Props {
  vc: AdRecord;
  /** The index of the selected episode, or null if there is none. */
  soundIndex: number | null;
  visible: boolean;
  isPremium: boolean;
  idUser: Id | undefined;
  playByIndex: (index: number) => void;
  togglePlayer: (show: boolean) => void;
  onUpgrade: () => void;
  navigateTo: NavigateTo;
}

interface State {
  playback: SoundStatus;
  isLoading: boolean;
  hasFailed: boolean;
  popup: 'access' | 'rating' | null;
  isRated: boolean;
}

/** Smaller changes of the playback position are ignored, so that the player is re-rendered about once per second. */
const MIN_POSITION_CHANGE_MS = 975;
/** Members can't seek closer than this to the end of an episode. At the very end, a paused episode couldn't be continued. */
const END_MARGIN_MS = 250;

const ignore = () => undefined;

/** The sheet that plays the episodes of an album, one after the other. The sound stops when the sheet is hidden. */
export class VelucastPlayer extends PureComponent<Props, State> {
  state: State = { playback: NOTHING_LOADED, isLoading: false, hasFailed: false, popup: null, isRated: this.props.vc.feedback };

  _sound = createSound();
  _unsubscribe?: () => void;

  componentDidMount() {
    // If the app was closed during playback, the old notification is still there, and the member can't swipe it away.
    removePlayerNotification();
    this._unsubscribe = onNotificationButton(this._onNotificationButton);
    this._sound.onStatus(this._onStatus);
    // If a link to an episode has opened the album, the episode is already selected.
    if (this.props.soundIndex !== null) void this._load();
  }

  componentDidUpdate(before: Props) {
    const { soundIndex, visible } = this.props;
    if (soundIndex !== before.soundIndex) this.setState({ playback: NOTHING_LOADED }, this._load);
    else if (visible && !before.visible) this._play();
    if (!visible && before.visible) {
      this._sound.stopWhenHidden();
      this.setState({ popup: null, isLoading: false });
    }
  }

  componentWillUnmount() {
    this._unsubscribe?.();
    this._sound.onStatus(null);
    void this._sound.unload();
  }

  _episodes() {
    return this.props.vc.additional_data.episodeList ?? [];
  }

  /** Loads and starts the selected episode. After an error, it continues where it has stopped. */
  _load = async () => {
    const { soundIndex, vc } = this.props;
    const { positionMillis } = this.state.playback;
    const episode = this._episodes()[soundIndex ?? 0];
    const label = { title: episode?.title ?? '', artist: speakerDisplayName(vc.speaker), picture: vc.image };
    this.setState({ hasFailed: false, isLoading: true });
    try {
      // `load` resolves with false if the member has closed the player or selected another episode.
      if (!(await this._sound.load(toWebUrl(episode?.link) ?? '', { label }))) return;
      this.setState({ isLoading: false });
      if (positionMillis) await this._sound.seek(positionMillis);
      this._start();
    } catch {
      this.setState({ isLoading: false, hasFailed: true });
    }
  };

  /**
   * Starts the sound. Errors are ignored: browsers may not allow sound before the member has touched the page, and the
   * member can then press the play button.
   */
  _start() {
    this._sound.play().catch(ignore);
  }

  _play = () => {
    const { hasFailed, isLoading } = this.state;
    if (isLoading) return;
    if (hasFailed || !this._sound.status.isLoaded) void this._load();
    else this._start();
  };

  _pause = () => void this._sound.pause().catch(ignore);

  _toggle = () => (this.state.playback.isPlaying ? this._pause() : this._play());

  _onStatus = (status: SoundStatus) => {
    // Keep the last position, so that the episode can continue there.
    if (status.error) this.setState(({ playback }) => ({ hasFailed: true, playback: { ...playback, isPlaying: false } }));
    if (!status.isLoaded) return;
    this.setState(({ playback }) => {
      const hasMoved = Math.abs(status.positionMillis - playback.positionMillis) > MIN_POSITION_CHANGE_MS;
      const hasChanged = hasMoved || status.isPlaying !== playback.isPlaying || !playback.isLoaded;
      return hasChanged ? { playback: status, hasFailed: false } : null;
    });
    if (status.didJustFinish) this._next();
  };

  _onNotificationButton = (identifier: string) => {
    const { playByIndex, soundIndex, visible } = this.props;
    if (!visible || soundIndex === null) return;
    if (identifier.startsWith('vcPause')) this._pause();
    if (identifier.startsWith('vcPlay')) this._play();
    if (identifier.startsWith('vcPrev')) playByIndex(Math.max(0, soundIndex - 1));
    if (identifier.startsWith('vcNext')) playByIndex((soundIndex + 1) % this._episodes().length);
  };

  /**
   * Plays an episode. If it needs the premium membership, asks the member to rate the album instead. If they have already rated
   * it, offers the membership.
   */
  _goTo(index: number) {
    const { isPremium, playByIndex } = this.props;
    if (!isPremium && this._episodes()[index]?.is_premium) {
      this.setState(({ isRated }) => ({ popup: isRated ? 'access' : 'rating' }));
      return;
    }
    this.setState({ popup: null });
    playByIndex(index);
  }

  _next = () => {
    const { isPremium, soundIndex } = this.props;
    const next = ((soundIndex ?? -1) + 1) % this._episodes().length;
    if (isPremium && next === 0 && !this.state.isRated) this.setState({ popup: 'rating' });
    else this._goTo(next);
  };

  _previous = () => this._goTo((this.props.soundIndex || this._episodes().length) - 1);

  _seek(positionMillis: number) {
    // The duration is 0 if it's unknown.
    const end = this._sound.status.durationMillis || Infinity;
    this._sound.seek(Math.min(positionMillis, end - END_MARGIN_MS)).catch(ignore);
  }

  _skip = (by: number) => this._seek(this._sound.status.positionMillis + by);

  _slide = (positionMillis: number) => {
    this._pause();
    this._seek(positionMillis);
  };

  _close = () => this.props.togglePlayer(false);

  _share = () => {
    const { navigateTo, soundIndex, vc } = this.props;
    this._close();
    navigateTo('ShareScreen', {
      id: vc.id_ads,
      type: 'explore',
      title: 'Bagikan Album',
      id_episode: this._episodes()[soundIndex ?? 0]?.id_episode,
    });
  };

  _closePopup = () => this.setState({ popup: null });

  /**
   * Closes the rating popup. If the member has no premium access, the popup was shown because they had reached a premium
   * episode. So offer them the membership now.
   */
  _onRated = () => this.setState({ isRated: true, popup: this.props.isPremium ? null : 'access' });

  _renderShare = () => (
    <Touchable accessibilityLabel="Bagikan" onPress={this._share} style={HEADER.rightIcon}>
      <Icon centered type="MaterialCommunityIcons" name="share-variant" size="large" color={WHITE} />
    </Touchable>
  );

  render() {
    const { idUser, onUpgrade, soundIndex, vc, visible } = this.props;
    const { hasFailed, isLoading, playback, popup } = this.state;
    return (
      <Sheet isVisible={visible} panelStyle={styles.panel} onBack={this._close}>
        <LinearGradient colors={BACKGROUND} {...LINEAR_TYPE.vertical} radius={0} style={StyleSheet.absoluteFill} />
        <FullSheet backgroundColor="transparent">
          <HeaderNormal
            centered
            text={playback.isPlaying ? 'Now Playing' : 'Podcast'}
            textColor={WHITE}
            iconLeft="chevron-down"
            iconLeftColor={WHITE}
            iconLeftOnPress={this._close}
            rightComponent={this._renderShare}
          />
          <View style={styles.content}>
            <Image source={{ uri: vc.image }} size={Math.min(WP80, HP40)} imageStyle={styles.cover} />
            <View style={styles.texts}>
              <Text centered numberOfLines={2} size="large" weight={500} color={WHITE}>
                {this._episodes()[soundIndex ?? 0]?.title}
              </Text>
              <Text centered numberOfLines={1} size="mini" color={WHITE}>
                {hasFailed ? 'Episode belum bisa diputar. Coba lagi.' : speakerDisplayName(vc.speaker)}
              </Text>
            </View>
            <PlayerControls
              playback={playback}
              isLoading={isLoading}
              onToggle={this._toggle}
              onPrevious={this._previous}
              onNext={this._next}
              onSkip={this._skip}
              onSlide={this._slide}
              onSlid={this._play}
            />
          </View>
          <Text centered size="tiny" color={WHITE} style={styles.foot}>
            Powered by Velumo
          </Text>
        </FullSheet>
        {isAndroid && visible && soundIndex !== null && popup !== 'access' && (
          <PlayerNotification album={vc} episodeIndex={soundIndex} isPlaying={isLoading || playback.isPlaying} />
        )}
        <PremiumPopup
          visible={popup === 'access'}
          title="Oops...!"
          message="You have reached your free access."
          onClose={this._closePopup}
          onPress={onUpgrade}
        />
        <RatingPopup
          isVisible={popup === 'rating'}
          idAlbum={vc.id_ads}
          idUser={idUser}
          onClose={this._closePopup}
          onRated={this._onRated}
        />
      </Sheet>
    );
  }
}

const BACKGROUND = [BLUE_DARK, DARK_INDIGO];

const styles = StyleSheet.create({
  panel: { width: '100%', height: '100%' },
  content: { flex: 1, justifyContent: 'space-evenly', paddingHorizontal: WP5 },
  cover: { borderRadius: WP2 },
  texts: { gap: WP1 },
  // Keeps the text away from the phone's navigation bar and the member's thumbs.
  foot: { marginBottom: 60 },
});
