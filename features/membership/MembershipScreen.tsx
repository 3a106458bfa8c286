import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getMembershipScreen } from '@/core/api/endpoints/membership';
import type { MembershipOffer, OfferedPackage } from '@/core/api/records/membershipOffer';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, PALE_GREY, REDDISH, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP100, WP2, WP25, WP3, WP4, WP40, WP5, WP55, WP6, WP60 } from '@/core/util/sizes';
import { isAndroid, isIos } from '@/core/util/system';
import { Carousel } from '@/ui/kit/lists/Carousel';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { PlanCard } from './PlanCard';
import { logPremium } from './premiumLog';

const mapParams = (getParam: GetParam<'MembershipScreen'>) => ({ paymentSource: getParam('paymentSource', '') });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const BENEFIT_ASPECT_RATIO = 180 / 102;
const BENEFIT = { width: WP55, height: WP55 / BENEFIT_ASPECT_RATIO, marginRight: WP3 } as const;

const PLACEHOLDER = (
  <>
    <Skeleton
      containerStyle={{ flexDirection: 'row', paddingLeft: WP4, width: WP100, overflow: 'hidden' }}
      layout={[BENEFIT, BENEFIT]}
    />
    <Skeleton
      containerStyle={{ gap: WP3, padding: WP4, paddingTop: WP6 + WP3 }}
      layout={[
        { height: WP6 * 2 },
        { width: WP40, height: WP5, marginTop: WP3 },
        { height: WP25 },
        { height: WP40 },
        { height: WP60 },
      ]}
    />
  </>
);

/** Shows the benefits of the premium membership, and the available packages. On iOS, members can't buy these packages. */
class MembershipScreen extends Component<Props, { offer: LoadedRecord<MembershipOffer> }> {
  _offer = createRecordLoader<MembershipOffer>({
    onChange: (offer) => this.setState({ offer }),
    load: () => sendRequest(getMembershipScreen, { id_user: this.props.userData.id_user }),
    onRecord: () => logPremium(this.props.paymentSource),
  });

  state = { offer: this._offer.loaded };

  componentDidMount() {
    void this._offer.load();
  }

  _choose = (name: string, index: number) => {
    const { userData, navigateTo } = this.props;
    const action = () => navigateTo('MembershipDurationScreen', { package: name, package_count: index === 0 ? 1 : 3 });
    restrictedAction({ action, userData, navigateTo })();
  };

  _renderPackage = ({ package_name: name, benefit, is_best_deal: isBestDeal }: OfferedPackage, index: number) => (
    <PlanCard key={name} isBestDeal={isAndroid && isBestDeal} onPress={isAndroid ? () => this._choose(name, index) : undefined}>
      <View style={styles.package}>
        <Text weight={500} color={GUN_METAL}>
          {name.toUpperCase()}
        </Text>
        {benefit.map((text) => (
          <View key={text} style={styles.benefit}>
            <Icon name="check" type="MaterialCommunityIcons" color={REDDISH} />
            <Text size="xmini" color={SHIP_GREY} style={styles.text}>
              {text}
            </Text>
          </View>
        ))}
      </View>
      {isAndroid && <Icon centered name="chevron-right" type="Entypo" size="large" color={SHIP_GREY_CALM} />}
    </PlanCard>
  );

  _renderOffer = ({ benefit, package: packages, package_type: current, valid_until: until }: MembershipOffer) => (
    <>
      <Carousel
        items={benefit}
        keyExtractor={({ image }, index) => `${index} ${image}`}
        renderItem={({ image }) => (
          <Image source={{ uri: image }} size={WP55} aspectRatio={BENEFIT_ASPECT_RATIO} imageStyle={styles.picture} />
        )}
        itemWidth={WP55}
        gap={WP3}
        inset={WP4}
        dots="bar"
        dotsStyle={styles.dots}
      />
      <View style={styles.current}>
        <Text weight={500} color={GUN_METAL} style={styles.text}>
          {current}
        </Text>
        <Text size="mini" color={SHIP_GREY}>
          {until ? `s/d ${toLongDate(until)}` : 'Paket kamu saat ini'}
        </Text>
      </View>
      {packages.length > 0 && <SectionHeading title="Pilihan Paket" />}
      <View style={styles.packages}>{packages.map(this._renderPackage)}</View>
    </>
  );

  render() {
    return (
      <Container
        scrollable
        title={isIos ? 'Information' : 'Premium Membership'}
        onBack={this.props.navigateBack}
        scrollContentContainerStyle={styles.page}
      >
        {!this.state.offer.failure && <SectionHeading title={isIos ? 'Benefits' : 'Benefits of Premium'} />}
        <View style={styles.offer}>
          <LoadedView {...this.state.offer} onRetry={this._offer.load} placeholder={PLACEHOLDER}>
            {this._renderOffer}
          </LoadedView>
        </View>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(MembershipScreen, mapParams);

const styles = StyleSheet.create({
  page: { paddingVertical: WP6 },
  offer: { flexGrow: 1, marginTop: WP3 },
  picture: { borderRadius: 9 },
  dots: { marginTop: WP3 },
  current: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: WP3,
    marginVertical: WP6,
    marginHorizontal: WP4,
    padding: WP4,
    borderRadius: 9,
    backgroundColor: PALE_GREY,
  },
  packages: { gap: WP3, marginTop: WP3, paddingHorizontal: WP4 },
  package: { flex: 1, gap: WP2 },
  benefit: { flexDirection: 'row', gap: WP2 },
  text: { flexShrink: 1 },
});
