import { Component } from 'react';
import type { ReactElement } from 'react';

import { postAdsJobRegister } from '@/core/api/endpoints/auditions';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import { outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { jobDispatcher } from '@/core/store/auditionRegistration';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import { readId } from '@/core/util/read';
import { isIos } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { HurraySheet } from '@/ui/kit/sheets/HurraySheet';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { AuditionRegistrationFields, REGISTRATION_VALIDATION, toFormValues } from './AuditionRegistrationFields';
import type { RegistrationForm } from './AuditionRegistrationFields';
import { workId } from './PortfolioWork';

const mapParams = (getParam: GetParam<'SubmissionRegisterForm'>) => ({ idAds: readId(getParam('idAds', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  ads: LoadedRecord<AdRecord>;
  /**
   * The reason why the registration has failed: "premium" if the audition is only for premium members, "service" if the
   * service has refused the registration.
   */
  refusal?: 'premium' | 'service';
  /** The error message from the service. */
  message?: string;
}

const LEAVE_NEW: LeaveTemplate = {
  title: 'Join Audition',
  text: 'Proses pendaftaran kamu belum selesai. \nLanjutkan pendaftaran?',
};
const LEAVE_CHANGED: LeaveTemplate = {
  title: 'Batalkan Perubahan?',
  text: 'Informasi pendaftaran Audition belum dilakukan. \nBatalkan perubahan?',
  leave: 'Batalkan',
  stay: 'Lanjutkan Ubah informasi',
  isLeaveFirst: true,
};

const SENT = 'Pendaftaran berhasil terkirim';

function worksFor({ additional_data: { submission_type: type } }: AdRecord, works: readonly Journey[]) {
  if (type === 'song') return { category: 'submission', id_journey: works.map(workId) };
  return type === 'visual' ? { category: 'submission_visual', id_file_attachment: works[0]?.id_file_attachment } : {};
}

/**
 * The form in which a member registers for an audition, or changes an earlier registration. The member adds works from their
 * own portfolio.
 */
class SubmissionRegisterForm extends Component<Props, State> {
  _ads = createRecordLoader<AdRecord>({
    onChange: (ads) => this.setState({ ads }),
    load: () => sendRequest(getAdsDetail, { id_user: this.props.userData.id_user, id_ads: this.props.idAds }),
  });

  state: State = { ads: this._ads.loaded };

  componentDidMount() {
    void this._ads.load();
  }

  componentWillUnmount() {
    appStore.dispatch(jobDispatcher.jobRegistrationClear());
  }

  _onFailure = (response: ApiResult) => {
    if (outcomeOf(response) === 'refused') this.setState({ refusal: 'service', message: response.message });
    else alertMessage();
  };

  _send = async (ads: AdRecord, { bandName, phoneNumber, social_media, works }: RegistrationForm) => {
    const { userData, idAds, popToTop, navigateTo } = this.props;
    // If the audition is only for premium members, don't send the registration of other members. But on iOS, send it and let
    // the service decide, because premium memberships aren't sold there.
    if (ads.is_premium && !isPremiumUser(userData.account_type) && !isIos) {
      this.setState({ refusal: 'premium' });
      return;
    }
    const request = { id_ads: idAds, id_user: userData.id_user, band_name: bandName, phone: phoneNumber, social_media };
    const registration = { ...request, ...worksFor(ads, works) };
    const response = await sendForm(this.props, postAdsJobRegister, registration, { onFailure: this._onFailure });
    if (!response || !popToTop()) return;
    appStore.dispatch(setClearBlueMessage(SENT));
    navigateTo('NotificationScreen', { defaultTab: 'activities', review: true }, 'push');
  };

  _closeRefusal = () => this.setState({ refusal: undefined });

  _joinPremium = () => openMembership(this.props.navigateTo, 'submission');

  _renderRefusal() {
    const { refusal, message } = this.state;
    return (
      <>
        <HurraySheet
          isVisible={refusal === 'premium'}
          image={require('@/assets/images/notPremiumUser.png')}
          title="Ooops"
          text="This Audition is only available for premium user. Let’s be our premium member!"
          action="Join Premium"
          onClose={this._closeRefusal}
          onBackdrop={this._closeRefusal}
          onDone={this._joinPremium}
        />
        <HurraySheet
          isVisible={refusal === 'service'}
          image={require('@/assets/images/bookingFailed.png')}
          title="Registration Failed"
          text={['It may you make a mistakes somewhere', message].filter(Boolean).join('\n')}
          action="OK !"
          onClose={this._closeRefusal}
          onDone={this._closeRefusal}
        />
      </>
    );
  }

  _renderForm = (ads: AdRecord) => (
    <Form<RegistrationForm>
      initialValue={toFormValues(ads)}
      validation={REGISTRATION_VALIDATION}
      onSubmit={({ formData }) => this._send(ads, formData)}
    >
      {(form) => (
        <>
          <FormPage
            hasMessageBar
            isSectioned
            title={this._title(ads)}
            isLoading={this.props.isLoading}
            action={{ text: 'Submit', isEnabled: form.isValid && !this.props.isLoading, onPress: form.onSubmit }}
            leave={{
              when: form.isDirty,
              template: ads.user_submission ? LEAVE_CHANGED : LEAVE_NEW,
              onLeave: this.props.navigateBack,
            }}
            progress={{ progress: this.props.isLoading ? 0.2 : 0, jumps: true }}
          >
            <AuditionRegistrationFields ads={ads} form={form} navigateTo={this.props.navigateTo} />
          </FormPage>
          {this._renderRefusal()}
        </>
      )}
    </Form>
  );

  _title = (ads?: AdRecord) => (ads?.user_submission ? 'Ubah Audition' : 'Daftar Audition');

  _renderFrame = (content: ReactElement) => (
    <Container title={this._title()} onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  render() {
    return (
      <LoadedView
        {...this.state.ads}
        refusalMeansNotFound
        onBack={this.props.navigateBack}
        onRetry={this._ads.load}
        renderFrame={this._renderFrame}
      >
        {this._renderForm}
      </LoadedView>
    );
  }
}

export default memberOnlyScreen<Props, Params>(SubmissionRegisterForm, mapParams);
