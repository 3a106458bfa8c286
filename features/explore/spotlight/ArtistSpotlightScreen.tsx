import { Component } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { getArtistSpotlight } from '@/core/api/endpoints/explore';
import type { ArtistSpotlight } from '@/core/api/records/artistSpotlight';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import { artistSpotlightDispatcher } from '@/core/store/artistSpotlight';
import type { ArtistSpotlightState } from '@/core/store/artistSpotlight';
import type { RootState } from '@/core/store/rootReducer';
import { viewerId } from '@/core/store/viewerId';
import { afterInteractions } from '@/core/util/afterInteractions';
import { PALE_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP3, WP4, WP6 } from '@/core/util/sizes';
import { isPremiumUser } from '@/core/util/validators';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';
import { FreeTrialDialog } from '@/ui/widgets/FreeTrialDialog';
import { SectionHeading } from '@/ui/widgets/SectionHeading';
import { SongItem } from '@/ui/widgets/song/SongItem';

import { ArtistCard } from './ArtistCard';
import { SpotlightBar } from './SpotlightBar';
import { SpotlightOffer } from './SpotlightOffer';
import { SPOTLIGHT_SECTIONS } from './spotlightSections';
import type { SpotlightSection } from './spotlightSections';
import { TopArtistItem } from './TopArtistItem';

type Props = MemberScreenProps & ArtistSpotlightState & typeof artistSpotlightDispatcher;

interface State {
  hasFailed: boolean;
  shouldShowTrialModal: boolean;
}

const PLACEHOLDERS = [0, 1, 2, 3, 4];

/** The screen "Artist Spotlight", which presents musicians of the community: popular artists, new artists and new songs. */
class ArtistSpotlightScreen extends Component<Props, State> {
  state: State = { hasFailed: false, shouldShowTrialModal: false };

  _content = createRecordLoader<ArtistSpotlight>({
    onChange: ({ failure }) => this.setState({ hasFailed: !!failure }),
    load: () => sendRequest(getArtistSpotlight, { id_viewer: this.props.userData.id_user, show: 'all' }),
    onRecord: (result) => {
      // The content depends on the viewer, so ignore a response that arrives after somebody has signed in or out.
      if (viewerId() === this.props.userData.id_user) this.props.setData({ result, isLoaded: true });
    },
  });

  componentDidMount() {
    afterInteractions(() => void this._content.load());
    this.props.onRefocus(this._content.load);
  }

  _onRefresh = async () => {
    if (!(await this._content.load()) && this.props.isLoaded) alertMessage();
  };

  _toggleTrial = () => this.setState(({ shouldShowTrialModal }) => ({ shouldShowTrialModal: !shouldShowTrialModal }));

  _hideTrial = () => this.setState({ shouldShowTrialModal: false });

  _onClaimed = () => {
    const { userData, popToTop, navigateTo } = this.props;
    if (popToTop()) navigateTo('ProfileScreenNoTab', { idUser: userData.id_user });
  };

  _forMembers(action: () => void) {
    const { userData, navigateTo } = this.props;
    return restrictedAction({ action, userData, navigateTo });
  }

  _renderSong = (song: Journey | undefined, index: number) => {
    const {
      navigateTo,
      userData: { id_user: idViewer },
    } = this.props;
    return (
      <SongItem
        key={song?.id_journey ?? index}
        showArtist
        song={song}
        loading={!song}
        firstSong={index === 0}
        idViewer={idViewer}
        isMine={song?.id_user === idViewer}
        navigateTo={navigateTo}
        refreshData={this._content.load}
        style={styles.inset}
      />
    );
  };

  _renderItems({ key_data: key }: SpotlightSection): ReactNode[] {
    const { result, userData, navigateTo } = this.props;
    if (key === 'new_music') return (result?.new_music ?? PLACEHOLDERS.map(() => undefined)).map(this._renderSong);
    if (!result) {
      return PLACEHOLDERS.map((index) =>
        key === 'top_artist' ? this._renderSong(undefined, index) : <ArtistCard key={index} ads={undefined} />,
      );
    }
    if (key === 'top_artist') {
      return result.top_artist.map((artist, index) => (
        <TopArtistItem
          key={artist.id_user}
          ads={artist}
          line={index > 0}
          idViewer={userData.id_user}
          navigateTo={navigateTo}
          refreshData={this._content.load}
        />
      ));
    }
    return result[key].map((artist) => (
      <Touchable
        key={artist.id_user}
        onPress={this._forMembers(() => navigateTo('ProfileScreenNoTab', { idUser: artist.id_user }))}
      >
        <ArtistCard ads={artist} />
      </Touchable>
    ));
  }

  _renderSection = (section: SpotlightSection) => {
    const { title, subtitle, route, line, horizontal, empty_message: emptyMessage } = section;
    const items = this._renderItems(section);
    return (
      <View key={title} style={[styles.section, line && styles.line]}>
        <SectionHeading title={title} subtitle={subtitle} onSeeAll={route && (() => this.props.navigateTo(route))} />
        {!items.length && (
          <Text centered size="mini" color={SHIP_GREY}>
            {emptyMessage}
          </Text>
        )}
        {horizontal ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
            <IsolateErrors>{items}</IsolateErrors>
          </ScrollView>
        ) : (
          <View>
            <IsolateErrors>{items}</IsolateErrors>
          </View>
        )}
      </View>
    );
  };

  render() {
    const { userData, result, isLoaded, navigateBack, navigateTo } = this.props;
    const isTrial = !!userData.id_user && !isPremiumUser(userData.account_type) && !!userData.free_trial;
    return (
      <FloatingHeaderScreen
        scrollable
        variant="untitled"
        scrollBackgroundColor={WHITE}
        row={
          <>
            <SpotlightBar userData={userData} navigateTo={navigateTo} onBack={navigateBack} />
            {/* This view puts the message bar below the header. Otherwise, the bar would cover the header. */}
            <View>
              <MessageBar />
            </View>
          </>
        }
        onPullDownToRefresh={this._onRefresh}
        outsideContent={() => (
          <FreeTrialDialog isVisible={this.state.shouldShowTrialModal} onClose={this._hideTrial} onClaimed={this._onClaimed} />
        )}
      >
        <SpotlightOffer
          about={result?.about}
          isTrial={isTrial}
          onPress={this._forMembers(isTrial ? this._toggleTrial : () => navigateTo('SongFileForm'))}
        />
        {this.state.hasFailed && !isLoaded ? (
          <LoadFailed onRetry={() => void this._content.load()} />
        ) : (
          <IsolateErrors>{SPOTLIGHT_SECTIONS.map(this._renderSection)}</IsolateErrors>
        )}
      </FloatingHeaderScreen>
    );
  }
}

const mapState = ({ screen }: RootState) => screen.lv1.artistspotlight;

export default connect(mapState, artistSpotlightDispatcher)(memberScreen<Props>(ArtistSpotlightScreen));

const styles = StyleSheet.create({
  section: { gap: WP3, paddingTop: WP6, paddingBottom: WP4 },
  line: { borderTopWidth: 1, borderTopColor: PALE_BLUE },
  tiles: { gap: WP4, paddingHorizontal: WP4 },
  inset: { marginHorizontal: WP4 },
});
