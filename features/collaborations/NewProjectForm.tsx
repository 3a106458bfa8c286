import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { alert } from '@/core/platform/alert';
import { publishProject } from '@/core/services/changes/createEndpoints';
import { openMembership } from '@/core/services/openMembership';
import { objectMapper } from '@/core/util/objectMapper';
import { WP3 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { CityField } from '@/ui/widgets/pickers/CityField';

import { BannerField } from './BannerField';
import { EMPTY_PROJECT, FORM_VALIDATION, MAPPER_FOR_API } from './collaborationMappers';
import type { CollaborationFormData } from './collaborationMappers';
import { DurationField } from './DurationField';
import { ProfessionFields } from './ProfessionFields';
import { ProjectAboutFields } from './ProjectAboutFields';
import { canSubmit, showSavedProject } from './projectForm';
import { ProjectTitleField } from './ProjectTitleField';

type FormApi = FormRenderProps<CollaborationFormData>;

const LEAVE = {
  title: 'Project Collaboration',
  text: 'Pembuatan projekmu sedang berlangsung saat ini.\nYakin untuk melanjutkan?',
  stay: 'Lanjutkan Project',
};
const PUBLISHED = 'Project kolaborasi berhasil dibuat';

/** The number of steps in the progress bar: the two pages of the form, and the publishing itself. */
const STEPS = 3;

/** The form for publishing a new project. It has two pages. */
export class NewProjectForm extends Component<MemberOnlyScreenProps, { page: number }> {
  state = { page: 0 };

  _publish = async ({ formData }: { formData: CollaborationFormData }) => {
    const { id_user } = this.props.userData;
    const project = { ...objectMapper(formData, MAPPER_FOR_API), id_user, banner_picture: formData.bannerPictureb64 ?? '' };
    const response = await sendForm(this.props, publishProject, project);
    if (response) showSavedProject(this.props, PUBLISHED, { review: true });
  };

  _onPremiumDuration = () => {
    if (isIos) {
      alert('Oops!', 'Sorry, this option cannot be used on iOS. Please stay tuned.');
      return;
    }
    openMembership(this.props.navigateTo, 'collaboration');
  };

  _showPage = (page: number) => this.setState({ page });

  _renderFirstPage(form: FormApi) {
    const { formData, onChange } = form;
    const { account_type: accountType, profile_picture: picture } = this.props.userData;
    return (
      <View>
        <View style={styles.title}>
          <Avatar image={picture} size="small" />
          <View style={styles.titleField}>
            <ProjectTitleField value={formData.title} onChangeText={onChange('title')} />
          </View>
        </View>
        <ProfessionFields isEdit={false} {...form} />
        <CityField value={formData.locationName} onChange={onChange('locationName')} />
        <DurationField
          value={formData.postDuration}
          onChange={onChange('postDuration')}
          onPremium={isPremiumUser(accountType) ? undefined : this._onPremiumDuration}
        />
      </View>
    );
  }

  _renderSecondPage = (form: FormApi) => (
    <View style={styles.sections}>
      <BannerField {...form} />
      <ProjectAboutFields {...form} />
    </View>
  );

  _renderForm = (form: FormApi) => {
    const { isLoading, navigateBack } = this.props;
    const { page } = this.state;
    const isFirst = page === 0;
    return (
      <FormPage
        title="Create Project"
        action={{
          text: isFirst ? 'Next' : 'Publish',
          isEnabled: canSubmit(form) && (isFirst || form.formData.description !== ''),
          isBusy: isLoading,
          onPress: isFirst ? () => this._showPage(1) : form.onSubmit,
        }}
        leave={{
          when: true,
          template: LEAVE,
          onLeave: navigateBack,
          onPreviousStep: isFirst ? undefined : () => this._showPage(0),
        }}
        progress={{ progress: (page + 1) / STEPS }}
        page={page}
      >
        {this._renderFirstPage(form)}
        {this._renderSecondPage(form)}
      </FormPage>
    );
  };

  render() {
    return (
      <Form<CollaborationFormData> initialValue={EMPTY_PROJECT} validation={FORM_VALIDATION} onSubmit={this._publish}>
        {this._renderForm}
      </Form>
    );
  }
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', gap: WP3 },
  titleField: { flex: 1 },
  sections: { gap: WP3 },
});
