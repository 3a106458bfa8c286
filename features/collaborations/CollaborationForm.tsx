import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { putCollabPost } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alert } from '@/core/platform/alert';
import { publishProject } from '@/core/services/createEndpoints';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { createSavedValues } from '@/core/services/savedValues';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import { objectMapper } from '@/core/util/objectMapper';
import { prefetchImage } from '@/core/util/prefetchImage';
import { readId } from '@/core/util/read';
import { WP3 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { isPremiumUser, isValidUrl } from '@/core/util/validators';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { PasteLink } from '@/ui/kit/fields/PasteLink';
import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { CityField } from '@/ui/widgets/pickers/CityField';

import { BannerField } from './BannerField';
import { EDIT_VALIDATION, EMPTY_PROJECT, FORM_VALIDATION, MAPPER_FOR_API, projectOf } from './collaborationMappers';
import type { CollaborationFormData } from './collaborationMappers';
import { DurationField } from './DurationField';
import { ProfessionFields } from './ProfessionFields';

/** If `id` is set, the form edits this project. If not, the form creates a new one. */
const mapParams = (getParam: GetParam<'CollaborationForm'>) => ({ id: readId(getParam('id', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;
type FormApi = FormRenderProps<CollaborationFormData>;

interface State {
  project: LoadedRecord<CollaborationFormData>;
  /** The visible page of the form for a new project: 0 or 1. The form for editing a project has only one page. */
  page: number;
}

/** The number of steps in the progress bar: the two pages of the form for a new project, and the publishing itself. */
const STEPS = 3;
const MAX_TITLE_LENGTH = 70;
const MAX_DESCRIPTION_LENGTH = 250;

const LEAVE_NEW = {
  title: 'Project Collaboration',
  text: 'Pembuatan projekmu sedang berlangsung saat ini.\nYakin untuk melanjutkan?',
  stay: 'Lanjutkan Project',
};
const LEAVE_CHANGED: LeaveTemplate = {
  title: 'Edit Project',
  text: 'Beberapa informasi project telah diubah.\nSimpan perubahan?',
  stay: 'Simpan Perubahan',
};
const LEAVE_UNCHANGED: LeaveTemplate = {
  title: 'Edit Project',
  text: 'Kamu belum mengubah informasi project.\nLanjutkan untuk mengubah?',
  stay: 'Ubah Informasi',
};

const savedProjects = createSavedValues<CollaborationFormData>();

/** The form for publishing or editing a project that looks for musicians. */
class CollaborationForm extends Component<Props, State> {
  _project = createRecordLoader<CollaborationFormData>({
    onChange: (project) => this.setState({ project }),
    load: async () => {
      const { id, userData } = this.props;
      await savedProjects.whenSaved(id);
      const response = await sendRequest(getAdsDetail, { id_user: userData.id_user, id_ads: id });
      // Only the owner can edit a project. For other members the result is `undefined`, so the screen says that the page
      // isn't available.
      return mapResult(response, (project) => (project.id_user === userData.id_user ? projectOf(project) : undefined));
    },
    onRecord: ({ bannerPictureUri: url }) => {
      if (url) this._getStoredBanner = prefetchImage(url);
    },
  });

  _getStoredBanner?: () => Promise<string>;

  state: State = { project: this._project.loaded, page: 0 };

  componentDidMount() {
    if (this.props.id) void this._project.load();
  }

  _postCollaboration = async ({ formData }: { formData: CollaborationFormData }) => {
    const { id, userData, popToTop, navigateTo } = this.props;
    const { bannerPictureb64: banner = '' } = formData;
    const body = { ...objectMapper(formData, MAPPER_FOR_API), id_user: userData.id_user };
    const text = `Project kolaborasi berhasil ${id ? 'diperbarui' : 'dibuat'}`;
    const options = { name: formData.title, successWhenAway: { title: LEAVE_NEW.title, text } };
    const request = id
      ? sendForm(
          this.props,
          putCollabPost,
          async () => ({ ...body, id_ads: id, banner_picture: banner || ((await this._getStoredBanner?.()) ?? '') }),
          options,
        )
      : sendForm(this.props, publishProject, { ...body, banner_picture: banner }, options);
    const response = await (id ? savedProjects.keep(id, formData, request) : request);
    if (!response || !popToTop()) return;
    appStore.dispatch(setClearBlueMessage(text));
    navigateTo('NotificationScreen', { defaultTab: 'activities', review: !id }, 'push');
  };

  _onPremiumDuration = () => {
    if (isIos) {
      alert('Oops!', 'Sorry, this option cannot be used on iOS. Please stay tuned.');
      return;
    }
    openMembership(this.props.navigateTo, 'collaboration');
  };

  _showPage = (page: number) => this.setState({ page });

  _isComplete({ formData, isValid, isDirty }: FormApi): boolean {
    const { description, collaborationReference: reference } = formData;
    const needsDescription = this.props.id !== '' || this.state.page === 1;
    return isValid && isDirty && (!reference || isValidUrl(reference)) && (!needsDescription || description !== '');
  }

  _renderBanner = ({ formData, onChange }: FormApi) => (
    <BannerField
      uri={formData.bannerPictureUri}
      onPicked={({ uri, base64 }) => {
        onChange('bannerPictureUri')(uri);
        onChange('bannerPictureb64')(base64);
      }}
    />
  );

  _renderNeeds({ formData, onChange }: FormApi) {
    const { id, userData } = this.props;
    return (
      <View>
        <View style={styles.title}>
          {!id && <Avatar image={userData.profile_picture} size="small" />}
          <View style={styles.titleField}>
            <InputTextLight
              bordered
              multiline
              noLineBreaks
              lineHeight={2}
              maxLine={3}
              size="mini"
              labelv2={id ? 'Judul Kolaborasi' : undefined}
              autoCapitalize="sentences"
              placeholder="Tulis judul kolaborasimu"
              maxLength={MAX_TITLE_LENGTH}
              value={formData.title}
              onChangeText={onChange('title')}
            />
          </View>
        </View>
        <ProfessionFields
          isEdit={id !== ''}
          professions={formData.professions}
          onChange={onChange('professions')}
          notes={formData.specification}
          onChangeNotes={onChange('specification')}
        />
        <CityField value={formData.locationName} onChange={onChange('locationName')} />
      </View>
    );
  }

  _renderAbout({ formData, onChange }: FormApi) {
    const { description, collaborationReference: reference } = formData;
    return (
      <View>
        <InputTextLight
          bordered
          multiline
          size="mini"
          labelv2="Tentang Kolaborasi"
          autoCapitalize="sentences"
          placeholder="Tuliskan deskripsi tentang kolaborasimu"
          maxLength={MAX_DESCRIPTION_LENGTH}
          value={description}
          onChangeText={onChange('description')}
        />
        <InputTextLight
          bordered
          size="mini"
          keyboardType="url"
          labelv2="Referensi kolaborasi"
          subLabel="(opsional)"
          placeholder="Masukkan link/url referensi kolaborasimu"
          value={reference}
          error={reference && !isValidUrl(reference) ? 'URL Tidak Valid' : undefined}
          onChangeText={onChange('collaborationReference')}
          style={styles.reference}
        />
        <PasteLink text="Paste link" onPaste={onChange('collaborationReference')} />
      </View>
    );
  }

  _renderNew(form: FormApi) {
    const { page } = this.state;
    const { formData, onChange, onSubmit } = form;
    const isFirst = page === 0;
    return (
      <FormPage
        title="Create Project"
        action={{
          text: isFirst ? 'Next' : 'Publish',
          isEnabled: this._isComplete(form),
          isBusy: this.props.isLoading,
          onPress: isFirst ? () => this._showPage(1) : onSubmit,
        }}
        leave={{
          when: true,
          template: LEAVE_NEW,
          onLeave: this.props.navigateBack,
          onPreviousStep: isFirst ? undefined : () => this._showPage(0),
        }}
        progress={{ progress: (page + 1) / STEPS }}
        page={page}
      >
        <View>
          {this._renderNeeds(form)}
          <DurationField
            value={formData.postDuration}
            onChange={onChange('postDuration')}
            onPremium={isPremiumUser(this.props.userData.account_type) ? undefined : this._onPremiumDuration}
          />
        </View>
        <View style={styles.sections}>
          {this._renderBanner(form)}
          {this._renderAbout(form)}
        </View>
      </FormPage>
    );
  }

  _renderEdit(form: FormApi) {
    const { isDirty, onSubmit } = form;
    const isComplete = this._isComplete(form);
    return (
      <FormPage
        title="Edit Project"
        action={{ text: 'Save', isEnabled: isComplete, isBusy: this.props.isLoading, onPress: onSubmit }}
        leave={{
          when: true,
          template: isDirty ? LEAVE_CHANGED : LEAVE_UNCHANGED,
          onCancel: isDirty && isComplete ? onSubmit : undefined,
          onLeave: this.props.navigateBack,
        }}
      >
        {this._renderBanner(form)}
        {this._renderNeeds(form)}
        {this._renderAbout(form)}
      </FormPage>
    );
  }

  _renderForm = (project: CollaborationFormData) => (
    <Form<CollaborationFormData>
      initialValue={project}
      validation={this.props.id ? EDIT_VALIDATION : FORM_VALIDATION}
      onSubmit={this._postCollaboration}
    >
      {(form) => (this.props.id ? this._renderEdit(form) : this._renderNew(form))}
    </Form>
  );

  _renderFrame = (content: ReactElement) => (
    <Container title="Edit Project" onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  render() {
    if (!this.props.id) return this._renderForm(EMPTY_PROJECT);
    return (
      <LoadedView
        {...this.state.project}
        refusalMeansNotFound
        onBack={this.props.navigateBack}
        onRetry={this._project.load}
        renderFrame={this._renderFrame}
      >
        {this._renderForm}
      </LoadedView>
    );
  }
}

export default memberOnlyScreen<Props, Params>(CollaborationForm, mapParams);

const styles = StyleSheet.create({
  title: { flexDirection: 'row', gap: WP3 },
  titleField: { flex: 1 },
  reference: { marginBottom: 0 },
  sections: { gap: WP3 },
});
