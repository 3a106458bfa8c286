import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { publishProject } from '@/core/services/changes/createEndpoints';
import { toDataUrl } from '@/core/util/base64';
import { GUN_METAL, ORANGE_BRIGHT, ORANGE_BRIGHT_DARK, PALE_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { parseDate } from '@/core/util/dateText';
import { WP05, WP1, WP100, WP2, WP3, WP35, WP4, WP5 } from '@/core/util/sizes';
import { Divider } from '@/ui/kit/layout/Divider';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { HurraySheet } from '@/ui/kit/sheets/HurraySheet';
import { Text } from '@/ui/kit/texts/Text';

import { projectPicture } from '../projectPicture';

import { PromotePage } from './PromotePage';

const NO_DATA = { title: '', description: '', profession: [], location_name: '', spesification: '' };

/** `collabData` is the member's input in step 1. */
const mapParams = (getParam: GetParam<'PromoteCollab2'>) => ({
  collabData: { ...NO_DATA, ...getParam('collabData', null) },
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  isThanksVisible: boolean;
  /** Stays true after the success message is closed, so that the project can't be sent again. */
  isSent: boolean;
}

const nameOf = (profession: string | { name: string }) => (typeof profession === 'string' ? profession : profession.name);

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" size="mini" weight={500} color={GUN_METAL}>
    {text}
  </Text>
);

const Detail = ({ text }: { text: string | undefined }) =>
  text ? (
    <Text size="xmini" color={SHIP_GREY}>
      {text}
    </Text>
  ) : null;

const SENT = 'Your Collaboration project will be reviewed by our team. You’re one step closer to find the right person!';

/** Step 2 of the older form for a project. It shows how other members will see the project, and sends it. */
class PromoteCollab2 extends Component<Props, State> {
  state: State = { isThanksVisible: false, isSent: false };

  _onSubmit = async () => {
    const { collabData, userData, isInFront, popToTop } = this.props;
    const description = collabData.description.replace(/\r?\n/g, '<br>');
    const project = { ...collabData, description, id_user: userData.id_user };
    if (!(await sendForm(this.props, publishProject, project))) return;
    if (!isInFront()) popToTop();
    else this.setState({ isThanksVisible: true, isSent: true });
  };

  _closeThanks = () => this.setState({ isThanksVisible: false });

  _renderBanner(size: number, aspectRatio: number) {
    const { banner_picture: banner } = this.props.collabData;
    const source = projectPicture(banner && toDataUrl(banner));
    return <Image source={source} size={size} aspectRatio={aspectRatio} imageStyle={styles.picture} />;
  }

  _renderProfessions = () => (
    <View style={styles.pills}>
      {this.props.collabData.profession.map((profession, index) => (
        <Text key={index} size="tiny" color={ORANGE_BRIGHT_DARK} style={styles.pill}>
          {nameOf(profession)}
        </Text>
      ))}
    </View>
  );

  _renderThumbnail() {
    const { title, location_name: city, startDate } = this.props.collabData;
    return (
      <View style={[styles.thumbnail, SHADOW_STYLE.shadowThin]}>
        {this._renderBanner(WP35, 14 / 9)}
        <View style={styles.texts}>
          <Heading text={title} />
          <Detail text={city} />
          <Detail text={toNormalDate(parseDate(startDate, 'DD MMMM YYYY'))} />
          {this._renderProfessions()}
        </View>
      </View>
    );
  }

  _renderDetail() {
    const { collabData, userData } = this.props;
    const { title, startDate, location_name: city, description, spesification } = collabData;
    const { full_name: name = '', profile_picture: picture } = userData;
    return (
      <View style={[styles.detail, SHADOW_STYLE.shadowThin]}>
        <View>
          {this._renderBanner(WP100 - 2 * WP5, 2)}
          <View style={styles.back} aria-hidden>
            <Icon centered type="Entypo" name="chevron-left" size="large" color={WHITE} background="dark-circle" />
          </View>
        </View>
        <View style={styles.card}>
          <View style={styles.head}>
            <Avatar image={picture} size="small" />
            <View style={styles.texts}>
              <Heading text={title} />
              <Detail text={startDate} />
              <Detail text={city} />
              <Detail text={`Posted by ${name}`} />
            </View>
          </View>
          <Divider color={PALE_BLUE} />
          <Heading text="Role Needed" />
          {this._renderProfessions()}
          <Heading text={`About ${name}`} />
          <Detail text={description} />
          <Heading text="Description" />
          <Detail text={spesification} />
        </View>
      </View>
    );
  }

  _renderPopUpMessage = () => (
    <HurraySheet isVisible={this.state.isThanksVisible} text={SENT} onDone={this.props.popToTop} onClose={this._closeThanks} />
  );

  render() {
    const { navigateBack, isLoading } = this.props;
    return (
      <>
        <PromotePage
          step={2}
          action="SUBMIT"
          isEnabled={!isLoading && !this.state.isSent}
          onAction={this._onSubmit}
          onBack={navigateBack}
          isLoading={isLoading}
        >
          <Heading text="Thumbnail View" />
          {this._renderThumbnail()}
          <Heading text="Detail View" />
          {this._renderDetail()}
        </PromotePage>
        {this._renderPopUpMessage()}
      </>
    );
  }
}

export default memberOnlyScreen<Props, Params>(PromoteCollab2, mapParams);

const styles = StyleSheet.create({
  picture: { borderRadius: 6 },
  thumbnail: { flexDirection: 'row', gap: WP3, padding: WP3, borderRadius: 12, backgroundColor: WHITE },
  texts: { flex: 1, gap: WP05 },
  detail: { borderRadius: 12, backgroundColor: WHITE },
  back: { position: 'absolute', top: WP3, left: WP3 },
  card: { padding: WP4, gap: WP3 },
  head: { flexDirection: 'row', gap: WP3 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: WP1 },
  pill: { paddingHorizontal: WP2, paddingVertical: WP05, borderWidth: 1, borderColor: ORANGE_BRIGHT, borderRadius: WP100 },
});
