import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import { isAccepted, mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { PremiumBenefitLink, PremiumUserInfo } from '@/core/api/records/premiumUserInfo';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { openConversation } from '@/core/services/chat/openConversation';
import { fetchPackages } from '@/core/services/fetchSetting';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import type { PaymentStatus } from '@/core/services/routes/membership';
import { BLACK, GUN_METAL, PALE_BLUE_TWO, RED_GOOGLE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { formatDate } from '@/core/util/dateText';
import { WP100, WP2, WP20, WP3, WP4, WP40, WP6 } from '@/core/util/sizes';
import { isAndroid, isIos } from '@/core/util/system';
import { Button } from '@/ui/kit/buttons/Button';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { PackageCarousel } from './PackageCarousel';
import { findPackage, membershipName } from './packageNames';

interface Subscription {
  info: PremiumUserInfo;
  packages: readonly PremiumPackage[];
}

const TILE = { width: WP100 - 2 * WP4, height: WP40 };
const NOTICE =
  'Unfortunately, you cannot upgrade your membership directly on our apps. But, you can upgrade it by send a message to administrator.';

/** Shows the member's membership and links to its benefits. */
class SubscriptionScreen extends Component<MemberOnlyScreenProps, { subscription: LoadedRecord<Subscription> }> {
  _subscription = createRecordLoader<Subscription>({
    onChange: (subscription) => this.setState({ subscription }),
    load: async (): Promise<ApiResult<Subscription>> => {
      const info = await sendRequest(getSubscriptionDetail, { id_user: this.props.userData.id_user });
      if (!isAccepted(info)) return info;
      return mapResult(await fetchPackages(), (packages) => ({ info: info.result, packages }));
    },
  });

  state = { subscription: this._subscription.loaded };

  componentDidMount() {
    void this._subscription.load();
  }

  _purchase(paymentStatus: PaymentStatus, packageName: string, start: string) {
    const { record } = this.state.subscription;
    const startDate = formatDate(start, 'DD/MM/YYYY');
    const selectedPackage = findPackage(record?.packages ?? [], packageName);
    this.props.navigateTo('PromoteUser3', { paymentStatus, selectedPackage, startDate: startDate || undefined });
  }

  _openBenefit({ title, internal_link: isInternal, internal_browser: isInBrowser, url }: PremiumBenefitLink) {
    const { navigateTo } = this.props;
    if (!isInternal) {
      if (isInBrowser) navigateTo('BrowserScreenNoTab', { title, url });
      else NavigateToInternalBrowser({ url });
    } else if (url === 'messaging') void openConversation(this.props, AppConfig.adminAccountId);
    else if (url === 'promote_artist') navigateTo('PromoteBandScreen');
    else if (url === 'promote_collab') navigateTo('Collaboration');
    else if (url === 'popup') alertMessage('Stay Tuned', 'We will inform this feature to you soon.');
  }

  _renderPlan({ package_type: name, valid_until: until }: PremiumUserInfo) {
    const renew = () => this._purchase('renew', name, until);
    const texts = (
      <>
        <Text size="large" weight={500} centered={isIos} color={GUN_METAL}>
          {membershipName(name)}
        </Text>
        {until !== '' && (
          <Text size="mini" centered={isIos} color={SHIP_GREY}>
            {`Valid until : ${toLongDate(until)}`}
          </Text>
        )}
      </>
    );
    if (isIos) return <View style={styles.plan}>{texts}</View>;
    return (
      <View style={styles.plan}>
        <Touchable isLarge onPress={renew} style={styles.texts}>
          {texts}
        </Touchable>
        <MainButton text="Renew Membership!" onPress={renew} />
      </View>
    );
  }

  _renderPackage = ({ package_name: name }: PremiumPackage) => {
    const titles = this.state.subscription.record?.info.benefit.map(({ title }) => title) ?? [];
    const hasAds = name.toLowerCase() === 'pro';
    return (
      <View style={styles.package}>
        <Text weight={500} color={GUN_METAL}>
          {membershipName(name)}
        </Text>
        <Text size="xmini" color={SHIP_GREY}>
          {titles.map((title, index) => (hasAds && index === 0 ? `${title} (With Online Ads!)` : title)).join(' • ')}
        </Text>
      </View>
    );
  };

  _renderBenefit = (benefit: PremiumBenefitLink) => (
    <Touchable key={benefit.title} isLarge onPress={() => this._openBenefit(benefit)} style={styles.tile}>
      <Image source={{ uri: benefit.background_img }} size={TILE.width} aspectRatio={TILE.width / TILE.height} />
      <View style={styles.shade} />
      <View style={styles.label}>
        <Text weight={500} color={WHITE} style={styles.name}>
          {benefit.title}
        </Text>
        <Text size="xmini" weight={500} color={WHITE} style={styles.try}>
          Try now
        </Text>
      </View>
    </Touchable>
  );

  _renderSubscription = ({ info, packages }: Subscription) => (
    <>
      {this._renderPlan(info)}
      <View style={styles.section}>
        <SectionHeading title="Try Our Premium Membership" />
        <PackageCarousel packages={packages} renderCard={this._renderPackage} dots="red" />
      </View>
      {isIos && (
        <Text centered size="mini" color={SHIP_GREY} style={styles.notice}>
          {NOTICE}
        </Text>
      )}
      {info.benefit.length > 0 && (
        <View style={styles.section}>
          <SectionHeading title="Enjoy Your Benefit!" />
          <View style={styles.tiles}>{info.benefit.map(this._renderBenefit)}</View>
        </View>
      )}
      {isAndroid && info.package_type === 'basic' && (
        <Button
          bottomButton
          centered
          marginless
          shadow="none"
          text="Upgrade Your Plan!"
          textSize="small"
          textWeight={500}
          textColor={WHITE}
          backgroundColor={RED_GOOGLE}
          onPress={() => this._purchase('upgrade', 'pro', '')}
        />
      )}
    </>
  );

  render() {
    return (
      <Container
        scrollable
        hasBottomNavbar
        title="Premium Member Benefit"
        onBack={this.props.navigateBack}
        isLoading={this.props.isLoading}
      >
        <LoadedView {...this.state.subscription} onRetry={this._subscription.load}>
          {this._renderSubscription}
        </LoadedView>
      </Container>
    );
  }
}

export default memberOnlyScreen(SubscriptionScreen);

const styles = StyleSheet.create({
  plan: { gap: WP4, margin: WP4, padding: WP4, borderWidth: 1, borderColor: PALE_BLUE_TWO, borderRadius: 9 },
  texts: { gap: WP2 },
  section: { gap: WP3, paddingVertical: WP3 },
  package: { flex: 1, gap: WP2, padding: WP4, borderWidth: 1, borderColor: PALE_BLUE_TWO, borderRadius: 9 },
  notice: { padding: WP4 },
  tiles: { gap: WP3, paddingHorizontal: WP4, paddingBottom: WP6 },
  tile: { height: TILE.height, borderRadius: 9, overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: BLACK, opacity: 0.4 },
  label: { position: 'absolute', left: WP4, right: WP4, bottom: WP4, flexDirection: 'row', alignItems: 'center', gap: WP3 },
  name: { flex: 1 },
  try: { minWidth: WP20, paddingVertical: WP2, paddingHorizontal: WP3, borderWidth: 1, borderColor: WHITE, borderRadius: 9 },
});
