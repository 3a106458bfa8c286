import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { alert } from '@/core/platform/alert';
import { AppConfig } from '@/core/platform/appConfig';
import { copyText } from '@/core/platform/clipboard';
import { shareText } from '@/core/platform/share';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { CLEAR_BLUE, GUN_METAL, PALE_BLUE, PALE_GREY, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP3, WP4, WP5, WP6, WP70 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';

import { referralTexts } from './referralTerms';
import { ReferralTermsModal } from './ReferralTermsModal';

const INVITATION =
  'Hi Tovo, sudah saatnya kamu harus gabung dengan teman-teman profesional musik di Velumo. Kita bisa berbagi pengalaman bermusik hingga berkolaborasi!';

const Row = ({ text, icon }: { text: string; icon: string }) => (
  <View style={styles.row}>
    <Text size="mini" color={SHIP_GREY} style={styles.rowText}>
      {text}
    </Text>
    <Icon centered name={icon} type="MaterialCommunityIcons" size="large" color={SHIP_GREY_CALM} />
  </View>
);

/** Lets the member invite friends with a referral code. */
class InviteFriendsScreen extends Component<MemberOnlyScreenProps> {
  _code = () => this.props.userData.referral_code ?? '';

  _copyReferral = async () => {
    const code = this._code();
    await copyText(code);
    alert(`${code} Copied!`);
  };

  _shareReferral = async () => {
    const link = `${AppConfig.webUrl}/authentication/login?referral_code=${encodeURIComponent(this._code())}`;
    try {
      await shareText(`${INVITATION}\n\nAyo gabung Velumo Sekarang!\n${link}`, 'Share your Referral Code!');
    } catch (error) {
      alertMessage(null, error instanceof Error ? error.message : null);
    }
  };

  render() {
    const { heading, subheading } = referralTexts();
    return (
      <Container
        scrollable
        title="Invite Friends"
        onBack={this.props.navigateBack}
        bounces={false}
        scrollBackgroundColor={WHITE}
        scrollContentContainerStyle={styles.page}
      >
        <Image source={require('@/assets/images/inviteFriends.png')} size={WP70} aspectRatio={490 / 251} />
        <Text centered role="heading" size="large" weight={600} color={GUN_METAL}>
          {heading}
        </Text>
        <Text centered size="mini" color={SHIP_GREY}>
          {subheading}
        </Text>
        <View style={styles.code}>
          <Text centered size="xmini" color={SHIP_GREY}>
            Share your referral code
          </Text>
          <Touchable onLongPress={this._copyReferral} onPress={this._copyReferral} style={styles.pill}>
            <Text numberOfLines={1} weight={500} color={GUN_METAL} style={styles.rowText}>
              {this._code()}
            </Text>
            <Text size="mini" weight={500} color={CLEAR_BLUE}>
              Salin
            </Text>
          </Touchable>
        </View>
        <View>
          <Row text={`${this.props.userData.total_referral ?? 0} Teman diajak`} icon="account-multiple-outline" />
          <ReferralTermsModal>
            <Row text="Baca syarat & ketentuan" icon="information-outline" />
          </ReferralTermsModal>
        </View>
        <MainButton text="Bagikan kode referalku" onPress={this._shareReferral} />
      </Container>
    );
  }
}

export default memberOnlyScreen(InviteFriendsScreen);

const styles = StyleSheet.create({
  page: { gap: WP4, padding: WP5 },
  code: { gap: WP2, marginTop: WP2 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    minHeight: 46,
    paddingHorizontal: WP6,
    borderRadius: WP100,
    backgroundColor: PALE_GREY,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
  },
  rowText: { flex: 1 },
});
