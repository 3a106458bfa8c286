import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { postLogVelomuPlayEpisode } from '@/core/api/endpoints/logs';
import { mapResult, NO_RESPONSE } from '@/core/api/envelope';
import type { AlbumEpisode } from '@/core/api/records/adAdditionalData';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { fetchAccountType } from '@/core/services/fetchAccountType';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { BLUE_DARK, DARK_INDIGO, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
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

interface Album {
  vc: AdRecord;
  /** True if the signed-in member can play the premium episodes. */
  isPremium: boolean;
}

interface State {
  album: LoadedRecord<Album>;
  episodeIndex: number | null;
  showPlayer: boolean;
  showPremiumPopup: boolean;
}

/** Shows a podcast album with its episodes. `VelucastPlayer` plays them. */
class VelucastDetail extends Component<Props, State> {
  /** The episode that a link has opened. `undefined` after it was opened, because the album is loaded again at each return. */
  _linkedEpisode?: Id = this.props.id_episode;

  _album = createRecordLoader<Album>({
    onChange: (album) => this.setState({ album }),
    load: async () => {
      const { id_ads, userData } = this.props;
      const { id_user } = userData;
      const [response, accountType] = await Promise.all([
        sendRequest(getAdsDetail, { id_ads, id_user }),
        fetchAccountType(id_user),
      ]);
      return accountType ? mapResult(response, (vc) => ({ vc, isPremium: accountType !== 'free' })) : NO_RESPONSE;
    },
    onRecord: () => {
      // After a sign-in, this screen is still covered for a moment. The album is loaded again when the member sees it.
      if (!this.props.isInFront()) return;
      const linked = this._episodes().findIndex(({ id_episode }) => id_episode === this._linkedEpisode);
      this._linkedEpisode = undefined;
      if (linked >= 0) this.playByIndex(linked);
    },
  });

  state: State = { album: this._album.loaded, episodeIndex: null, showPlayer: false, showPremiumPopup: false };

  componentDidMount() {
    // Close the player when another screen opens. An open player would cover that screen, or continue without visible
    // controls.
    this.props.addCleanups(this.props.navigation.addListener('blur', () => this.togglePlayer(false)));
    void this._album.load();
    // The member may have bought a membership on another screen.
    this.props.onRefocus(this._album.load);
  }

  _episodes(): readonly AlbumEpisode[] {
    return this._album.loaded.record?.vc.additional_data.episodeList ?? [];
  }

  playByIndex = (index: number) => {
    const episode = this._episodes()[index];
    if (!episode) return;
    if (episode.is_premium && !this._album.loaded.record?.isPremium) {
      this.setState({ showPremiumPopup: true, showPlayer: false });
      return;
    }
    const { id_ads, userData } = this.props;
    void sendRequest(postLogVelomuPlayEpisode, { id_ads, id_episode: episode.id_episode, id_user: userData.id_user });
    this.setState({ episodeIndex: index, showPlayer: true });
  };

  togglePlayer = (showPlayer: boolean) => this.setState({ showPlayer });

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

  _play = () => this.playByIndex(this.state.episodeIndex ?? 0);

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

  _renderAlbum = ({ vc, isPremium }: Album) => {
    const { navigateBack, navigateTo, userData } = this.props;
    const { episodeIndex, showPlayer, showPremiumPopup } = this.state;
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
          vc={vc}
          soundIndex={episodeIndex}
          visible={showPlayer}
          isPremium={isPremium}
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
        {...this.state.album}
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
