import { Component } from 'react';

import { postMusicJourney } from '@/core/api/endpoints/portfolio';
import { reportChange } from '@/core/services/changes/ownChanges';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import { WP5 } from '@/core/util/sizes';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { StepButton } from '@/ui/widgets/StepButton';
import { ExperienceSteps } from '@/ui/widgets/wizardSteps';

import { EMPTY_MUSIC, isMusicComplete, musicBody, MusicFields } from './MusicFields';
import type { MusicValues } from './MusicFields';

/** Adds a role that the member has or had in music, e.g. in a band. */
class CreateExperienceMusic extends Component<MemberOnlyScreenProps> {
  _onMusicJourney = async ({ formData }: { formData: MusicValues }) => {
    const {
      isInFront,
      popToTop,
      navigateTo,
      userData: { id_user },
    } = this.props;
    if (!(await sendForm(this.props, postMusicJourney, () => musicBody(formData, id_user)))) return;
    reportChange({ kind: 'work' });
    if (isInFront()) return navigateTo('CreateExperienceFinish', { experienceType: 'music' });
    appStore.dispatch(setClearBlueMessage('Experience berhasil ditambahkan'));
    popToTop();
  };

  _renderPage = (form: FormRenderProps<MusicValues>) => (
    <Container
      scrollable
      isAvoidingView
      title="Create Music Experience"
      onBack={this.props.navigateBack}
      isLoading={this.props.isLoading}
      outsideScrollContentTop={() => <ExperienceSteps index={2} />}
      outsideScrollContent={() => (
        <StepButton text="NEXT" isEnabled={isMusicComplete(form.formData)} onPress={() => void form.onSubmit()} />
      )}
      scrollContentContainerStyle={{ padding: WP5 }}
    >
      <MusicFields {...form} required />
    </Container>
  );

  render() {
    return (
      <Form<MusicValues> initialValue={EMPTY_MUSIC} onSubmit={this._onMusicJourney}>
        {this._renderPage}
      </Form>
    );
  }
}

export default memberOnlyScreen(CreateExperienceMusic);
