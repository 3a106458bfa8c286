import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView, TextInput } from 'react-native';
import { connect } from 'react-redux';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { postJoinSession } from '@/core/api/endpoints/sessions';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { Voucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';
import { dismissKeyboard } from '@/core/platform/keyboard';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { NO_VOUCHER, createVoucherCheck } from '@/core/services/vouchers/createVoucherCheck';
import type { VoucherEntry } from '@/core/services/vouchers/createVoucherCheck';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { voucherDispatcher } from '@/core/store/voucher';
import { afterInteractions } from '@/core/util/afterInteractions';
import { REDDISH, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP4 } from '@/core/util/sizes';
import { ConfirmLeave } from '@/ui/kit/forms/ConfirmLeave';
import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { isParticipantComplete, ParticipantFields } from './ParticipantFields';
import type { Participant } from './ParticipantFields';
import { recheckVoucher } from './recheckVoucher';
import type { VoucherProblem } from './recheckVoucher';
import { RegistrationBar } from './RegistrationBar';
import { SessionTicketSummary } from './SessionTicketSummary';
import { SessionVoucherField } from './SessionVoucherField';
import { VoucherOffer } from './VoucherOffer';

const mapParams = (getParam: GetParam<'SessionRegisterForm'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;

interface StoreProps {
  preselectedVoucher: Voucher | null;
}

interface Props extends MemberOnlyScreenProps, Params, StoreProps {
  navigation: ScreenNavigation;
}

const JOINED = { title: 'Daftar Sesi', text: 'Kamu sudah terdaftar di sesi ini.' };

interface State {
  ads: LoadedRecord<AdRecord>;
  entry: VoucherEntry;
}

const FULL_DISCOUNT = 100;

const LEAVE: LeaveTemplate = {
  title: 'Daftar Sesi',
  text: 'Proses pendaftaran kamu belum selesai.\nLanjutkan pendaftaran?',
  buttonColor: REDDISH,
};

/**
 * Returns the initial value of the voucher field. A voucher that the member selected before opening this form counts as
 * valid at first. The app checks it again when the member submits the form.
 */
const createInitialEntry = (preselected: Voucher | null): VoucherEntry =>
  preselected ? { code: preselected.voucher_code, isChecking: false, isValid: true, voucher: preselected } : NO_VOUCHER;

const clearPreselectedVoucher = () => appStore.dispatch(voucherDispatcher.voucherClear());

/**
 * Registers the member for a live session. If a voucher covers the whole price, the member gets the seat immediately.
 * Otherwise, the member chooses a payment method next.
 */
class SessionRegisterForm extends Component<Props, State> {
  _ads = createRecordLoader<AdRecord>({
    onChange: (ads) => this.setState({ ads }),
    load: () => sendRequest(getAdsDetail, { id_ads: this.props.id_ads, id_user: this.props.userData.id_user }),
  });

  state: State = { ads: this._ads.loaded, entry: createInitialEntry(this.props.preselectedVoucher) };

  _voucher = createVoucherCheck((entry) => this.setState({ entry }), this.state.entry);

  /** The details of the purchase. They are sent with each check of a voucher. */
  _purchase = { type: 'session_ads', id_user: this.props.userData.id_user } as const;

  _voucherField = createRef<TextInput>();
  _scroll?: ScrollView;

  componentDidMount() {
    void this._ads.load();
    const { preselectedVoucher } = this.props;
    if (preselectedVoucher && preselectedVoucher.amount_discount === undefined) void this._fetchDiscount(preselectedVoucher);
  }

  componentWillUnmount() {
    this._voucher.stop();
  }

  _recheckVoucher = (voucher: Voucher) =>
    recheckVoucher(voucher, this._purchase, async () => ((await this._ads.load()) ? this._ads.loaded.record : undefined));

  /**
   * Loads the discount of the preselected voucher, so that the form can show the reduced price. If there is no response, the
   * voucher still counts as valid.
   */
  async _fetchDiscount(preselected: Voucher) {
    const { voucher, problem } = await this._recheckVoucher(preselected);
    if (voucher?.amount_discount !== undefined) this._voucher.setDiscount(voucher.amount_discount);
    if (problem && problem !== 'unknown' && !this.props.isUnmounted()) this._showProblem(problem);
  }

  _showProblem(problem: VoucherProblem) {
    if (problem === 'registered') {
      // Don't ask for a review of the app here, because the review dialog would cover the message.
      if (!this.props.isUnmounted()) this._end({ review: false });
      alertMessage(JOINED.title, JOINED.text);
    } else if (problem === 'refused') {
      clearPreselectedVoucher();
      this._voucher.markUnusable();
    } else if (this._ads.loaded.record) {
      // Only show the alert if the session still exists. Otherwise, the screen already shows that it was deleted.
      alertMessage();
    }
  }

  _useOffer = (code: string) => {
    this._voucher.type(code);
    void this._voucher.check(this._purchase);
  };

  _focusVoucherField = () => this._voucherField.current?.focus();

  _onUseVoucher = async () => {
    dismissKeyboard();
    const { code, isChecking } = this.state.entry;
    if (!code.trim() || isChecking) return;
    await this._voucher.check(this._purchase);
    // Scroll to the result below the voucher field. On small phones, it may be outside the visible area.
    afterInteractions(() => this._scroll?.scrollToEnd());
  };

  /** Checks the voucher once more, and then registers the member or lets them choose a payment method. */
  _onSubmitForm = async ({ formData }: { formData: Participant }) => {
    const { setLoading, isInFront } = this.props;
    const { voucher } = this.state.entry;
    setLoading(true);
    const checked = voucher && (await this._recheckVoucher(voucher));
    setLoading(false);
    if (checked?.problem) this._showProblem(checked.problem);
    // Don't continue if the member has opened another screen in the meantime.
    else if (isInFront()) await this._register(formData, checked?.voucher);
  };

  async _register({ full_name, whatsapp, email }: Participant, voucher?: Voucher) {
    const body = {
      id_user: this.props.userData.id_user,
      id_ads: this.props.id_ads,
      whatsapp: whatsapp.replace(/\s/g, ''),
      token_voucher: voucher?.token_voucher,
      full_name,
      feature: voucher?.feature,
      email,
    };
    if (voucher?.amount_discount === FULL_DISCOUNT) {
      await this._join(body);
      return;
    }
    clearPreselectedVoucher();
    this.props.navigateTo('PaymentMethodScreen', { payment_type: 'join_session', body });
  }

  async _join(body: Parameters<typeof postJoinSession>[0]) {
    const response = await sendForm(this.props, postJoinSession, { ...body, payment_channel: null });
    if (!response) return;
    const { payment_midtrans: url } = response.result;
    if (url) {
      clearPreselectedVoucher();
      replaceFlow(this.props, { name: 'PaymentHistory' }, { name: 'PaymentWebView', params: { url } });
      return;
    }
    this._end({ review: true });
  }

  /** Closes the form and opens the list of the member's activities, which now contains the session. */
  _end({ review }: { review: boolean }) {
    const { popToTop, navigateTo } = this.props;
    clearPreselectedVoucher();
    if (!popToTop()) return;
    const params = { defaultTab: 'activities', review };
    navigateTo('NotificationStack', { screen: 'NotificationScreen', params, pop: true });
  }

  _renderBar(ads: AdRecord, { formData, onSubmit }: FormRenderProps<Participant>) {
    const { preselectedVoucher, isLoading } = this.props;
    const { voucher, isChecking } = this.state.entry;
    return (
      <RegistrationBar
        ads={ads}
        voucher={voucher}
        hasPreselectedVoucher={preselectedVoucher !== null}
        // Disabled while a voucher is being checked. Otherwise, the member could pay without the discount of this voucher.
        isEnabled={!isLoading && !isChecking && isParticipantComplete(formData)}
        onSubmit={onSubmit}
      />
    );
  }

  render() {
    const { userData, isLoading, navigateBack } = this.props;
    const { ads, entry } = this.state;
    const { record } = ads;
    return (
      <ConfirmLeave when={record !== undefined} template={LEAVE} onLeave={navigateBack}>
        {(leave) => (
          <Form<Participant>
            initialValue={{ full_name: '', whatsapp: '', email: userData.email ?? '' }}
            onSubmit={this._onSubmitForm}
          >
            {(form) => (
              <Container
                scrollable
                isAvoidingView
                title="Registrasi"
                onBack={leave}
                isLoading={isLoading}
                scrollBackgroundColor={WHITE}
                onScrollViewRef={(scroll) => {
                  this._scroll = scroll;
                }}
                outsideScrollContent={() => record && this._renderBar(record, form)}
              >
                <LoadedView {...ads} refusalMeansNotFound onBack={navigateBack} onRetry={this._ads.load}>
                  {(session) => (
                    <>
                      <SessionTicketSummary ads={session} voucher={entry.voucher} />
                      <HorizontalLine />
                      <ParticipantFields {...form} onWhatsappSubmit={this._focusVoucherField} />
                      <HorizontalLine />
                      <View style={styles.voucher}>
                        <SessionVoucherField
                          entry={entry}
                          onChange={this._voucher.type}
                          onCheck={() => void this._onUseVoucher()}
                          innerRef={this._voucherField}
                        />
                      </View>
                    </>
                  )}
                </LoadedView>
                <VoucherOffer
                  idUser={userData.id_user}
                  enteredCode={entry.code}
                  canOpen={record !== undefined}
                  onUse={this._useOffer}
                />
              </Container>
            )}
          </Form>
        )}
      </ConfirmLeave>
    );
  }
}

const mapState = ({ voucher }: RootState): StoreProps => ({ preselectedVoucher: voucher.voucher });

export default connect(mapState)(memberOnlyScreen<Props, Params>(SessionRegisterForm, mapParams));

const styles = StyleSheet.create({ voucher: { padding: WP4 } });
