import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInput } from 'react-native';
import { connect } from 'react-redux';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { postJoinSession } from '@/core/api/endpoints/sessions';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { Voucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';
import { dismissKeyboard } from '@/core/platform/keyboard';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { checkVoucher } from '@/core/services/vouchers/checkVoucher';
import { NO_VOUCHER, createVoucherCheck } from '@/core/services/vouchers/createVoucherCheck';
import type { VoucherEntry } from '@/core/services/vouchers/createVoucherCheck';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { voucherDispatcher } from '@/core/store/voucher';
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
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { isParticipantComplete, ParticipantFields } from './ParticipantFields';
import type { Participant } from './ParticipantFields';
import { RegistrationBar } from './RegistrationBar';
import { SessionTicketSummary } from './SessionTicketSummary';
import { SessionVoucherField } from './SessionVoucherField';
import { VoucherOffer } from './VoucherOffer';

const mapParams = (getParam: GetParam<'SessionRegisterForm'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;

interface StoreProps {
  preselectedVoucher: Voucher | null;
}

type Props = MemberOnlyScreenProps & Params & StoreProps;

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
 * valid at first.
 */
const createInitialEntry = (preselected: Voucher | null): VoucherEntry =>
  preselected ? { code: preselected.voucher_code, isChecking: false, voucher: preselected } : NO_VOUCHER;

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

  _voucher = createVoucherCheck((entry) => {
    this.setState({ entry });
    if (entry.refusal !== undefined) clearPreselectedVoucher();
  }, this.state.entry);

  /** The details of the purchase. They are sent with each check of a voucher. */
  _purchase = { type: 'session_ads', id_user: this.props.userData.id_user } as const;

  _voucherField = createRef<TextInput>();

  componentDidMount() {
    void this._ads.load();
    // Load the discount of the preselected voucher, so that the form can show the reduced price.
    if (this.props.preselectedVoucher?.amount_discount === undefined) this._checkVoucher();
  }

  _checkVoucher = () => void this._voucher.check(this._purchase);

  _useOffer = (code: string) => {
    this._voucher.type(code);
    this._checkVoucher();
  };

  _focusVoucherField = () => this._voucherField.current?.focus();

  _onUseVoucher = () => {
    dismissKeyboard();
    this._checkVoucher();
  };

  /** Checks the voucher once more, and then registers the member or lets them choose a payment method. */
  _onSubmitForm = async ({ formData: { full_name, whatsapp, email } }: { formData: Participant }) => {
    const { id_ads, userData, setLoading, isInFront, navigateTo, popToTop } = this.props;
    const { voucher } = this.state.entry;
    setLoading(true);
    const response = voucher && (await checkVoucher(voucher.voucher_code, this._purchase));
    setLoading(false);
    // Don't continue if the member has opened another screen in the meantime.
    if (!isInFront()) return;
    // If this check fails, use the result of the last one. The service then decides whether the voucher is still valid.
    const current = response && isAccepted(response) && response.result ? response.result : voucher;
    // If no check has succeeded yet, the member would have to pay the full price. So let them try again.
    if (current && current.amount_discount === undefined) {
      alertMessage(null, response?.message);
      return;
    }
    const body = {
      id_user: userData.id_user,
      id_ads,
      whatsapp: whatsapp.replace(/\s/g, ''),
      token_voucher: current?.token_voucher,
      full_name,
      feature: voucher?.feature,
      email,
    };
    const isFree = current?.amount_discount === FULL_DISCOUNT;
    if (isFree && !(await sendForm(this.props, postJoinSession, { ...body, payment_channel: null }))) return;
    clearPreselectedVoucher();
    if (!isFree) navigateTo('PaymentMethodScreen', { payment_type: 'join_session', body });
    else if (popToTop()) {
      // This list now contains the session.
      const params = { defaultTab: 'activities', review: true };
      navigateTo('NotificationStack', { screen: 'NotificationScreen', params, pop: true });
    }
  };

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
                          onCheck={this._onUseVoucher}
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
