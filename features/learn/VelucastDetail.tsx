import { Component, createRef } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { postLogVelomuPlayEpisode } from '@/core/api/endpoints/logs';
import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import { isAccepted } from '@/core/api/envelope';
import type { AlbumEpisode } from '@/core/api/records/adAdditionalData';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { onNotificationButton } from '@/core/platform/push';
import { createSound } from '@/core/platform/sound';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { BLUE_DARK, DARK_INDIGO, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP10, WP2, WP20, WP3, WP4, WP40, WP6, WP60 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { PremiumPopup } from '@/ui/kit/dialogs/PremiumPopup';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Container } from '@/ui/kit/screen/Container';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { TopInset } from '@/ui/kit/screen/TopInset';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { VelucastPlayer } from '@/ui/widgets/podcast/VelucastPlayer';
import { SectionHeading } from '@/ui/widgets/SectionHeading';
import { ExpandableHtml } from '@/ui/widgets/texts/ExpandableHtml';

import { EpisodeRow } from './EpisodeRow';
import { learnOptions } from './learnMenu';

const mapParams = (getParam: GetParam<'VelucastDetail'>) => ({
  id_ads: readId(getParam('id_ads', '')),
  id_episode: readId(getParam('id_episode', '')),
});

type Params = ReturnType<typeof mapParams>;

interface Props extends MemberOnlyScreenProps, Params {
  navigation: ScreenNavigation;
}

interface State {
  vc: LoadedRecord<AdRecord>;
  /** The member's subscription package, e.g. `free`. `undefined` until it has been loaded. */
  accountType?: string;
  episodeIndex: number | null;
  showPlayer: boolean;
  showPremiumPopup: boolean;
}

const FREE = 'free';

/** Shows a podcast album with its episodes and plays them. */
class VelucastDetail extends Component<Props, State> {
  _album = createRecordLoader<AdRecord>({
    onChange: (vc) => this.setState({ vc }),
    load: async () => {
      const { id_ads, userData } = this.props;
      const [album] = await Promise.all([
        sendRequest(getAdsDetail, { id_ads, id_user: userData.id_user }),
        this.getCurrentSubscription(),
      ]);
      return album;
    },
    onRecord: ({ additional_data: { episodeList = [] } }) => {
      const linked = episodeList.findIndex(({ id_episode }) => id_episode === this.props.id_episode);
      if (linked >= 0) void this.playByIndex(linked);
    },
  });

  state: State = { vc: this._album.loaded, episodeIndex: null, showPlayer: false, showPremiumPopup: false };

  _sound = createSound();
  _player = createRef<VelucastPlayer>();
  /** Resolves with the member's subscription package, as returned by the latest request. */
  _accountType: Promise<string | undefined> = Promise.resolve(undefined);
  /**
   * A counter that increases each time an episode is selected and each time the player is opened or closed. If it has
   * changed during a subscription check, the episode of that check isn't played.
   */
  _choices = 0;

  componentDidMount() {
    this.props.addCleanups(
      // Close the player when another screen opens. An open player would cover that screen, or continue without visible
      // controls.
      this.props.navigation.addListener('blur', () => this.togglePlayer(false)),
      onNotificationButton(this.addNotificationListener),
    );
    void this._album.load();
    // The member may have bought a membership on another screen.
    this.props.onRefocus(this.getCurrentSubscription);
  }

  componentWillUnmount() {
    void this._sound.unload();
  }

  /** The membership may be activated while this screen is open, for example after a bank transfer. */
  componentDidUpdate({ userData: previous }: Props) {
    if (previous.account_type !== this.props.userData.account_type) void this.getCurrentSubscription();
  }

  /**
   * Loads the subscription package. If the request fails, uses the result of the previous one, even if that arrives later. With
   * `createRecordLoader`, this result would be ignored, and a member who has just bought a membership could still be asked to
   * upgrade.
   */
  getCurrentSubscription = (): Promise<string | undefined> => {
    const before = this._accountType;
    const accountTypeRequest = sendRequest(getSubscriptionDetail, { id_user: this.props.userData.id_user }).then((response) =>
      isAccepted(response) ? response.result.package_type : before,
    );
    this._accountType = accountTypeRequest;
    void accountTypeRequest.then((accountType) => {
      if (accountTypeRequest === this._accountType) this.setState({ accountType });
    });
    return accountTypeRequest;
  };

  _episodes(): readonly AlbumEpisode[] {
    return this._album.loaded.record?.additional_data.episodeList ?? [];
  }

  playByIndex = async (index: number): Promise<void> => {
    const episode = this._episodes()[index];
    if (!episode) return;
    this._choices += 1;
    const choice = this._choices;
    if (episode.is_premium) {
      const accountType = (await this._accountType) ?? (await this.getCurrentSubscription());
      if (choice !== this._choices) return;
      if (!accountType) {
        alertMessage();
        return;
      }
      if (accountType === FREE) {
        this.setState({ showPremiumPopup: true, showPlayer: false });
        return;
      }
    }
    // The member may have opened another screen during the subscription check.
    if (!this.props.isInFront()) return;
    const { id_ads, userData } = this.props;
    void sendRequest(postLogVelomuPlayEpisode, { id_ads, id_episode: episode.id_episode, id_user: userData.id_user });
    this.setState({ episodeIndex: index, showPlayer: true });
  };

