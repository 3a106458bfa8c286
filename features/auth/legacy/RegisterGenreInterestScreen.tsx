import { Component } from 'react';

import { postInterest } from '@/core/api/endpoints/auth';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { refreshMember } from '@/core/services/refreshMember';
import { WHITE } from '@/core/util/colors';
import { InputText } from '@/ui/kit/fields/InputText';
import { Form } from '@/ui/kit/forms/Form';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { GENRE_SOURCE } from '@/ui/widgets/pickers/pickSources';

import { LegacyPage } from './LegacyPage';
import { rememberSkipped } from './rememberSkipped';
import { SkipLink } from './SkipLink';

const mapParams = (getParam: GetParam<'RegisterGenreInterestScreen'>) => ({
  isEditing: getParam('isEditing', false),
});

type Params = ReturnType<typeof mapParams>;

interface Values {
  interest_name: readonly string[];
}

/**
 * The last step of the oldest registration (version 1): the member's interests. With `isEditing`, a member who has already
 * completed the registration can change them.
 */
class RegisterGenreInterestScreen extends Component<MemberOnlyScreenProps & Params> {
  /**
   * The interests when the screen opened. They are only read once, so that the form doesn't change if the member's record is
   * loaded again while the form is open.
   */
  _initialValue: Values = { interest_name: (this.props.userData.interest ?? []).map(({ interest_name: name }) => name) };

  _save = async ({ formData: { interest_name } }: { formData: Values }) => {
    const {
      userData: { id_user },
      isEditing,
      navigateBack,
      popToTop,
    } = this.props;
    if (!interest_name.length) {
      alertIncomplete();
      return;
    }
    if (!(await sendForm(this.props, postInterest, { interest_name, id_user }))) return;
    refreshMember();
    if (isEditing) navigateBack();
    else popToTop();
  };

  _skip = async () => {
    if (await rememberSkipped('finish')) this.props.popToTop();
  };

  render() {
    const { isEditing, isLoading, navigateBack } = this.props;
    return (
      <Form<Values> initialValue={this._initialValue} onSubmit={this._save}>
        {({ formData, onChange, onSubmit, isDirty }) => (
          <LegacyPage
            title="Genres & Interest"
            text="You almost done! Please select at least 3 genres so we can display content according to your choice"
            hasCloseIcon
            onBack={isEditing ? navigateBack : undefined}
            blocksBack={!isEditing}
            isLoading={isLoading}
            action={{ text: isEditing ? 'Save' : 'Next', isEnabled: isDirty, onPress: onSubmit }}
            footer={isEditing ? null : <SkipLink text="skip" color={WHITE} onPress={this._skip} />}
          >
            <InputText
              selection
              suggestionCreateNewOnEmpty
              label={null}
              placeholder="Search genre here…"
              returnKeyType="next"
              {...GENRE_SOURCE}
              selectionData={formData.interest_name}
              onChangeText={onChange('interest_name', true)}
            />
          </LegacyPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen<MemberOnlyScreenProps & Params, Params>(RegisterGenreInterestScreen, mapParams);
