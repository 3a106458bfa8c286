import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { Sound, SoundStatus } from '@/core/platform/soundStatus';
import { BLUE_DARK, DARK_INDIGO, WHITE } from '@/core/util/colors';
import { toWebUrl } from '@/core/util/isWebUrl';
import type { Id } from '@/core/util/read';
import { HP40, WP1, WP2, WP5, WP80 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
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
import { localNotification, removeLocalNotification } from './playerNotification';
import type { PlayerNotificationCategory } from './playerNotification';
import { RatingPopup } from './RatingPopup';

interface Props {
  vc: AdRecord;
  /** The index of the selected episode, or null if there is none. */
  soundIndex: number | null;
  soundObject: Sound;
  visible: boolean;
  /** `undefined` until the app knows whether the member has premium access. */
  isPremium?: boolean;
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
/** Members can't seek closer than this to the end of an episode. At the very end, the episode would start again. */
const END_MARGIN_MS = 250;

const ignore = () => undefined;

/** The sheet that plays the episodes of an album, one after the other. The sound stops when the sheet is hidden. */
export class VelucastPlayer extends PureComponent<Props, State> {
  state: State = { playback: NOTHING_LOADED, isLoading: false, hasFailed: false, popup: null, isRated: this.props.vc.feedback };

  /** Increases with every load. Only the latest load may change the state. */
  _loadCount = 0;
  /** True if the member paused the episode before it had loaded. */
  _isPausedBeforeLoad = false;
  /**
   * Identifies the notification that the phone is showing. Consists of the episode's index and the category of the buttons,
   * for example "2 vcCategory3". Empty if there is no notification.
   */
  _shownNotification = '';

  componentDidMount() {
    // If the app was closed during playback, the old notification is still there, and the member can't swipe it away.
    removeLocalNotification().catch(ignore);
    this.props.soundObject.onStatus(this._onStatus);
    // If a link to an episode has opened the album, the episode may already be selected when the player mounts. So load it
    // here, because `componentDidUpdate` only reacts to a new selection.
    if (this.props.soundIndex !== null) void this._load();
  }

  componentDidUpdate(before: Props) {
    const { soundIndex, visible } = this.props;
    if (soundIndex !== before.soundIndex) void this._load();
    else if (visible && !before.visible) this.play();
    if (!visible && before.visible) {
      this.props.soundObject.stopWhenHidden();
      this.setState({ popup: null });
    }
    this._updateNotification();
  }

  componentWillUnmount() {
    this._loadCount += 1;
    this.props.soundObject.onStatus(null);
    removeLocalNotification().catch(ignore);
  }

  _episodes() {
    return this.props.vc.additional_data.episodeList ?? [];
  }

  _isLocked(index: number | null): boolean {
    return this.props.isPremium === false && index !== null && !!this._episodes()[index]?.is_premium;
  }

  _load = async () => {
    const { soundIndex, soundObject, vc } = this.props;
    this._loadCount += 1;
    const load = this._loadCount;
    this._isPausedBeforeLoad = false;
    const episode = soundIndex === null ? undefined : this._episodes()[soundIndex];
    this.setState({ playback: NOTHING_LOADED, hasFailed: false, isLoading: !!episode });
    if (!episode) {
      await soundObject.unload();
      return;
    }
    const label = { title: episode.title, artist: speakerDisplayName(vc.speaker), picture: vc.image };
    const isLoaded = await soundObject.load(toWebUrl(episode.link) ?? '', { label }).catch(() => undefined);
    if (load !== this._loadCount) return;
    // `isLoaded` is `undefined` if loading has failed. It is false if loading was cancelled, which isn't a failure.
    this.setState({ isLoading: false, hasFailed: isLoaded === undefined });
    if (isLoaded && this.props.visible && !this._isPausedBeforeLoad) this._start();
  };

  /**
   * Starts the sound. Errors are ignored: browsers may not allow sound before the member has touched the page, and the
   * member can then press the play button.
   */
  _start() {
    this.props.soundObject.play().catch(ignore);
  }

  play = () => {
    const { hasFailed, isLoading } = this.state;
    this._isPausedBeforeLoad = false;
    if (isLoading) return;
    if (hasFailed || !this.props.soundObject.status.isLoaded) void this._load();
    else this._start();
  };

  pause = () => {
    this._isPausedBeforeLoad = true;
    this.props.soundObject.pause().catch(ignore);
  };

  _toggle = () => (this.state.playback.isPlaying ? this.pause() : this.play());

  _onStatus = (status: SoundStatus) => {
    if (status.error) {
      this.setState({ hasFailed: true, playback: { ...status, isPlaying: false } });
      return;
    }
    this.setState(({ hasFailed, playback }) => {
      const hasMoved = Math.abs(status.positionMillis - playback.positionMillis) > MIN_POSITION_CHANGE_MS;
      const hasChanged =
        hasMoved || status.didJustFinish || status.isPlaying !== playback.isPlaying || status.isLoaded !== playback.isLoaded;
      // After an error, the member can continue the episode with Android's media controls, without loading it again. So remove
      // the error message when the episode is playing.
      return hasChanged ? { playback: status, hasFailed: hasFailed && !status.isPlaying } : null;
    });
    if (!status.isLoaded) return;
    // Stop a premium episode if the member's premium access has ended since they selected the episode.
    if (status.isPlaying && this._isLocked(this.props.soundIndex)) {
      this.pause();
      this._stopAtPremium();
    }
    if (status.didJustFinish) this._next();
  };

  /**
   * Shows the current episode and its buttons in the phone's notification, or removes the notification. Called after every
   * update and not only after a tap, because the buttons must also change if the phone itself stops the sound.
   */
  _updateNotification() {
    const { soundIndex, visible, vc } = this.props;
    const { isLoading, playback, popup } = this.state;
    const hasNotification = visible && soundIndex !== null && popup !== 'access';
    const playing: PlayerNotificationCategory = soundIndex === 0 ? 'vcCategory1' : 'vcCategory2';
    const category = isLoading || playback.isPlaying ? playing : 'vcCategory3';
    const notification = hasNotification ? `${soundIndex} ${category}` : '';
    if (notification === this._shownNotification) return;
    this._shownNotification = notification;
    (hasNotification ? localNotification(vc, soundIndex, category) : removeLocalNotification()).catch(ignore);
  }

  /**
   * Called when a member without premium access reaches a premium episode. Asks the member to rate the album. If they have
   * already rated it, offers the membership instead.
   */
  _stopAtPremium() {
    this.setState(({ isRated }) => ({ popup: isRated ? 'access' : 'rating' }));
  }

  _goTo(index: number) {
    if (this._isLocked(index)) {
      this._stopAtPremium();
      return;
    }
    this.setState({ popup: null });
    this.props.playByIndex(index);
  }

  _next = () => {
    const { isPremium, soundIndex } = this.props;
    const next = ((soundIndex ?? -1) + 1) % this._episodes().length;
    if (isPremium && next === 0 && !this.state.isRated) this.setState({ popup: 'rating' });
    else this._goTo(next);
  };

  _previous = () => this._goTo((this.props.soundIndex || this._episodes().length) - 1);

  _seek(positionMillis: number) {
    const { soundObject } = this.props;
    // The duration is 0 if it's unknown.
    const end = soundObject.status.durationMillis || Infinity;
    soundObject.seek(Math.min(positionMillis, end - END_MARGIN_MS)).catch(ignore);
  }

  _skip = (by: number) => this._seek(this.props.soundObject.status.positionMillis + by);

  _slide = (positionMillis: number) => {
    this.pause();
    this._seek(positionMillis);
  };

  _close = () => {
    this.pause();
    this.props.togglePlayer(false);
  };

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
  _onRated = () =>
    this.setState({ isRated: true, popup: this.props.visible && this.props.isPremium === false ? 'access' : null });

  _upgrade = () => {
    this._close();
    this.props.onUpgrade();
  };

  _renderShare = () => (
    <Touchable accessibilityLabel="Bagikan" onPress={this._share} style={HEADER.rightIcon}>
      <Icon centered type="MaterialCommunityIcons" name="share-variant" size="large" color={WHITE} />
    </Touchable>
  );

  render() {
    const { idUser, soundIndex, vc, visible } = this.props;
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
              onSlid={this.play}
            />
          </View>
          <Text centered size="tiny" color={WHITE} style={styles.foot}>
            Powered by Velumo
          </Text>
        </FullSheet>
        <PremiumPopup
          visible={popup === 'access'}
          title="Oops...!"
          message="You have reached your free access."
          onClose={this._closePopup}
          onPress={this._upgrade}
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
