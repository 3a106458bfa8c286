import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getMembershipDetail } from '@/core/api/endpoints/membership';
import { mapResult } from '@/core/api/envelope';
import type { MembershipDetail, MembershipDurationOption } from '@/core/api/records/membershipOffer';
import { sendRequest } from '@/core/api/sendRequest';
import { dismissKeyboard } from '@/core/platform/keyboard';
import { placeOrder } from '@/core/services/changes/createEndpoints';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { refreshMember } from '@/core/services/refreshMember';
import { NO_VOUCHER, createVoucherCheck } from '@/core/services/vouchers/createVoucherCheck';
import type { VoucherEntry } from '@/core/services/vouchers/createVoucherCheck';
import { GREEN_DARK, GUN_METAL, REDDISH, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { dayjs } from '@/core/util/dayjs';
import { currencyFormatter } from '@/core/util/money';
import { WP1, WP20, WP3, WP4, WP5 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { MembershipVoucherField } from './MembershipVoucherField';
import { onlyOnAndroid } from './onlyOnAndroid';
import { PlanCard } from './PlanCard';

const mapParams = (getParam: GetParam<'MembershipDurationScreen'>) => ({
  packageName: getParam('package', ''),
  count: getParam('package_count', 1),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  detail: LoadedRecord<MembershipDetail>;
  /** The selected duration, e.g. "3 bulan". Empty until the options have been loaded. */
  duration: string;
  entry: VoucherEntry;
}

const MAX_PLACEHOLDERS = 6;

/** Lets the member choose the duration of a membership and enter a voucher. */
class MembershipDurationScreen extends Component<Props, State> {
  _detail = createRecordLoader<MembershipDetail>({
    onChange: (detail) => this.setState({ detail }),
    load: async () => {
      const {
        packageName: package_name,
        userData: { id_user },
      } = this.props;
      return mapResult(await sendRequest(getMembershipDetail, { id_user, package_name }), (detail) =>
        detail.package.length ? detail : undefined,
      );
    },
    onRecord: ({ package: options }) => this.setState({ duration: options.find(({ duration }) => duration)?.duration ?? '' }),
  });

  _voucher = createVoucherCheck((entry) => this.setState({ entry }));

  state: State = { detail: this._detail.loaded, duration: '', entry: NO_VOUCHER };

  componentDidMount() {
    void this._detail.load();
  }

  /** Returns the discount of the accepted voucher in percent, or 0 without a voucher. */
  _discount = () => this.state.entry.voucher?.amount_discount ?? 0;

  _check = () => {
    const { packageName: premium_type, userData } = this.props;
    const { id_user } = userData;
    dismissKeyboard();
    void this._voucher.check({ type: 'premium_user', id_user, premium_type, package_duration: this.state.duration });
  };

  _next = async () => {
    const { packageName: package_type, userData, navigateTo } = this.props;
    const { duration, entry } = this.state;
    const body = { package_type, token_voucher: entry.voucher?.token_voucher ?? null, duration };
    if (this._discount() !== 100) {
      navigateTo('PaymentMethodScreen', { payment_type: 'membership', body });
      return;
    }
    const order = { ...body, id_user: userData.id_user, payment_channel: null };
    if (!(await sendForm(this.props, placeOrder, order))) return;
    refreshMember();
    replaceFlow(this.props, { name: 'ProfileScreen' });
  };

  _renderOption = (option: MembershipDurationOption, currency: string) => {
    const { duration, label, discount, discount_price: price, normal_price: normalPrice, is_best_deal: isBestDeal } = option;
    const isSelected = duration === this.state.duration;
    return (
      <PlanCard
        key={duration}
        isBestDeal={isBestDeal}
        isSelected={isSelected}
        onPress={() => this.setState({ duration }, this._check)}
      >
        <Icon
          centered
          type="MaterialCommunityIcons"
          name={isSelected ? 'radiobox-marked' : 'radiobox-blank'}
          size="large"
          color={isSelected ? REDDISH : SHIP_GREY_CALM}
        />
        <View style={styles.text}>
          <Text size="mini" color={SHIP_GREY}>
            {label}
          </Text>
          <Text weight={500} color={GUN_METAL}>
            {currency}
            {currencyFormatter(price)}
          </Text>
          {discount !== '' && (
            <Text size="xmini" color={SHIP_GREY}>
              <Text size="xmini" color={SHIP_GREY} style={styles.former}>
                {currency}
                {currencyFormatter(normalPrice)}
              </Text>
              {` · Hemat ${discount}`}
            </Text>
          )}
        </View>
      </PlanCard>
    );
  };

  _renderTotal({ package: options, currency }: MembershipDetail) {
    const { duration } = this.state;
    const discount = this._discount();
    const subtotal = Math.trunc(options.find((option) => option.duration === duration)?.discount_price ?? 0);
    const end = dayjs()
      .add(Number.parseInt(duration, 10) || 0, 'month')
      .toDate();
    return (
      <View style={styles.total}>
        {discount > 0 && (
          <View style={styles.row}>
            <Text size="mini" color={GREEN_DARK} style={styles.text}>
              {`Voucher (diskon ${discount}%)`}
            </Text>
            <Text size="mini" color={SHIP_GREY} style={styles.former}>
              {currency}
              {currencyFormatter(subtotal)}
            </Text>
          </View>
        )}
        <View style={styles.row}>
          <Text size="mini" weight={400} color={GUN_METAL} style={styles.text}>
            Total pembayaran
          </Text>
          <Text weight={500} color={GUN_METAL}>
            {currency}
            {currencyFormatter(subtotal - (subtotal * discount) / 100)}
          </Text>
        </View>
        <Text size="xmini" color={SHIP_GREY}>
          {`Paket ${this.props.packageName} kamu akan aktif s/d ${toLongDate(end)}`}
        </Text>
      </View>
    );
  }

  _renderDetail = (detail: MembershipDetail) => (
    <>
      <View role="radiogroup" style={styles.options}>
        {detail.package.map((option) => this._renderOption(option, detail.currency))}
      </View>
      {this._renderTotal(detail)}
      <MembershipVoucherField entry={this.state.entry} onChange={this._voucher.type} onCheck={this._check} />
    </>
  );

  _renderButton = () => {
    const { duration, entry } = this.state;
    return (
      <BottomBar isForm>
        <MainButton
          text={this._discount() === 100 ? 'Daftar Premium' : 'Pilih Metode Pembayaran'}
          disabled={!duration || entry.isChecking}
          onPress={this._next}
        />
      </BottomBar>
    );
  };

  render() {
    const { packageName, count, isLoading, navigateBack } = this.props;
    const rows = Array.from({ length: Math.min(Math.max(count, 1), MAX_PLACEHOLDERS) }, () => ({
      height: WP20,
      borderRadius: 9,
    }));
    return (
      <Container
        scrollable
        isAvoidingView
        title="Premium Membership"
        onBack={navigateBack}
        isLoading={isLoading}
        scrollContentContainerStyle={styles.page}
        outsideScrollContent={this._renderButton}
      >
        <Text size="mini" color={SHIP_GREY}>
          Pilihan Membership:{' '}
          <Text size="mini" weight={500} color={GUN_METAL}>
            {packageName.toUpperCase()}
          </Text>
        </Text>
        <LoadedView
          {...this.state.detail}
          onRetry={this._detail.load}
          placeholder={<Skeleton layout={rows} containerStyle={styles.options} />}
        >
          {this._renderDetail}
        </LoadedView>
      </Container>
    );
  }
}

export default onlyOnAndroid(memberOnlyScreen<Props, Params>(MembershipDurationScreen, mapParams));

const styles = StyleSheet.create({
  page: { gap: WP4, padding: WP5 },
  options: { gap: WP3 },
  text: { flex: 1 },
  former: { textDecorationLine: 'line-through' },
  total: { gap: WP1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
});
