import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getVoucherDetail } from '@/core/api/endpoints/vouchers';
import type { Voucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { appStore } from '@/core/store/store';
import { voucherDispatcher } from '@/core/store/voucher';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP100, WP2, WP4 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { ExpandablePanel } from '@/ui/kit/layout/ExpandablePanel';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, NavigateTo } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { BulletLines } from '@/ui/kit/texts/BulletLines';
import { Text } from '@/ui/kit/texts/Text';

const mapParams = (getParam: GetParam<'VoucherDetailScreen'>) => ({
  voucher: getParam('voucher', undefined),
  id_voucher_code: readId(getParam('id_voucher_code', '')),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

const openSessions = (navigateTo: NavigateTo) => navigateTo('VelumeetScreen');

/** Functions that open the screen on which the member can use a voucher. The keys are the categories of vouchers. */
const VOUCHER_SCREENS: Readonly<Record<string, ((navigateTo: NavigateTo) => void) | undefined>> = {
  maestro_voucher: openSessions,
  velumo_connect: openSessions,
  free_trial: (navigateTo) => navigateTo('ProfileScreenNoTab', { shouldShowTrialModal: true }),
};

/** Shows a voucher and lets the member use it. */
class VoucherDetailScreen extends Component<Props, { loaded: LoadedRecord<Voucher> }> {
  _voucher = createRecordLoader<Voucher>({
    onChange: (loaded) => this.setState({ loaded }),
    load: () => {
      const { userData, voucher, id_voucher_code } = this.props;
      const identifier = voucher?.voucher_code ? { voucher_code: voucher.voucher_code } : { id_voucher_code };
      return sendRequest(getVoucherDetail, { id_user: userData.id_user, ...identifier });
    },
  });

  state = { loaded: this._voucher.loaded };

  componentDidMount() {
    this._onFocus();
    this.props.onRefocus(this._onFocus);
  }

  /**
   * Clears the selected voucher in the Redux store, because the member is choosing a voucher again. Then loads the voucher
   * that this screen shows.
   */
  _onFocus = () => {
    appStore.dispatch(voucherDispatcher.voucherClear());
    void this._voucher.load();
  };

  _voucherOnScreen = () => this.state.loaded.record ?? this.props.voucher;

  onCtaPressed = () => {
    const voucher = this._voucherOnScreen();
    const open = voucher && VOUCHER_SCREENS[this.props.voucher?.voucher_category || voucher.voucher_category];
    if (!open) return;
    appStore.dispatch(voucherDispatcher.voucherSet(voucher));
    open(this.props.navigateTo);
  };

  _renderVoucher = ({ settings }: Voucher) => {
    const { banner, title, heading, description, term_conditions: terms } = settings;
    return (
      <>
        <Image source={{ uri: banner }} size={WP100} aspectRatio={2} />
        <Text role="heading" size="large" weight={500} color={GUN_METAL} style={styles.title}>
          {title}
        </Text>
        <HorizontalLine />
        <View style={styles.texts}>
          <Text size="mini" weight={400} color={GUN_METAL}>
            {heading}
          </Text>
          <BulletLines lines={description} />
        </View>
        {terms.length > 0 && (
          <>
            <HorizontalLine />
            <View style={styles.texts}>
              <ExpandablePanel more="Lihat Syarat & Ketentuan" less="Sembunyikan">
                <View style={styles.terms}>
                  <Text role="heading" weight={500} color={GUN_METAL}>
                    {'Syarat & Ketentuan'}
                  </Text>
                  <BulletLines lines={terms} />
                </View>
              </ExpandablePanel>
            </View>
            <HorizontalLine />
          </>
        )}
      </>
    );
  };

  render() {
    const voucher = this._voucherOnScreen();
    return (
      <Container
        scrollable
        title="My Voucher"
        onBack={this.props.navigateBack}
        scrollBackgroundColor={WHITE}
        outsideScrollContent={() => (
          <BottomBar>
            <MainButton text="Gunakan Sekarang" disabled={!voucher} onPress={this.onCtaPressed} />
          </BottomBar>
        )}
      >
        <LoadedView
          {...this.state.loaded}
          record={voucher}
          refusalMeansNotFound
          onBack={this.props.navigateBack}
          onRetry={this._voucher.load}
        >
          {this._renderVoucher}
        </LoadedView>
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(VoucherDetailScreen, mapParams);

const styles = StyleSheet.create({
  title: { padding: WP4 },
  texts: { gap: WP2, padding: WP4 },
  terms: { gap: WP2, paddingBottom: WP2 },
});
