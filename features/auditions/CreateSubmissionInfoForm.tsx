import { Component, createRef } from 'react';
import { View } from 'react-native';
import { object, string } from 'yup';

import { publishAudition } from '@/core/services/changes/createEndpoints';
import type { AuditionDetails } from '@/core/services/routes/auditions';
import { appStore } from '@/core/store/store';
import { submissionDispatcher } from '@/core/store/submission';
import { InfoDialog } from '@/ui/kit/dialogs/InfoDialog';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { PasteLink } from '@/ui/kit/fields/PasteLink';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { FormSnackBar } from './FormSnackBar';
import { CREATE_SUBMISSION_TEMPLATES } from './submissionTemplates';

/**
 * Used if this screen is opened without step 1. The service refuses these empty values, and the member sees an error
 * message.
 */
const NO_DETAILS: AuditionDetails = {
  title: '',
  location_name: '',
  startDate: '',
  endDate: '',
  image: '',
  genre: [],
  benefits: [],
};

const mapParams = (getParam: GetParam<'CreateSubmissionInfoForm'>) => ({
  submissionDetail: getParam('submissionDetail', undefined) ?? NO_DETAILS,
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface Texts {
  description: string;
  term_condition: string;
  submission_reference: string;
}

interface State {
  progress: number;
  /** True after the service has accepted the audition. The form can't be sent again then. */
  isDone: boolean;
}

const MAX_LENGTHS = { description: 250, term_condition: 500 };

const VALIDATION = object({ description: string().trim().required(), term_condition: string().trim().required() });

/** Step 2 of proposing an audition: entering the description and the terms, and sending the audition. */
class CreateSubmissionInfoForm extends Component<Props, State> {
  state: State = { progress: 0, isDone: false };

  _snackBar = createRef<FormSnackBar>();

  /**
   * The initial values of this form. The Redux store contains the texts that the member typed before going back to step 1, or
   * in the older `SubmissionForm`.
   */
  _draft: Texts = { description: '', term_condition: '', submission_reference: '', ...appStore.getState().submission.data };

  _send = async ({ formData }: { formData: Texts }) => {
    const { submissionDetail, userData, isInFront, popToTop } = this.props;
    if (this.state.isDone) return;
    this.setState({ progress: 0.3 });
    const audition = { ...submissionDetail, ...formData, id_user: userData.id_user };
    if (!(await sendForm(this.props, publishAudition, audition))) return;
    appStore.dispatch(submissionDispatcher.submissionDataClear());
    if (!isInFront()) return void popToTop();
    this.setState({ progress: 1, isDone: true });
    this._snackBar.current?._fadeIn();
  };

  _finish = () => {
    const { popToTop, navigateTo } = this.props;
    if (popToTop()) navigateTo('NotificationScreen', { defaultTab: 'activities' }, 'push');
  };

  _renderForm = ({ formData, onChange, isValid, onSubmit }: FormRenderProps<Texts>) => {
    const { isLoading, navigateBack } = this.props;
    const { progress, isDone } = this.state;
    const fieldProps = { bordered: true, multiline: true, size: 'mini', editable: !isDone } as const;
    return (
      <FormPage
        title="Buat Audition"
        action={{ text: 'Submit', isEnabled: isValid && !isDone, isBusy: isLoading, onPress: onSubmit }}
        leave={{ when: false, onLeave: navigateBack, onPreviousStep: isDone ? this._finish : undefined }}
        progress={{ progress }}
      >
        <FormSnackBar ref={this._snackBar} />
        <View>
          <InputTextLight
            {...fieldProps}
            maxLine={8}
            labelv2="Deskripsi Audition"
            autoCapitalize="sentences"
            placeholder="Tuliskan deskripsi Audition"
            maxLength={MAX_LENGTHS.description}
            value={formData.description}
            onChangeText={onChange('description')}
          />
          <InputTextLight
            {...fieldProps}
            maxLine={11}
            labelv2="Syarat & Ketentuan"
            autoCapitalize="sentences"
            placeholder="Jelaskan syarat dan ketentuan acaramu"
            maxLength={MAX_LENGTHS.term_condition}
            value={formData.term_condition}
            onChangeText={onChange('term_condition')}
          />
          <InputTextLight
            {...fieldProps}
            lineHeight={1}
            maxLine={8}
            labelv2="Informasi lainnya"
            subLabel="(Opsional)"
            placeholder="Masukkan link/url referensi kolaborasimu"
            value={formData.submission_reference}
            onChangeText={onChange('submission_reference')}
            style={{ marginBottom: 0 }}
          />
          {!isDone && <PasteLink text="Paste Link" onPaste={onChange('submission_reference')} />}
        </View>
        {isDone && (
          <InfoDialog isVisible closeOnBackdrop template={CREATE_SUBMISSION_TEMPLATES.SUCCESS_INFO} onPress={this._finish} />
        )}
      </FormPage>
    );
  };

  render() {
    return (
      <Form<Texts>
        initialValue={this._draft}
        validation={VALIDATION}
        onSubmit={this._send}
        onChangeInterceptor={({ key, text }) =>
          appStore.dispatch(submissionDispatcher.submissionDataSet({ [key]: String(text) }))
        }
      >
        {this._renderForm}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(CreateSubmissionInfoForm, mapParams);
