import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { array, object, string } from 'yup';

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
import { GREY_DISABLE, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP4 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Form } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { HurraySheet } from '@/ui/kit/sheets/HurraySheet';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { workId } from './PortfolioWork';
import { RegisteredAudition } from './RegisteredAudition';
import { WorksField } from './WorksField';

const mapParams = (getParam: GetParam<'SubmissionRegisterForm'>) => ({ idAds: readId(getParam('idAds', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface RegistrationForm {
  bandName: string;
  phoneNumber: string;
  social_media: readonly string[];
  works: readonly Journey[];
}

type FormApi = FormRenderProps<RegistrationForm>;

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

const VALIDATION = object({
  bandName: string().trim().required(),
  phoneNumber: string().trim().required(),
  works: array().min(1),
  social_media: array().test((links) => Boolean(links?.some(Boolean))),
});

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

function toFormValues({ user_submission: registration }: AdRecord): RegistrationForm {
  return {
    bandName: registration?.band_name ?? '',
    phoneNumber: registration?.phone ?? '',
    social_media: registration?.social_media.length ? registration.social_media : [''],
    works: registration?.journey ?? [],
  };
}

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
    const response = await sendForm(
      this.props,
      postAdsJobRegister,
      { ...request, ...worksFor(ads, works) },
      {
        onFailure: this._onFailure,
        successWhenAway: { title: this._title(ads), text: SENT },
      },
    );
    if (!response || !popToTop()) return;
    appStore.dispatch(setClearBlueMessage(SENT));
    navigateTo('NotificationScreen', { defaultTab: 'activities', review: true }, 'push');
  };

  _closeRefusal = () => this.setState({ refusal: undefined });

  _joinPremium = () => openMembership(this.props.navigateTo, 'submission');

  _importWorks = (ads: AdRecord, { formData, onChange }: FormApi) => {
    // Save the chosen works in the Redux store. The picker reads them from there, and marks them as selected.
    appStore.dispatch(jobDispatcher.jobRegistrationSave(formData));
    const route = ads.additional_data.submission_type === 'song' ? 'SelectWorks' : 'SelectVisual';
    this.props.navigateTo(route, { onChange: onChange('works') });
  };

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

  _renderFields(ads: AdRecord, form: FormApi) {
    const { formData, onChange } = form;
    const { social_media: links, works } = formData;
    return (
      <View style={styles.fields}>
        <RegisteredAudition ads={ads} />
        <FormSection title="PROFIL">
          <InputTextLight
            bordered
            size="mini"
            labelv2="Nama"
            autoCapitalize="words"
            placeholder="Tuliskan nama band/panggung/pribadi"
            value={formData.bandName}
            onChangeText={onChange('bandName')}
          />
          <InputTextLight
            bordered
            size="mini"
            keyboardType="numeric"
            labelv2="No. HP"
            subLabel="(Whatsapp)"
            placeholder="Tuliskan nomor Whatsapp"
            value={formData.phoneNumber}
            onChangeText={onChange('phoneNumber')}
          />
        </FormSection>
        <FormSection title="PORTFOLIO">
          <WorksField
            type={ads.additional_data.submission_type}
            works={works}
            onImport={() => this._importWorks(ads, form)}
            onDelete={(work) => onChange('works')(works.filter((one) => workId(one) !== workId(work)))}
          />
        </FormSection>
        <FormSection
          isLast
          title="SOCIAL MEDIA"
          info={
            <Text size="mini" color={GREY_DISABLE}>
              (Instagram, Twitter, dll)
            </Text>
          }
        >
          {links.map((link, index) => (
            <InputTextLight
              key={index}
              bordered
              size="mini"
              keyboardType="url"
              autoCapitalize="none"
              labelv2={`Social Media #${index + 1}`}
              placeholder="Link Social Media"
              value={link}
              onChangeText={onChange('social_media', true, index)}
            />
          ))}
          <IconTextLink text="Tambahkan link" icon="plus" onPress={() => onChange('social_media')([...links, ''])} />
        </FormSection>
      </View>
    );
  }

  _renderForm = (ads: AdRecord) => (
    <Form<RegistrationForm>
      initialValue={toFormValues(ads)}
      validation={VALIDATION}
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
            {this._renderFields(ads, form)}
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

const styles = StyleSheet.create({ fields: { paddingBottom: WP4, backgroundColor: WHITE } });
