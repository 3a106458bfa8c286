import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RouteParams } from '@/core/services/routeParams';
import { WP4, WP55 } from '@/core/util/sizes';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { SelectField } from '@/ui/kit/fields/SelectField';
import { ConfirmLeave } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { PhotoInput } from '@/ui/widgets/photo/PhotoInput';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';

import { ProfessionChipsInput } from './ProfessionChipsInput';
import { PromotePage } from './PromotePage';

type PromoteCollabData = Required<
  Pick<
    NonNullable<RouteParams['PromoteCollab2']['collabData']>,
    'banner_picture' | 'title' | 'location_name' | 'startDate' | 'phone' | 'spesification' | 'description'
  >
> & { profession: readonly string[] };

const EMPTY: PromoteCollabData = {
  banner_picture: '',
  title: '',
  profession: [],
  location_name: '',
  startDate: '',
  phone: '',
  spesification: '',
  description: '',
};

const isFilled = (value: PromoteCollabData[keyof PromoteCollabData]) => value.length > 0;

/** Step 1 of the older form for a project. Here, the member enters all details of the project. */
class PromoteCollab1 extends Component<MemberOnlyScreenProps> {
  /** Returns true if all fields except the date are empty. The member can then leave the form without a warning. */
  _isEmpty = ({ startDate: _startDate, ...others }: PromoteCollabData) => !Object.values(others).some(isFilled);

  _isValid = (data: PromoteCollabData) => Object.values(data).every(isFilled);

  _renderFields({ formData, onChange }: FormRenderProps<PromoteCollabData>) {
    return (
      <View>
        <PhotoInput
          label="Collaboration Banner"
          image={formData.banner_picture}
          onChange={onChange('banner_picture')}
          aspectRatio={[2, 1]}
          imageAspectRatio={2}
          style={styles.banner}
        />
        <InputTextLight
          bordered
          size="mini"
          labelv2="Collaboration Project Title"
          autoCapitalize="sentences"
          placeholder="Collab with me"
          value={formData.title}
          onChangeText={onChange('title')}
        />
        <ProfessionChipsInput profesion={formData.profession} onChange={onChange('profession')} />
        <InputModal
          triggerComponent={
            <SelectField
              labelv2="Where is the location of the collaboration?"
              value={formData.location_name}
              placeholder="Jakarta"
            />
          }
          header="Select Location"
          placeholder="Select city here..."
          {...CITY_SOURCE}
          createNew={false}
          selected={formData.location_name}
          onChange={onChange('location_name')}
        />
        <InputDate
          bordered
          size="mini"
          labelv2="When will the collaboration starts?"
          placeholder="31 Oktober 2019"
          value={formData.startDate}
          onChangeText={onChange('startDate')}
        />
        <InputTextLight
          bordered
          size="mini"
          keyboardType="phone-pad"
          autoComplete="tel"
          labelv2="What is your phone number?"
          placeholder="08-xxx-xxx-xxx"
          value={formData.phone}
          onChangeText={onChange('phone')}
        />
        <InputTextLight
          bordered
          multiline
          size="mini"
          labelv2="Is there any requirements/specifications?"
          autoCapitalize="sentences"
          placeholder="I want a drummer who is interested in Jazz, or i want a vocalist with an ability to sing dangdut, etc. You can also tell us in Bahasa!"
          value={formData.spesification}
          onChangeText={onChange('spesification')}
        />
        <InputTextLight
          bordered
          multiline
          size="mini"
          labelv2="About You"
          autoCapitalize="sentences"
          placeholder="Please tell us about you or your band. It’s ok if you want to type in Bahasa"
          value={formData.description}
          onChangeText={onChange('description')}
        />
      </View>
    );
  }

  _renderForm = (form: FormRenderProps<PromoteCollabData>) => {
    const { navigateTo, navigateBack } = this.props;
    const { formData } = form;
    return (
      <ConfirmLeave when={!this._isEmpty(formData)} template={{ variant: 'alert' }} onLeave={navigateBack}>
        {(onBack) => (
          <PromotePage
            step={1}
            action="NEXT"
            isEnabled={this._isValid(formData)}
            onAction={() => navigateTo('PromoteCollab2', { collabData: formData })}
            onBack={onBack}
          >
            {this._renderFields(form)}
          </PromotePage>
        )}
      </ConfirmLeave>
    );
  };

  render() {
    return <Form<PromoteCollabData> initialValue={EMPTY}>{this._renderForm}</Form>;
  }
}

export default memberOnlyScreen(PromoteCollab1);

const styles = StyleSheet.create({ banner: { width: WP55, marginBottom: WP4 } });
