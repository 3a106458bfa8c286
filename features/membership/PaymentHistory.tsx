import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getPaymentList } from '@/core/api/endpoints/membership';
import { isAccepted } from '@/core/api/envelope';
import type { PaymentHistoryItem } from '@/core/api/records/paymentOrder';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { onAppReturn } from '@/core/services/onAppReturn';
import { pusherClientForChannel } from '@/core/services/realtime';
import { GREEN_DARK, GUN_METAL, ORANGE_BRIGHT_DARK, PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { currencyFormatter } from '@/core/util/money';
import { WP1, WP3, WP4, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Text } from '@/ui/kit/texts/Text';

const STATUS_COLORS: Readonly<Record<string, string | undefined>> = {
  'Menunggu Pembayaran': ORANGE_BRIGHT_DARK,
  pending: ORANGE_BRIGHT_DARK,
  'Pembayaran Gagal': SHIP_GREY,
  'Pembayaran Berhasil': GREEN_DARK,
};

const timeOf = (date: string): string => formatDate(date, 'DD/MM/YYYY | HH:mm');

const NOTHING_BOUGHT = (
  <EmptyV3
    image={require('@/assets/images/emptyVoucher.png')}
    title="Tidak ada pembelian"
    message="Kamu belum melakukan pembelian apapun"
  />
);

/** Lists the member's orders. A tap on an unpaid order opens its payment page. */
class PaymentHistory extends Component<MemberOnlyScreenProps, { orders: PagedRows<PaymentHistoryItem> }> {
  _orders = createListLoader<PaymentHistoryItem>({
    keyExtractor: ({ order_id: id }) => id,
    onChange: (orders) => this.setState({ orders }),
    load: async () => {
      const response = await sendRequest(getPaymentList, { id_user: this.props.userData.id_user });
      return isAccepted(response) ? response.result : undefined;
    },
  });

  state = { orders: this._orders.page };

  componentDidMount() {
    const { userData, onRefocus, addCleanups } = this.props;
    const { reload } = this._orders;
    void reload();
    onRefocus(reload);
    addCleanups(
      // The member may have paid in the app of their bank.
      onAppReturn(reload),
      // The payment may arrive a few seconds after the member has returned. The service then sends this event.
      pusherClientForChannel(userData.id_user, 'refresh_profile', () => void reload()),
    );
  }

  _renderOrder = (order: PaymentHistoryItem) => {
    const {
      order_id: id,
      created_at: createdAt,
      item_name: name,
      status,
      deadline_payment: deadline,
      payment_midtrans: url,
    } = order;
    const content = (
      <>
        <Image source={require('@/assets/icons/icPurchases.png')} size={WP8} style={styles.icon} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <Text size="tiny" color={SHIP_GREY} style={styles.id}>
              {`Order ID ${id}`}
            </Text>
            <Text size="tiny" color={SHIP_GREY}>
              {timeOf(createdAt)}
            </Text>
          </View>
          <Text size="mini" weight={500} color={GUN_METAL}>
            {name}
          </Text>
          <Text size="mini" color={GUN_METAL}>
            {`Rp ${currencyFormatter(order.price_after_discount)}`}
          </Text>
          <Text size="xmini" weight={400} color={STATUS_COLORS[status] ?? GUN_METAL}>
            {status}
          </Text>
          {timeOf(deadline) !== '' && (
            <Text size="xmini" color={SHIP_GREY}>
              {`Batas pembayaran: ${timeOf(deadline)}`}
            </Text>
          )}
        </View>
      </>
    );
    if (!url) return <View style={styles.row}>{content}</View>;
    return (
      <Touchable isLarge onPress={() => this.props.navigateTo('PaymentWebView', { url })} style={styles.row}>
        {content}
      </Touchable>
    );
  };

  render() {
    const { orders } = this.state;
    return (
      <Container title="Daftar Pembelian" onBack={this.props.navigateBack}>
        <List
          {...orders}
          disablePullToRefresh
          keyExtractor={({ order_id: id }) => id}
          renderRow={this._renderOrder}
          onRefresh={this._orders.reload}
          empty={NOTHING_BOUGHT}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen(PaymentHistory);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: WP3,
    padding: WP4,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
    backgroundColor: WHITE,
  },
  icon: { alignSelf: 'flex-start' },
  texts: { flex: 1, gap: WP1 },
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: WP3 },
  id: { flexShrink: 1 },
});
