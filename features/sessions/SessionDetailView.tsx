import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postLogRequestSession } from '@/core/api/endpoints/logs';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord, SpeakerSummary } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import type { RootState } from '@/core/store/rootReducer';
import { CLEAR_BLUE, GREEN_DARK, GUN_METAL, LIGHT_TEAL, PALE_GREY, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP105, WP2, WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import { Badge } from '@/ui/kit/layout/Badge';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';
import { ExpandableHtml } from '@/ui/widgets/texts/ExpandableHtml';

import { redirectsIntoApp } from './redirectsIntoApp';
import { RequestRow } from './RequestRow';
import { SessionHead } from './SessionHead';
import { VM_OPTIONS } from './vmOptions';
import { WebinarLink } from './WebinarLink';

interface Props extends Pick<MemberScreenProps, 'userData' | 'navigateTo' | 'navigateBack'> {
  ads: AdRecord;
  /** Loads the session again. */
  onRefresh: () => Promise<unknown>;
}

interface StoreProps {
  hasPreselectedVoucher: boolean;
}

interface State {
  isRequesting: boolean;
  isModalVisible: boolean;
}

const MANY_SEATS = 10;
const MAX_CHARACTERS = 200;

const openPage = (url: string) => NavigateToInternalBrowser({ url });

class DetailView extends PureComponent<Props & StoreProps, State> {
  state: State = { isRequesting: false, isModalVisible: false };

  _joinNow = () => {
    const { ads, navigateTo } = this.props;
    const { redirect } = ads.additional_data;
    if (!redirect || redirectsIntoApp(ads)) navigateTo('SessionRegisterForm', { id_ads: ads.id_ads });
    else openPage(redirect.link);
  };

  _onRequestSession = async () => {
    const { ads, userData, onRefresh } = this.props;
    this.setState({ isRequesting: true });
    const response = await sendRequest(postLogRequestSession, { id_user: userData.id_user, id_ads: ads.id_ads });
    const isModalVisible = isAccepted(response);
    if (isModalVisible) await onRefresh();
    else alertMessage(null, response.message);
    this.setState({ isRequesting: false, isModalVisible });
  };

  _closeModal = () => this.setState({ isModalVisible: false });

  _listenPodcast = () => this.props.navigateTo('VelucastDetail', this.props.ads.podcast);

  _share = () => this.props.navigateTo('ShareScreen', { id: this.props.ads.id_ads, type: 'explore', title: 'Bagikan Sesi' });

  _seats = () => this.props.ads.available_seats ?? 0;

  _renderState() {
    const { ads } = this.props;
    if (ads.status !== 'active') {
      return (
        <RequestRow
          isRequested={ads.is_session_request}
          isRequesting={this.state.isRequesting}
          onRequest={this._onRequestSession}
          onListen={ads.podcast && this._listenPodcast}
        />
      );
    }
    if (ads.user_joined) return <WebinarLink url={ads.additional_data.url} />;
    const seats = this._seats();
    return (
      <View style={styles.tickets}>
        <Text size="mini" color={GUN_METAL}>
          Tiket:
        </Text>
        {seats > 0 ? (
          <Badge color={CLEAR_BLUE} textColor={WHITE} textSize="xmini">
            {`${seats > MANY_SEATS ? `${MANY_SEATS}+` : seats} tiket tersedia`}
          </Badge>
        ) : (
          <Badge color={PALE_GREY} textColor={SHIP_GREY} textSize="xmini">
            Sold Out
          </Badge>
        )}
      </View>
    );
  }

  _renderSpeaker = ({ id_ads, title, image, job_title: job }: SpeakerSummary, index: number) => (
    <Touchable
      key={index}
      disabled={!id_ads}
      onPress={() => this.props.navigateTo('SpeakerDetail', { id_ads })}
      style={styles.speaker}
    >
      <Avatar size="small" image={image} />
      <View style={styles.speakerTexts}>
        <Text size="mini" weight={500} color={GUN_METAL}>
          {upperFirst(title)}
        </Text>
        {job ? (
          <Text size="xmini" color={SHIP_GREY}>
            {upperFirst(job)}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );

  _renderPrice() {
    const { price } = this.props.ads.additional_data;
    if (price?.discount_price === undefined || this.props.hasPreselectedVoucher) return null;
    const { currency, discount, normal_price: listPrice } = price;
    return (
      <View style={styles.price}>
        <Text size="xmini" color={SHIP_GREY}>
          {`1 tiket${discount && ` (diskon ${discount})`}`}
        </Text>
        {listPrice !== undefined && (
          <Text size="xmini" color={SHIP_GREY} style={styles.struck}>
            {`${currency} ${listPrice}`}
          </Text>
        )}
        <Text size="large" weight={600} color={GUN_METAL}>
          {`${currency} ${price.discount_price}`}
        </Text>
      </View>
    );
  }

  _renderPriceBar = () => {
    const { ads, hasPreselectedVoucher } = this.props;
    if (ads.status !== 'active' || ads.user_joined || this._seats() <= 0) return null;
    return (
      <BottomBar>
        <View style={styles.bar}>
          {this._renderPrice()}
          <MainButton text={hasPreselectedVoucher ? 'Pilih Sesi' : 'Daftar'} onPress={this._joinNow} style={styles.join} />
        </View>
      </BottomBar>
    );
  };

  _renderMailHint = () => {
    const { status, user_joined: isJoined } = this.props.ads;
    if (status !== 'active' || !isJoined) return null;
    return (
      <View style={styles.hint}>
        <Icon centered name="email-outline" type="MaterialCommunityIcons" size="small" color={GREEN_DARK} />
        <Text size="xmini" weight={400} color={GREEN_DARK} style={styles.hintText}>
          Cek emailmu untuk info lengkap sesi ini
        </Text>
      </View>
    );
  };

  render() {
    const { ads, userData, navigateTo, navigateBack } = this.props;
    return (
      <Container
        scrollable
        title="Detail Sesi"
        onBack={navigateBack}
        onBackOnline={this.props.onRefresh}
        right={<MenuButton menu={VM_OPTIONS} userData={userData} navigateTo={navigateTo} onShare={this._share} />}
        scrollBackgroundColor={WHITE}
        outsideScrollContentTop={this._renderMailHint}
        outsideScrollContent={this._renderPriceBar}
      >
        <SessionHead ads={ads} />
        <View style={styles.content}>
          {this._renderState()}
          <View style={styles.section}>
            <Text role="heading" weight={500} color={GUN_METAL}>
              Materi yang dipelajari:
            </Text>
            <ExpandableHtml
              html={upperFirst(ads.description)}
              cut={{ letters: MAX_CHARACTERS }}
              more="Read more..."
              less="Read less..."
              size="mini"
              color={SHIP_GREY}
              lineHeight={WP6}
              onLinkPress={openPage}
            />
          </View>
          {ads.speaker.length > 0 && (
            <View style={styles.section}>
              <Text role="heading" weight={500} color={GUN_METAL}>
                Sesi bersama:
              </Text>
              {ads.speaker.map(this._renderSpeaker)}
            </View>
          )}
        </View>
        <ModalMessageView
          isVisible={this.state.isModalVisible}
          toggleModal={this._closeModal}
          image={null}
          title="Request terkirim"
          subtitle="Terima kasih atas antusias kamu untuk sesi ini. Kamu bisa cek sesi lainnya lagi."
          buttonPrimaryText="Cari Sesi Lagi"
          buttonPrimaryBgColor={REDDISH}
          buttonPrimaryAction={navigateBack}
        />
      </Container>
    );
  }
}

export const SessionDetailView = connect(({ voucher }: RootState): StoreProps => ({
  hasPreselectedVoucher: voucher.voucher !== null,
}))(DetailView);

const styles = StyleSheet.create({
  content: { gap: WP6, paddingHorizontal: WP4, paddingBottom: WP6 },
  tickets: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: WP2 },
  section: { gap: WP3 },
  speaker: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP1 },
  speakerTexts: { flex: 1, gap: WP05 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: WP4 },
  price: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  join: { flex: 1 },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: WP2,
    paddingHorizontal: WP5,
    paddingVertical: WP2 + WP105,
    backgroundColor: LIGHT_TEAL,
  },
  hintText: { flexShrink: 1 },
});
