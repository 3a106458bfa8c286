import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getVoucherUser } from '@/core/api/endpoints/vouchers';
import { isAccepted } from '@/core/api/envelope';
import type { Voucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP05, WP100, WP20, WP4, WP40, WP6, WP70 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { List } from '@/ui/kit/lists/List';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

const WIDTH = WP100 - 2 * WP4;
const BANNER_RATIO = 328 / 185;

const PLACEHOLDER = (
  <Skeleton
    containerStyle={{ paddingHorizontal: WP4, paddingTop: WP4 }}
    layout={[
      { width: WIDTH, height: WIDTH / BANNER_RATIO, marginBottom: WP4 },
      { width: WP40, height: WP6, marginBottom: WP05 },
      { width: WP70, height: WP4, marginBottom: WP4 },
    ]}
  />
);

const NO_VOUCHER = (
  <EmptyV3
    image={require('@/assets/images/emptyVoucher.png')}
    imageWidth={WP20}
    aspectRatio={1}
    title="Belum ada Voucher"
    message="Ikuti beragam aktivitas di Velumo dan dapatkan berbagai voucher menarik"
  />
);

const keyExtractor = ({ id_voucher_code: id }: Voucher) => id;

class VoucherListScreen extends Component<MemberOnlyScreenProps, { vouchers: PagedRows<Voucher> }> {
  _vouchers = createListLoader<Voucher>({
    keyExtractor,
    onChange: (vouchers) => this.setState({ vouchers }),
    load: async () => {
      const response = await sendRequest(getVoucherUser, { id_user: this.props.userData.id_user });
      return isAccepted(response) ? response.result : undefined;
    },
  });

  state = { vouchers: this._vouchers.page };

  componentDidMount() {
    void this._vouchers.reload();
    this.props.onRefocus(this._vouchers.reload);
  }

  _renderVoucher = (voucher: Voucher) => {
    const { banner, title, subtitle } = voucher.settings;
    return (
      <Touchable
        isLarge
        onPress={() => this.props.navigateTo('VoucherDetailScreen', { voucher })}
        style={[styles.card, SHADOW_STYLE.shadowThin]}
      >
        <Image source={{ uri: banner }} size={WIDTH} aspectRatio={BANNER_RATIO} imageStyle={styles.banner} />
        <View style={styles.texts}>
          <Text weight={500} color={GUN_METAL}>
            {title}
          </Text>
          <Text size="mini" color={SHIP_GREY}>
            {subtitle}
          </Text>
        </View>
      </Touchable>
    );
  };

  render() {
    return (
      <Container title="My Voucher" onBack={this.props.navigateBack}>
        <List
          {...this.state.vouchers}
          disablePullToRefresh
          keyExtractor={keyExtractor}
          renderRow={this._renderVoucher}
          onRefresh={this._vouchers.reload}
          placeholder={PLACEHOLDER}
          placeholderCount={3}
          empty={NO_VOUCHER}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen(VoucherListScreen);

const styles = StyleSheet.create({
  card: { width: WIDTH, marginHorizontal: WP4, marginTop: WP4, marginBottom: WP05, borderRadius: 6, backgroundColor: WHITE },
  banner: { borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  texts: { gap: WP05, padding: WP4 },
});
