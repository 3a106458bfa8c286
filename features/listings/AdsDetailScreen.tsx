import { StackActions } from '@react-navigation/native';
import { Component } from 'react';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { hasUnsavedInput } from '@/core/services/changes/unsavedInput';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openLink } from '@/core/services/opening/openLink';
import { GREY_BACKGROUND, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP100, WP15, WP18, WP20, WP30, WP4 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { ReservedBottom } from '@/ui/kit/screen/BottomInset';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation, ScreenRoute } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Loader } from '@/ui/kit/states/Loader';
import NewsDetailScreen from '@/ui/widgets/screens/NewsDetailScreen';

import { AdAction } from './AdAction';
import type { AdBodyProps } from './adBody';
import { AdPicture } from './AdRow';
import { BandAdDetail } from './BandAdDetail';
import { CollaborationAdDetail } from './CollaborationAdDetail';
import { GenericAdDetail } from './GenericAdDetail';
import { JobCollaborationAdDetail } from './JobCollaborationAdDetail';
import { VenueAdDetail } from './VenueAdDetail';

/**
 * If the route has no id, the screen requests the id "0". No listing has it, so the screen says that the page no longer
 * exists.
 */
const mapParams = (getParam: GetParam<'AdsDetailScreen'>) => ({ idAds: readId(getParam('id_ads', '')) || '0' });

type Params = ReturnType<typeof mapParams>;

interface Props extends MemberScreenProps, Params {
  navigation: ScreenNavigation;
  route: ScreenRoute;
}

interface State {
  ads: LoadedRecord<AdRecord>;
}

const TITLES: Readonly<Record<string, string | undefined>> = {
  announcement: 'Announcement',
  band: 'Artist Spotlight',
  collaboration: 'Collaboration',
  venue: 'Venue',
};

const AD_DETAIL_BODIES: Readonly<Record<string, ComponentType<AdBodyProps> | undefined>> = {
  band: BandAdDetail,
  venue: VenueAdDetail,
  job_collaboration: JobCollaborationAdDetail,
  collaboration: CollaborationAdDetail,
};

/** Returns true for auditions and events. They have their own screen, `SubmissionPreview`. */
const isAudition = (ads: AdRecord | undefined) => ads?.category === 'submission' || ads?.category === 'event';

/** Shows a listing. If it is an audition or an event, opens `SubmissionPreview` instead. */
class AdsDetailScreen extends Component<Props, State> {
  _ads = createRecordLoader<AdRecord>({
    onChange: (ads) => this.setState({ ads }, this._redirectToAudition),
    load: () => sendRequest(getAdsDetail, { id_user: this.props.userData.id_user, id_ads: this.props.idAds }),
  });

  state: State = { ads: this._ads.loaded };

  _unsubscribeFocus?: () => void;
  /** This screen has two routes: `AdsDetailScreen` with the tab bar and `AdsDetailScreenNoTab` without it. */
  _hasTabBar = this.props.route.name === 'AdsDetailScreen';

  componentDidMount() {
    this._unsubscribeFocus = this.props.navigation.addListener('focus', this._redirectToAudition);
    void this._ads.load();
  }

  componentWillUnmount() {
    this._unsubscribeFocus?.();
  }

  /** Opens `SubmissionPreview` for an audition or event, unless the member has already opened another screen. */
  _redirectToAudition = () => {
    const { navigation, idAds, isInFront } = this.props;
    if (!isAudition(this.state.ads.record) || !isInFront()) return;
    this._unsubscribeFocus?.();
    const parameters = { id_ads: idAds };
    // If a notification has opened this screen, there may be an unfinished form below it. So only replace this screen.
    if (navigation.getState().routes.some(({ key }) => hasUnsavedInput(key))) {
      navigation.dispatch(StackActions.replace('SubmissionPreview', parameters));
      return;
    }
    navigation.dispatch(StackActions.popToTop());
    navigation.dispatch(StackActions.push('SubmissionPreview', parameters));
  };

  _onLinkPress = (url: string) => openLink(url, { navigateTo: this.props.navigateTo });

  _showPicture = (url: string) => this.props.navigateTo('ImagePreviewScreen', { images: [{ url }] });

  _renderPictures(ads: AdRecord) {
    const isBand = ads.category === 'band';
    const logo = isBand && ads.image;
    const image = (isBand && ads.additional_data.photos?.[0]?.link) || ads.image;
    return (
      <View style={logo ? styles.withLogo : undefined}>
        <AdPicture ads={{ ...ads, image }} width={WP100} aspectRatio={2} labelWidth={WP20} onPress={this._showPicture} />
        {logo ? (
          <Image
            source={{ uri: logo }}
            size={WP30}
            accessibilityLabel="Logo"
            onPress={() => this._showPicture(logo)}
            style={styles.logo}
            imageStyle={styles.logoPicture}
          />
        ) : null}
      </View>
    );
  }

  _renderPage = (ads: AdRecord) => {
    if (isAudition(ads)) return <Loader isLoading />;
    const Body = AD_DETAIL_BODIES[ads.category] ?? GenericAdDetail;
    return (
      <View>
        {this._renderPictures(ads)}
        <Body ads={ads} onLinkPress={this._onLinkPress} navigateTo={this.props.navigateTo} />
      </View>
    );
  };

  _renderAction = () => {
    const { record } = this.state.ads;
    return record && <AdAction {...this.props} ads={record} />;
  };

  render() {
    const { navigation, route, navigateBack, isLoading } = this.props;
    const { ads } = this.state;
    const { category = '' } = ads.record ?? {};
    if (category === 'news_update') return <NewsDetailScreen navigation={navigation} route={route} />;
    return (
      // Extend the page behind the tab bar, because the bar's upper corners are transparent.
      <ReservedBottom value={this._hasTabBar ? WP18 : undefined}>
        <Container
          title={TITLES[category] ?? 'Title'}
          onBack={navigateBack}
          isLoading={isLoading}
          scrollable={!!ads.record}
          scrollBackgroundColor={category === 'band' ? GREY_BACKGROUND : WHITE}
          outsideScrollContent={this._renderAction}
          style={this._hasTabBar && styles.withTabBar}
        >
          <LoadedView {...ads} refusalMeansNotFound onBack={navigateBack} onRetry={this._ads.load}>
            {this._renderPage}
          </LoadedView>
        </Container>
      </ReservedBottom>
    );
  }
}

export default memberScreen<Props, Params>(AdsDetailScreen, mapParams);

const styles = StyleSheet.create({
  withTabBar: { paddingBottom: WP18 },
  withLogo: { paddingBottom: WP15, backgroundColor: WHITE },
  logo: { position: 'absolute', left: WP4, bottom: 0 },
  logoPicture: { borderRadius: 8, borderWidth: 2, borderColor: WHITE },
});
