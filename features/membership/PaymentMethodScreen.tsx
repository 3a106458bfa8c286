import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { readPaymentChannels } from '@/core/api/records/settingValues';
import type { PaymentChannel, PaymentChannels } from '@/core/api/records/settingValues';
import { placeOrder } from '@/core/services/changes/createEndpoints';
import { fetchSetting } from '@/core/services/fetchSetting';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { refreshMember } from '@/core/services/refreshMember';
import { GUN_METAL, PALE_BLUE_TWO, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP12, WP2, WP3, WP4, WP40, WP5, WP50, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

const mapParams = (getParam: GetParam<'PaymentMethodScreen'>) => ({
  order: getParam('payment_type', undefined) && getParam('body', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

const SECTIONS = [
  ['Dompet Digital', 'gopay'],
  ['ATM/Transfer Bank', 'bank_transfer'],
] as const;

const ROW = { height: WP12 + 2 * WP2 };
const ROW_PLACEHOLDER = { width: WP50, height: WP6, marginBottom: ROW.height - WP6 };
const PLACEHOLDER = (
  <Skeleton
    containerStyle={{ paddingHorizontal: WP4, paddingTop: WP6 }}
    layout={[
      { width: WP40, height: WP5, marginBottom: WP6 },
      ROW_PLACEHOLDER,
      { width: WP40, height: WP5, marginBottom: WP6 },
      ...Array(4).fill(ROW_PLACEHOLDER),
    ]}
  />
);

/**
 * Lets the member choose a payment method, and then places the order. Members can order a membership or a seat in a live
 * session.
 */
class PaymentMethodScreen extends Component<Props, { channels: LoadedRecord<PaymentChannels> }> {
  _channels = createRecordLoader<PaymentChannels>({
    onChange: (channels) => this.setState({ channels }),
    load: () =>
      fetchSetting(
        { setting_name: 'payment', key_name: 'payment_channel' },
        readPaymentChannels,
        ({ gopay, bank_transfer: banks }) => gopay.length + banks.length === 0,
      ),
  });

  state = { channels: this._channels.loaded };

  componentDidMount() {
    void this._channels.load();
  }

  _order = async (payment_channel: string) => {
    const { order, userData } = this.props;
    // If a link has opened this screen, there is no order.
    if (!order) return;
    const response = await sendForm(this.props, placeOrder, { id_user: userData.id_user, ...order, payment_channel });
    if (!response) return;
    const { redirect_payment: url } = response.result;
    if (url) {
      replaceFlow(this.props, { name: 'PaymentHistory' }, { name: 'PaymentWebView', params: { url } });
      return;
    }
    // If the response contains no payment page, nothing is left to pay, and the purchase is complete. So load the member's
    // record again.
    refreshMember();
    replaceFlow(this.props, { name: 'PaymentHistory' });
  };

  _renderChannel = ({ payment_channel: channel, logo, bank }: PaymentChannel) => (
    <Touchable key={channel} disabled={!channel} onPress={() => this._order(channel)} style={styles.row}>
      <Image source={{ uri: logo }} size={WP12} fit="contain" />
      <Text size="mini" color={GUN_METAL} style={styles.name}>
        {bank || channel.toUpperCase()}
      </Text>
      <Icon centered name="chevron-right" type="Entypo" size="large" color={SHIP_GREY_CALM} />
    </Touchable>
  );

  _renderChannels = (channels: PaymentChannels) =>
    SECTIONS.map(([title, list], index) => (
      <View key={list} style={[styles.section, index > 0 && styles.separated]}>
        <SectionHeading title={title} />
        {channels[list].map(this._renderChannel)}
      </View>
    ));

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Container scrollable title="Metode Pembayaran" onBack={navigateBack} isLoading={isLoading}>
        <LoadedView {...this.state.channels} onRetry={this._channels.load} placeholder={PLACEHOLDER}>
          {this._renderChannels}
        </LoadedView>
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(PaymentMethodScreen, mapParams);

const styles = StyleSheet.create({
  section: { paddingTop: WP6, paddingBottom: WP3 },
  separated: { borderTopWidth: 1, borderTopColor: PALE_BLUE_TWO },
  row: { ...ROW, flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4 },
  name: { flex: 1 },
});
