import { Component } from 'react';
import { View } from 'react-native';

import { postEditPerformanceExperiences } from '@/core/api/endpoints/portfolio';
import { readMonth } from '@/core/util/dates';
import type { Id } from '@/core/util/read';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';

import { performanceValuesOf } from '../performanceValues';
import type { PerformanceValues } from '../performanceValues';
import { contentsOf } from '../photos';
import { PickedField } from '../PickedField';
import { saveWork } from '../saveWork';

import type { EditorParams, EditorProps } from './ExperienceEditor';
import { ExperienceEditor, mapEditorParams } from './ExperienceEditor';
import { DESCRIPTION_EXAMPLE, MAX_DESCRIPTION_LENGTH } from './MusicFields';
import { PhotoGrid } from './PhotoGrid';

const isComplete = ({ photos, ...texts }: PerformanceValues): boolean => photos.length > 0 && Object.values(texts).every(Boolean);

/**
 * Returns the first day of the month for a date in the format "MM/YYYY", and `undefined` for any other date.
 * `CreateExperiencePerformance` saves dates in this format, but the `InputDate` of this form only reads "DD/MM/YYYY".
 */
const readDateWithoutDay = (date: string): Date | undefined => (/^\d+\/\d+$/.test(date) ? readMonth(date)?.toDate() : undefined);

const TEXT = { bordered: true, size: 'mini' } as const;

class EditExperiencePerformance extends Component<EditorProps> {
  _initial = this.props.experience && performanceValuesOf(this.props.experience);

  _onPerformanceJourney = async (id_journey: Id, values: PerformanceValues) => {
    const { id_user } = this.props.userData;
    const { photos, ...texts } = values;
    const getBody = async () => ({ ...texts, id_journey, id_user, media: await contentsOf(photos) });
    await saveWork(this.props, postEditPerformanceExperiences, getBody);
  };

  _renderFields = ({ formData, onChange }: FormRenderProps<PerformanceValues>) => (
    <View>
      <InputTextLight
        {...TEXT}
        label="Event Title"
        placeholder="Festival Suara Kota"
        value={formData.title}
        onChangeText={onChange('title')}
      />
      <PickedField kind="role" value={formData.role} onChange={onChange('role')} />
      <PickedField kind="company" value={formData.company} onChange={onChange('company')} />
      <InputTextLight
        {...TEXT}
        label="Event Location"
        placeholder="Mega Kuningan, DKI Jakarta"
        value={formData.event_location}
        onChangeText={onChange('event_location')}
      />
      <InputDate
        {...TEXT}
        label="Event Date"
        placeholder="DD/MM/YYYY"
        dateFormat="DD/MM/YYYY"
        startDate={readDateWithoutDay(formData.event_date)}
        value={formData.event_date}
        onChangeText={onChange('event_date')}
      />
      <InputTextLight
        {...TEXT}
        multiline
        label="Tell us about this event!"
        placeholder={DESCRIPTION_EXAMPLE}
        maxLength={MAX_DESCRIPTION_LENGTH}
        value={formData.description}
        onChangeText={onChange('description')}
      />
      <PhotoGrid photos={formData.photos} onChange={onChange('photos')} />
    </View>
  );

  render() {
    return (
      <ExperienceEditor<PerformanceValues>
        screen={this.props}
        name="Performance Journey"
        initial={this._initial}
        isComplete={isComplete}
        onSave={this._onPerformanceJourney}
      >
        {this._renderFields}
      </ExperienceEditor>
    );
  }
}

export default memberOnlyScreen<EditorProps, EditorParams>(EditExperiencePerformance, mapEditorParams);
