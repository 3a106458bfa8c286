import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { postLogPremium } from '@/core/api/endpoints/logs';
import { sendRequest } from '@/core/api/sendRequest';
import { publishArtistPage } from '@/core/services/changes/createEndpoints';
import { NavigationService } from '@/core/services/navigationService';
import type { ArtistPageDraft } from '@/core/services/routes/artistPage';
import { toDataUrl } from '@/core/util/base64';
import { GUN_METAL, ORANGE_BRIGHT, ORANGE_BRIGHT_DARK, PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { isEqualObject } from '@/core/util/isEqualObject';
import { formatGenreList } from '@/core/util/lists';
import { osText } from '@/core/util/osText';
import { WP1, WP100, WP2, WP3, WP45, WP5 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { BackModal } from '@/ui/kit/sheets/BackModal';
import { HurraySheet } from '@/ui/kit/sheets/HurraySheet';
import { Text } from '@/ui/kit/texts/Text';
import { WorkRow } from '@/ui/widgets/portfolio/WorkRow';
import { StepButton } from '@/ui/widgets/StepButton';
import { ArtistPageSteps } from '@/ui/widgets/wizardSteps';

import { artistPageRequest } from './artistPageRequest';
import { SocialLinkRow } from './SocialLinkRow';

const mapParams = (getParam: GetParam<'CreateArtistPage3'>) => ({ artistData: getParam('artistData', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const SUCCESS_TEXT = osText(
  'Your artist page submission is success. We will review it first before we put it in the Artist Spotlight Page',
  'Your artist page submission is success. We will review it first and contact you before we put in the Artist Spotlight Page.',
);

/**
 * The last page that the service has accepted. If the member goes back from the payment, and then continues without a change,
 * the page isn't sent again.
 */
let acceptedPage: object = {};

const pictureOf = (base64 = '') => ({ uri: base64 && toDataUrl(base64) });

interface DetailProps {
  label: string;
  content: string;
  contentColor?: string;
}

const DetailSection = ({ label, content, contentColor = SHIP_GREY }: DetailProps) => (
  <Text size="mini" color={GUN_METAL}>
    {`${label}: `}
    <Text size="mini" color={contentColor}>
      {content}
    </Text>
  </Text>
);

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text weight={500} color={GUN_METAL}>
      {title}
    </Text>
    {children}
  </View>
);

/** Step 3 of creating an artist page: shows a preview and submits the page. */
class CreateArtistPage3 extends Component<Props, { isConfirmVisible: boolean; isSent: boolean }> {
  state = { isConfirmVisible: false, isSent: false };

  _showConfirm = () => this.setState({ isConfirmVisible: true });

  _dismiss = () => this.setState({ isConfirmVisible: false });

  _closeSent = () => this.setState({ isSent: false });

  /**
   * Returns true if this is the last step. On Android, members without a premium membership pay for the page in a fourth
   * step.
   */
  _isLast = () => isIos || isPremiumUser(this.props.userData.account_type);

  _submit = async () => {
    const { artistData = {}, userData, navigateTo, isInFront } = this.props;
    const request = artistPageRequest(artistData, userData.id_user);
    if (!isEqualObject(request, acceptedPage)) {
      if (!(await sendForm(this.props, publishArtistPage, request))) return;
      acceptedPage = request;
    }
    if (this._isLast()) {
      this.setState({ isSent: true });
      return;
    }
    // Don't cover a screen that the member has opened during the upload.
    if (!isInFront()) return;
    void sendRequest(postLogPremium, { id_user: userData.id_user, previous_screen: 'Create Artist' });
    navigateTo('CreateArtistPage4', { artistData: request });
  };

  _leave = () => {
    this.props.resetNavigation('ExploreScreen');
    // If the form was opened in another tab of the tab bar, that tab is still selected. So also switch to the Explore tab.
    NavigationService.navigate('ExploreScreen');
  };

  _renderThumbnail({ artist_picture: picture, title, genre = [] }: ArtistPageDraft) {
    return (
      <Block title="Thumbnail View">
        <View style={styles.thumbnail}>
          <Image source={pictureOf(picture)} size={WP45} imageStyle={styles.picture} />
          <Text weight={500} color={GUN_METAL}>
            {title}
          </Text>
          <Text size="xmini" color={SHIP_GREY}>
            {formatGenreList(genre)}
          </Text>
        </View>
      </Block>
    );
  }

  _renderDetail(page: ArtistPageDraft) {
    const { title = '', genre = [], members = [], location, songs = [], social_media: links = [] } = page;
    return (
      <>
        <Block title="Detail View">
          <Image source={pictureOf(page.banner_picture)} size={WP100} aspectRatio={2} style={styles.banner} />
          <Text size="huge" weight={500} color={GUN_METAL}>
            {title}
          </Text>
          <DetailSection label="genre" content={formatGenreList(genre)} />
          <DetailSection label="members" content={members.map(({ name }) => name).join(', ')} contentColor={ORANGE_BRIGHT_DARK} />
          <DetailSection label="Location" content={location?.city_name ?? ''} />
        </Block>
        <Block title={`About ${title}`}>
          <Text size="mini" color={SHIP_GREY}>
            {page.description}
          </Text>
        </Block>
        <Block title="Songs">
          {songs.map((work) => (
            <WorkRow key={work.id_journey} type={work.type} title={work.title} />
          ))}
        </Block>
        <Block title="Find Us on">
          {links.map((link) => (
            <SocialLinkRow key={link.name} name={link.name} username={link.username} />
          ))}
        </Block>
      </>
    );
  }

  render() {
    const { artistData = {}, userData, isLoading, navigateBack } = this.props;
    const { isConfirmVisible, isSent } = this.state;
    return (
      <Container
        scrollable
        title="Create Artist Page"
        onBack={navigateBack}
        isLoading={isLoading}
        scrollBackgroundColor={WHITE}
        outsideScrollContent={() => <StepButton text={this._isLast() ? 'SUBMIT' : 'NEXT'} onPress={this._showConfirm} />}
      >
        <ArtistPageSteps index={3} isPremium={isPremiumUser(userData.account_type)} />
        <View style={styles.page}>
          <Text size="large" weight={500} color={ORANGE_BRIGHT}>
            Preview
          </Text>
          <Text size="mini" color={SHIP_GREY}>
            Check it out! Below is how your Artist Page will be displayed to the world!
          </Text>
          {this._renderThumbnail(artistData)}
          {this._renderDetail(artistData)}
        </View>
        <BackModal
          modalVisible={isConfirmVisible}
          title="Are you sure about this post?"
          text="Please make sure again, everything on this post is already correct?"
          cancelText="Check again"
          confirmText="Yes"
          dismiss={this._dismiss}
          navigateBack={this._submit}
        />
        <HurraySheet
          isVisible={isSent}
          text={SUCCESS_TEXT}
          onClose={this._closeSent}
          onBackdrop={this._closeSent}
          onDone={this._leave}
        />
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(CreateArtistPage3, mapParams);

const styles = StyleSheet.create({
  page: { padding: WP5, gap: WP1 },
  block: { gap: WP2, paddingVertical: WP5, borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  thumbnail: { width: WP45, gap: WP1 },
  picture: { borderRadius: 9 },
  banner: { marginHorizontal: -WP5, marginVertical: WP3 },
});
