import { Component } from 'react';
import type { ReactElement } from 'react';
import { View } from 'react-native';

import { putCollabPost } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { reportChange } from '@/core/services/changes/ownChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { downloadPicture } from '@/core/util/downloadPicture';
import { objectMapper } from '@/core/util/objectMapper';
import type { Id } from '@/core/util/read';
import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { Container } from '@/ui/kit/screen/Container';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { CityField } from '@/ui/widgets/pickers/CityField';

import { BannerField } from './BannerField';
import { EDIT_VALIDATION, MAPPER_FOR_API, projectOf } from './collaborationMappers';
import type { CollaborationFormData } from './collaborationMappers';
import { ProfessionFields } from './ProfessionFields';
import { ProjectAboutFields } from './ProjectAboutFields';
import { canSubmit, showSavedProject } from './projectForm';
import { ProjectTitleField } from './ProjectTitleField';

interface Props extends MemberOnlyScreenProps {
  id: Id;
}

const TITLE = 'Edit Project';
const LEAVE_CHANGED: LeaveTemplate = {
  title: TITLE,
  text: 'Beberapa informasi project telah diubah.\nSimpan perubahan?',
  stay: 'Simpan Perubahan',
};
const LEAVE_UNCHANGED: LeaveTemplate = {
  title: TITLE,
  text: 'Kamu belum mengubah informasi project.\nLanjutkan untuk mengubah?',
  stay: 'Ubah Informasi',
};
const SAVED = 'Project kolaborasi berhasil diperbarui';

export class ProjectEditor extends Component<Props, { project: LoadedRecord<CollaborationFormData> }> {
  _project = createRecordLoader<CollaborationFormData>({
    onChange: (project) => this.setState({ project }),
    load: async () => {
      const { id, userData } = this.props;
      const response = await sendRequest(getAdsDetail, { id_user: userData.id_user, id_ads: id });
      // Only the owner can edit a project. For other members the result is `undefined`, so the screen says that the page
      // isn't available.
      return mapResult(response, (project) => (project.id_user === userData.id_user ? projectOf(project) : undefined));
    },
  });

  state = { project: this._project.loaded };

  componentDidMount() {
    void this._project.load();
  }

  _save = async ({ formData }: { formData: CollaborationFormData }) => {
    const { id, userData } = this.props;
    const { bannerPictureb64: banner, bannerPictureUri: url } = formData;
    const getProject = async () => ({
      ...objectMapper(formData, MAPPER_FOR_API),
      id_user: userData.id_user,
      id_ads: id,
      // The service expects the banner with every change. So if the member hasn't chosen a new one, send the stored one again.
      banner_picture: banner || (url && (await downloadPicture(url))),
    });
    if (!(await sendForm(this.props, putCollabPost, getProject))) return;
    reportChange({ kind: 'project' });
    showSavedProject(this.props, SAVED, { review: false });
  };

  _renderPage = (form: FormRenderProps<CollaborationFormData>) => {
    const { isLoading, navigateBack } = this.props;
    const { formData, onChange, onSubmit, isDirty } = form;
    const canSave = canSubmit(form) && formData.description !== '';
    return (
      <FormPage
        title={TITLE}
        action={{ text: 'Save', isEnabled: canSave, isBusy: isLoading, onPress: onSubmit }}
        leave={{
          when: true,
          template: isDirty ? LEAVE_CHANGED : LEAVE_UNCHANGED,
          onCancel: canSave ? onSubmit : undefined,
          onLeave: navigateBack,
        }}
      >
        <BannerField {...form} />
        <View>
          <ProjectTitleField label="Judul Kolaborasi" value={formData.title} onChangeText={onChange('title')} />
          <ProfessionFields isEdit {...form} />
          <CityField value={formData.locationName} onChange={onChange('locationName')} />
        </View>
        <ProjectAboutFields {...form} />
      </FormPage>
    );
  };

  _renderForm = (project: CollaborationFormData) => (
    <Form<CollaborationFormData> initialValue={project} validation={EDIT_VALIDATION} onSubmit={this._save}>
      {this._renderPage}
    </Form>
  );

  _renderFrame = (content: ReactElement) => (
    <Container title={TITLE} onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  render() {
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