  togglePlayer = (showPlayer: boolean) => {
    this._choices += 1;
    this.setState({ showPlayer });
  };

  /**
   * Handles the buttons of the player's notification. Several album screens may be mounted, but only the one whose player is
   * open reacts.
   */
  addNotificationListener = (identifier: string) => {
    const { episodeIndex, showPlayer } = this.state;
    if (!showPlayer || episodeIndex === null) return;
    if (identifier.startsWith('vcPause')) this._player.current?.pause();
    if (identifier.startsWith('vcPlay')) this._player.current?.play();
    if (identifier.startsWith('vcPrev')) void this.playByIndex(Math.max(0, episodeIndex - 1));
    if (identifier.startsWith('vcNext')) void this.playByIndex((episodeIndex + 1) % this._episodes().length);
  };

  onUpgrade = () => {
    this.togglePlayer(false);
    openMembership(this.props.navigateTo, 'velumo_play', this.props.id_ads);
  };

  _closePremiumPopup = () => this.setState({ showPremiumPopup: false });

  _upgradeFromPopup = () => {
    this._closePremiumPopup();
    this.onUpgrade();
  };

  _share = () => this.props.navigateTo('ShareScreen', { id: this.props.id_ads, type: 'explore', title: 'Bagikan Podcast' });

  _play = () => void this.playByIndex(this.state.episodeIndex ?? 0);

  _renderHead({ image, speaker, title }: AdRecord) {
    return (
      <View style={styles.head}>
        <LinearGradient colors={BACKGROUND} {...LINEAR_TYPE.vertical} radius={0} style={styles.background} />
        <TopInset />
        <Image source={{ uri: image }} size={WP40} imageStyle={styles.cover} />
        <Text centered role="heading" size="large" weight={500} color={WHITE} style={styles.title}>
          {title.replaceAll(': ', ':\n')}
        </Text>
        <Text centered size="mini" color={WHITE}>
          {speakerDisplayName(speaker)}
        </Text>
        <MainButton text="Play" disabled={!this._episodes().length} onPress={this._play} style={styles.play} />
      </View>
    );
  }

  _renderAlbum = (vc: AdRecord) => {
    const { navigateBack, navigateTo, userData } = this.props;
    const { accountType, episodeIndex, showPlayer, showPremiumPopup } = this.state;
    const episodes = this._episodes();
    return (
      <FloatingHeaderScreen
        scrollable
        variant="following"
        title="Album"
        onBack={navigateBack}
        right={<MenuButton menu={learnOptions} onShare={this._share} userData={userData} navigateTo={navigateTo} />}
        scrollBackgroundColor={WHITE}
      >
        {this._renderHead(vc)}
        <View style={styles.section}>
          <SectionHeading title="Episode List" />
          {episodes.length === 0 && (
            <Text size="mini" color={SHIP_GREY} style={styles.none}>
              Belum ada episode
            </Text>
          )}
          {episodes.map((episode, index) => (
            <EpisodeRow
              key={episode.id_episode}
              episode={episode}
              index={index}
              count={episodes.length}
              onPress={this.playByIndex}
            />
          ))}
        </View>
        {vc.description ? (
          <View style={styles.section}>
            <SectionHeading title="Tentang Podcast" />
            <ExpandableHtml
              html={vc.description}
              cut={{ letters: 140 }}
              more="Read More"
              less="Read Less"
              accent={REDDISH}
              size="mini"
              color={SHIP_GREY}
              style={styles.description}
            />
          </View>
        ) : null}
        <VelucastPlayer
          ref={this._player}
          vc={vc}
          soundIndex={episodeIndex}
          soundObject={this._sound}
          visible={showPlayer}
          isPremium={accountType === undefined ? undefined : accountType !== FREE}
          idUser={userData.id_user}
          playByIndex={this.playByIndex}
          togglePlayer={this.togglePlayer}
          onUpgrade={this.onUpgrade}
          navigateTo={navigateTo}
        />
        <PremiumPopup
          visible={showPremiumPopup}
          title="Opps...!"
          message="This episode is available for premium users."
          onClose={this._closePremiumPopup}
          onPress={this._upgradeFromPopup}
        />
      </FloatingHeaderScreen>
    );
  };

  _renderFrame = (content: ReactElement) => (
    <Container title="Album" onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  render() {
    return (
      <LoadedView
        {...this.state.vc}
        refusalMeansNotFound
        onBack={this.props.navigateBack}
        onRetry={this._album.load}
        renderFrame={this._renderFrame}
      >
        {this._renderAlbum}
      </LoadedView>
    );
  }
}

export default memberOnlyScreen<Props, Params>(VelucastDetail, mapParams);

const BACKGROUND = [BLUE_DARK, DARK_INDIGO];

const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingTop: WP20, paddingHorizontal: WP4 },
  // Ends 23 px above the lower edge of `head`, so that only the upper half of the play button is on the gradient.
  background: { position: 'absolute', top: 0, right: 0, bottom: 23, left: 0 },
  cover: { borderRadius: WP2 },
  title: { marginTop: WP4, marginBottom: WP2 },
  play: { width: WP60, marginTop: WP6 },
  section: { paddingTop: WP6 },
  none: { paddingHorizontal: WP4, marginTop: WP3 },
  description: { paddingHorizontal: WP4, marginTop: WP3, marginBottom: WP10 },
});
