import { Component } from 'react';
import { StyleSheet } from 'react-native';
import { object, string } from 'yup';

import { proposeSession } from '@/core/services/changes/createEndpoints';
import { sessionDispatcher } from '@/core/store/session';
import type { SessionDraft } from '@/core/store/session';
import { appStore } from '@/core/store/store';
import { REDDISH, RED_GOOGLE, SHIP_GREY } from '@/core/util/colors';
import { WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { InfoDialog } from '@/ui/kit/dialogs/InfoDialog';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

import { INFO } from './createSessionConstants';
import { SpeakerPhotoField } from './SpeakerPhotoField';

const mapParams = (getParam: GetParam<'CreateSessionSpeakerForm'>) => ({ sessionDetail: getParam('sessionDetail', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;
type Draft = { -readonly [K in keyof SessionDraft]-?: NonNullable<SessionDraft[K]> };
type FormApi = FormRenderProps<Draft>;

const FORM_VALIDATION = object({
  speaker_name: string().required(),
  speaker_photo_base64: string().required(),
  speaker_profession: string().required(),
  about_speaker: string().required(),
});

const EMPTY: Draft = {
  speaker_name: '',
  speaker_photo_base64: '',
  speaker_photo_uri: '',
  speaker_profession: '',
  about_speaker: '',
  portfolios: [],
  selfSpeaker: false,
};

/**
 * The second step of proposing a live session: the speaker. The draft is kept in the Redux store, so that it isn't lost if
 * the member goes back to the first step.
 */
class CreateSessionSpeakerForm extends Component<Props, { isAccepted: boolean }> {
  state = { isAccepted: false };

  _draft: Draft = { ...EMPTY, ...appStore.getState().session.data };

  _saveDraft = ({ state: { errors: _errors, ...draft } }: { state: Draft & { errors: unknown } }) =>
    appStore.dispatch(sessionDispatcher.sessionDataSet(draft));

  _onSubmit = async ({ formData }: { formData: Draft }) => {
    const { sessionDetail, userData } = this.props;
    if (!sessionDetail) return;
    const session = {
      speaker_name: formData.speaker_name,
      speaker_profession: formData.speaker_profession,
      about_speaker: formData.about_speaker,
      speaker_photo: formData.speaker_photo_base64,
      ...sessionDetail,
      id_user: userData.id_user,
      portofolio: formData.portfolios,
    };
    if (!(await sendForm(this.props, proposeSession, session))) return;
    appStore.dispatch(sessionDispatcher.sessionDataClear());
    this.setState({ isAccepted: true });
  };

  _finish = () => {
    const { popToTop, navigateTo } = this.props;
    if (popToTop()) navigateTo('NotificationScreen', { defaultTab: 'activities' }, 'push');
  };

  _setPhoto = (onChange: FormApi['onChange']) => (uri: string, base64: string) => {
    onChange('speaker_photo_uri')(uri);
    onChange('speaker_photo_base64')(base64);
  };

  _onSelfSpeakerChange({ formData, onChange }: FormApi) {
    const selfSpeaker = !formData.selfSpeaker;
    const { full_name: name = '', profile_picture: picture = '', job_title: job = '' } = selfSpeaker ? this.props.userData : {};
    onChange('selfSpeaker')(selfSpeaker);
    onChange('speaker_name')(name);
    onChange('speaker_profession')(job);
    this._setPhoto(onChange)(picture, picture);
  }

  _renderSpeaker(form: FormApi) {
    const { formData, onChange } = form;
    return (
      <FormSection title="INFORMASI PEMBICARA">
        <CheckboxRow
          checked={formData.selfSpeaker}
          title="Saya sendiri sebagai pembicara"
          titleColor={formData.selfSpeaker ? REDDISH : SHIP_GREY}
          onPress={() => this._onSelfSpeakerChange(form)}
        />
        <InputTextLight
          bordered
          size="mini"
          labelv2="Nama lengkap"
          placeholder="Tulis nama pembicara"
          autoCapitalize="words"
          value={formData.speaker_name}
          onChangeText={onChange('speaker_name')}
        />
        <InputTextLight
          bordered
          size="mini"
          labelv2="Profesi"
          placeholder="Tulis profesi pembicara"
          autoCapitalize="words"
          value={formData.speaker_profession}
          onChangeText={onChange('speaker_profession')}
        />
        <InputTextLight
          bordered
          multiline
          lineHeight={3}
          maxLine={8}
          size="mini"
          labelv2="Tentang pembicara"
          placeholder="Tulis deskripsi pembicara"
          autoCapitalize="sentences"
          value={formData.about_speaker}
          onChangeText={onChange('about_speaker')}
        />
      </FormSection>
    );
  }

  _renderLinks({ formData: { portfolios }, onChange }: FormApi) {
    return (
      <FormSection isLast title="PORTFOLIO/WORKS">
        {portfolios.map((link, index) => (
          <InputTextLight
            key={index}
            bordered
            size="mini"
            keyboardType="url"
            labelv2={`Link portfolio #${index + 1}`}
            placeholder="Masukkan link/url portfolio"
            value={link}
            onChangeText={onChange('portfolios', true, index)}
            onRemoveAble={() =>
              onChange('portfolios', true)(
                portfolios.filter((_link, place) => place !== index),
                true,
              )
            }
          />
        ))}
        <Touchable onPress={() => onChange('portfolios', true)('')} style={styles.add}>
          <Text size="mini" weight={400} color={RED_GOOGLE}>
            + Tambah link
          </Text>
        </Touchable>
      </FormSection>
    );
  }

  render() {
    const { isLoading, navigateBack } = this.props;
    const { isAccepted } = this.state;
    return (
      <Form<Draft>
        initialValue={this._draft}
        validation={FORM_VALIDATION}
        onSubmit={this._onSubmit}
        onChangeInterceptor={this._saveDraft}
      >
        {(form) => (
          <FormPage
            isSectioned
            title="Create Session"
            action={{
              text: 'Finish',
              isEnabled: form.isValid && !isAccepted,
              isBusy: isLoading,
              onPress: form.onSubmit,
            }}
            leave={{ when: false, onLeave: isAccepted ? this._finish : navigateBack }}
          >
            <SpeakerPhotoField uri={form.formData.speaker_photo_uri} onChange={this._setPhoto(form.onChange)} />
            {this._renderSpeaker(form)}
            {this._renderLinks(form)}
            {isAccepted && (
              <InfoDialog isVisible closeOnBackdrop template={INFO.success} onPress={this._finish} onBack={this._finish} />
            )}
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(CreateSessionSpeakerForm, mapParams);

const styles = StyleSheet.create({ add: { alignSelf: 'flex-start', paddingVertical: WP3 } });
